import { lasting } from '@/core/query';
import { withoutAccents } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Grouping } from '@/journeys/lists/sections';
import { type AutoDraft, type ChosenVehicle, quoteKeyOf } from '../draft';
import { listModels, listProducers, queryVehicleDataIncludeRequest } from '../operations';

/** An entry of a list that can be searched. */
export interface SearchEntry {
  value: string;
  label: string;
}

/** One of the lists from which the customer chooses the vehicle. */
interface VehicleList {
  header: string;
  title: string;
  text: string;
  /** Gets the result of `of`. */
  load(of?: string): Promise<SearchEntry[]>;
  /** The earlier choice that the list depends on. */
  of?(vehicle: ChosenVehicle): string | undefined;
  chosen(vehicle: ChosenVehicle): string | undefined;
  take(vehicle: ChosenVehicle, entry: SearchEntry): ChosenVehicle;
  /** Groups the entries by their first letter. */
  enableTitleSections?: boolean;
}

const VEHICLE_LISTS = {
  brand: {
    header: 'Marca',
    title: 'Qual é a marca do seu veículo?',
    text: 'Informe a marca para encontrarmos o modelo e especificações do seu veículo.',
    enableTitleSections: true,
    load: async () =>
      (await listProducers())
        .map(({ codigoProdutor, textoProdutor }) => ({ value: String(codigoProdutor), label: textoProdutor }))
        .sort((one, other) => one.label.localeCompare(other.label)),
    chosen: ({ codeManufacturerSelected }) => codeManufacturerSelected,
    // A different brand resets the model.
    take: ({ yearManufacturing, yearModel }, { value, label }) => ({
      codeManufacturerSelected: value,
      nameManufacturerSelected: label,
      yearManufacturing,
      yearModel,
    }),
  },
  model: {
    header: 'Modelo e versão',
    title: 'Qual é o modelo e a versão?',
    text: 'Estão no documento do carro, em "Marca / Modelo / Versão".',
    load: async (codigoProdutor = '') =>
      ((await listModels({ codigoProdutor })).listaModelo ?? []).map(({ codigoMarca, textoModelo }) => ({
        value: String(codigoMarca),
        label: textoModelo,
      })),
    of: ({ codeManufacturerSelected }) => codeManufacturerSelected,
    chosen: ({ codeBrandVehicle }) => String(codeBrandVehicle),
    take: (vehicle, { value, label }) => ({ ...vehicle, codeBrandVehicle: Number(value), nameModelSelected: label }),
  },
} satisfies Record<string, VehicleList>;

export type VehicleListName = keyof typeof VEHICLE_LISTS;
export const vehicleList = (name: VehicleListName): VehicleList => VEHICLE_LISTS[name];

/** The lists are the same for all customers and quotes. */
export const loadVehicles = lasting(({ list, of }: { list: VehicleListName; of?: string }) => vehicleList(list).load(of));

const initialOf = ({ label }: SearchEntry) => withoutAccents(label).charAt(0).toUpperCase();
export const byInitial: Grouping<SearchEntry> = { keyOf: initialOf, titleOf: initialOf };

const OLDEST = 25;

/** The years of manufacture, newest first. */
export const rangeYears = (today = KovUser.serverNow()) =>
  Array.from({ length: OLDEST + 1 }, (_, age) => today.getFullYear() - age);

/** A car's model year is the year of manufacture or the next one. */
export const rangeYearsModel = (yearManufacturing?: number) =>
  yearManufacturing ? [yearManufacturing, yearManufacturing + 1] : [];

export async function includeVehicle(draft: AutoDraft): Promise<undefined> {
  const { codeBrandVehicle, codeManufacturerSelected, yearModel, yearManufacturing } = draft.vehicle ?? {};
  if (!codeBrandVehicle || !codeManufacturerSelected || !yearModel || !yearManufacturing)
    throw new TypeError('The vehicle is incomplete');
  await queryVehicleDataIncludeRequest({
    ...quoteKeyOf(draft),
    codigoMarca: codeBrandVehicle,
    codigoProdutor: codeManufacturerSelected,
    anoModelo: yearModel,
    anoProdutor: yearManufacturing,
  });
}
