import { sumOf, writeQuantity } from '../quantities';
import type { PropertiesRecord, Property } from './operations';

export interface Unit {
  name: string;
  isWhole: boolean;
}
export function unitOf({ nomeUnidadeMedida, codigoUnidadeMedidaQuantidadeAreaImovel }: PropertiesRecord): Unit {
  const isWhole = codigoUnidadeMedidaQuantidadeAreaImovel === 1;
  return { name: nomeUnidadeMedida, isWhole };
}

/** How much of each property will be used, in the order of selection. */
export type Selection = { codigoImovel: number; detail: number }[];

/** The selection that the bank has saved earlier. */
export const keptIn = ({ listaImovel = [] }: PropertiesRecord): Selection =>
  listaImovel.flatMap(({ imovel: { codigoImovel }, valorQuantidadeArea: detail }) => (detail ? { codigoImovel, detail } : []));

export const totalOf = (selection: Selection) => sumOf(selection.map(({ detail }) => detail));

export function withAmount(selection: Selection, codigoImovel: number, detail: number): Selection {
  const isKnown = selection.some((each) => each.codigoImovel === codigoImovel);
  if (!isKnown) return [...selection, { codigoImovel, detail }];
  return selection.map((each) => (each.codigoImovel === codigoImovel ? { codigoImovel, detail } : each));
}

export const withoutProperty = (selection: Selection, codigoImovel: number) =>
  selection.filter((each) => each.codigoImovel !== codigoImovel);

/**
 * Registers know areas to the square metre, while the fields have two decimals. So the “12,35” in a field is all of a property with 12.3456
 * hectares, and not more than it has.
 */
export const exactAmount = (typed: number, most: number) => (typed.toFixed(2) === most.toFixed(2) ? most : typed);

const tooMuch = (most: number | string, { isWhole }: Unit, unit: string) =>
  `${isWhole ? 'Quantidade de animais' : 'Área'} maior que a cadastrada no sistema, o máximo deve ser ${most} ${unit}`;

export function problemOfAmount(amount: number, property: Property, unit: Unit): string | undefined {
  const { valorQuantidadeAreaCadastro: most } = property;
  if (!(amount > 0)) return 'Informe a quantidade.';
  return exactAmount(amount, most) > most ? tooMuch(writeQuantity(most, unit.isWhole), unit, unit.name) : undefined;
}

export function problemOfArea(area: number, record: PropertiesRecord): string | undefined {
  const { valorAreaBeneficiado: most } = record;
  const unit = unitOf(record);
  if (!(area > 0)) return 'Informe a quantidade.';
  return exactAmount(area, most) > most ? tooMuch(most, unit, unit.isWhole ? unit.name : 'HA') : undefined;
}

/** Suggests the area that the other selected properties leave open, up to this property's own size. */
export function suggestAmount(selection: Selection, area: number, { codigoImovel, valorQuantidadeAreaCadastro: size }: Property) {
  const open = sumOf([area, -totalOf(withoutProperty(selection, codigoImovel))]);
  return open > 0 ? Math.min(open, size) : size;
}
