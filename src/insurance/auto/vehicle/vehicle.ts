import { withoutAccents } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Grouping } from '@/journeys/lists/sections';
import { type AutoDraft, type ChosenVehicle, quoteKeyOf } from '../draft';
import { listModels, listProducers, queryVehicleDataIncludeRequest } from '../operations';

/** What a search list shows, and is searched by. */
export interface SearchEntry {
  value: string;
  label: string;
}

/** A list that the customer picks a part of the vehicle from. */
interface VehicleList {
  header: string;
  title: string;
  text: string;
  load(vehicle: ChosenVehicle): Promise<SearchEntry[]>;
  /** What the list hangs on. */
  of?(vehicle: ChosenVehicle): string | undefined;
  chosen(vehicle: ChosenVehicle): string | undefined;
  take(vehicle: ChosenVehicle, entry: SearchEntry): ChosenVehicle;
  /** Under their initial letters. */
  enableTitleSections?: boolean;
}

const VEHICLE_LISTS = {
  brand: {
    header: 'Marca',
    title: 'Qual é a marca do seu veículo?',
    text: 'Informe a marca para encontrarmos o modelo e especificações do seu veículo.',
    enableTitleSections: true,
    load: async () =>
      (await listProducers()).resultado.listaProdutor
        .map(({ codigoProdutor, textoProdutor }) => ({ value: String(codigoProdutor), label: textoProdutor }))
        .sort((one, other) => one.label.localeCompare(other.label)),
    chosen: ({ codeManufacturerSelected }) => codeManufacturerSelected,
    // Another brand has other models.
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
    load: async ({ codeManufacturerSelected = '' }) =>
      ((await listModels({ codigoProdutor: codeManufacturerSelected })).listaModelo ?? []).map(
        ({ codigoMarca, textoModelo }) => ({ value: String(codigoMarca), label: textoModelo }),
      ),
    of: ({ codeManufacturerSelected }) => codeManufacturerSelected,
    chosen: ({ codeBrandVehicle }) => String(codeBrandVehicle),
    take: (vehicle, { value, label }) => ({ ...vehicle, codeBrandVehicle: Number(value), nameModelSelected: label }),
  },
} satisfies Record<string, VehicleList>;

export type VehicleListName = keyof typeof VEHICLE_LISTS;
export const vehicleList = (name: VehicleListName): VehicleList => VEHICLE_LISTS[name];

const initialOf = ({ label }: SearchEntry) => withoutAccents(label).charAt(0).toUpperCase();
export const byInitial: Grouping<SearchEntry> = { keyOf: initialOf, titleOf: initialOf };

const OLDEST = 25;

/** Of manufacture, the newest first. */
export const rangeYears = (today = KovUser.serverNow()) =>
  Array.from({ length: OLDEST + 1 }, (_, age) => today.getFullYear() - age);

/** A car is sold as that year's model, or already as the next one's. */
export const rangeYearsModel = (yearManufacturing?: number) =>
  yearManufacturing ? [yearManufacturing, yearManufacturing + 1] : [];

export const isComplete = ({ nameModelSelected, yearModel }: ChosenVehicle) => Boolean(nameModelSelected && yearModel);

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
