import type { Option } from '@/design-system/components/choice/options';
import { VehicleFinancingConstants as Constants } from '../constants';
import { getCategory, getListUF, getListYearsManufacture, getListYearsModel, getManufacturer, getModel } from '../operations';
import type { Listed, Vehicle } from '../records';

export type Choices = Partial<Record<keyof Vehicle, Option>>;

export interface Picker {
  name: keyof Vehicle;
  label: string;
  /** Other choices that this list depends on. */
  needs: (keyof Vehicle)[];
  load(given: Vehicle & { isNewVehicle: boolean }): Promise<Option[]>;
}

const optionsOf = ({ list = [] }: Listed) => list.map(({ id, description }) => ({ id: String(id), label: description }));
const yearsOf = (years: string[] = []) => years.map((year) => ({ id: year, label: year }));

/** A car without kilometres is of this year or of the last one, however long the bank's list is. */
const yearsFor = (isNewVehicle: boolean, years: string[] = []) =>
  isNewVehicle ? years.filter((year) => Number(year) >= Math.max(...years.map(Number)) - 1) : years;

export const indicatorOf = (isNewVehicle: boolean) => (isNewVehicle ? Constants.IS_NEW_VEHICLE : Constants.NO_NEW_VEHICLE);

/** Each picker comes after those that it depends on. */
export const pickers: Picker[] = [
  { name: 'category', label: 'Categoria', needs: [], load: () => getCategory().then(optionsOf) },
  {
    name: 'yearManufacture',
    label: 'Ano de fabricação',
    needs: [],
    load: async ({ isNewVehicle }) => yearsOf(yearsFor(isNewVehicle, (await getListYearsManufacture()).yearsManufacture)),
  },
  {
    name: 'modelYear',
    label: 'Ano do modelo',
    needs: ['yearManufacture'],
    load: async ({ yearManufacture }) => yearsOf((await getListYearsModel({ yearManufacture })).yearsModel),
  },
  {
    name: 'manufacture',
    label: 'Marca',
    needs: ['category', 'modelYear'],
    load: ({ category, modelYear, isNewVehicle }) =>
      getManufacturer({ isNewVehicle, vehicleCategory: category, modelYear }).then(optionsOf),
  },
  {
    name: 'model',
    label: 'Modelo',
    needs: ['category', 'modelYear', 'manufacture'],
    load: ({ category, modelYear, manufacture, isNewVehicle }) =>
      getModel({ indicator: indicatorOf(isNewVehicle), category, modelYear, manufacture }).then(optionsOf),
  },
  { name: 'uf', label: 'Estado do emplacamento', needs: [], load: () => getListUF().then(optionsOf) },
];

/** Resets all choices that depend on the changed one, even indirectly. */
export function choosing(choices: Choices, name: keyof Vehicle, option?: Option): Choices {
  const next = { ...choices, [name]: option };
  for (const picker of pickers) {
    if (picker.needs.some((needed) => next[needed]?.id !== choices[needed]?.id)) next[picker.name] = undefined;
  }
  return next;
}

export const vehicleOf = (choices: Choices) =>
  Object.fromEntries(pickers.map(({ name }) => [name, choices[name]?.id ?? ''])) as Record<keyof Vehicle, string>;

export const nameOf = ({ manufacture, model, modelYear }: Choices) =>
  [manufacture, model, modelYear].map((choice) => choice?.label).join(' ');
