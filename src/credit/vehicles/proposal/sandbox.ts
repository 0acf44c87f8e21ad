import { answer, type Bank, refuse, VEHICLE_MAKERS, worthOf } from '@/sandbox';
import {
  getCategory,
  getListUF,
  getListYearsManufacture,
  getListYearsModel,
  getManufacturer,
  getMarketValue,
  getModel,
} from '../operations';
import type { Vehicle } from '../records';

const CATEGORIES = ['Carro', 'Moto'];
const UFS = 'AC AL AM AP BA CE DF ES GO MA MG MS MT PA PB PE PI PR RJ RN RO RR RS SC SE SP TO'.split(' ');
const OLDEST = 10;

const listed = (names: string[]) => ({ list: names.map((description, place) => ({ id: place + 1, description })) });

export function findVehicle({ manufacture, model, modelYear, uf }: Vehicle) {
  const maker = VEHICLE_MAKERS[Number(manufacture) - 1];
  const [name, price] = Object.entries(maker?.models ?? {})[Number(model) - 1] ?? [];
  const labelUF = UFS[Number(uf) - 1];
  if (!price || !labelUF) throw refuse(404, 'Veículo não encontrado');
  return { vehicleName: `${maker.name} ${name} ${modelYear}`, price, labelUF };
}

/** Only cars of this year and the last one can be new. */
export function checkYear({ clock }: Bank, isNewVehicle: boolean, { yearManufacture }: Pick<Vehicle, 'yearManufacture'>) {
  if (isNewVehicle && clock.now().getFullYear() - Number(yearManufacture) > 1) {
    throw refuse(422, 'Um veículo deste ano de fabricação não é mais zero km');
  }
}

export const answers = [
  answer(getCategory, () => listed(CATEGORIES)),
  answer(getListYearsManufacture, ({ bank }) => ({
    yearsManufacture: Array.from({ length: OLDEST + 1 }, (_, age) => String(bank.clock.now().getFullYear() - age)),
  })),
  answer(getListYearsModel, ({ body }) => ({ yearsModel: [0, 1].map((ahead) => String(Number(body.yearManufacture) + ahead)) })),
  answer(getManufacturer, ({ body }) => ({
    list: listed(VEHICLE_MAKERS.map(({ name }) => name)).list.filter(
      ({ id }) => VEHICLE_MAKERS[id - 1].category === body.vehicleCategory,
    ),
  })),
  answer(getModel, ({ body }) => listed(Object.keys(VEHICLE_MAKERS[Number(body.manufacture) - 1]?.models ?? {}))),
  answer(getListUF, () => listed(UFS)),
  answer(getMarketValue, ({ body, bank }) => {
    checkYear(bank, body.indicator === 'S', body);
    const age = body.indicator === 'S' ? 0 : bank.clock.now().getFullYear() - Number(body.yearManufacture);
    return { marketValue: worthOf(findVehicle(body).price, age) };
  }),
];
