import { DateUtil } from '@/core/date';
import { readJson } from '@/core/request';
import { Money } from '@/core/text';
import type { Values } from '@/design-system/form';

/** An additional field that the issuer of a utility or tax bill requires. */
export interface ExtraField {
  chave: string;
  rotulo: string;
  mascaraCampoConvenio?: string;
  textoAjuda?: string;
  /** As it is sent: "DD/MM/YYYY", "1.234,50" or a text. */
  valor?: string;
}

type FieldType = 'date' | 'money' | 'text';
export type TypeOf = (field: ExtraField) => FieldType;

/** Type of an additional field for persons. */
export const typeByMask: TypeOf = ({ mascaraCampoConvenio: mask }) =>
  mask === 'DATA' ? 'date' : mask === 'VALOR' ? 'money' : 'text';

/** Type of an additional field for companies, which has no mask. */
export const typeByLabel: TypeOf = ({ rotulo }) =>
  rotulo.includes('Data') ? 'date' : rotulo.includes('Valor') ? 'money' : 'text';

/** If the definition can't be read, the field is left out, and the bank refuses the payment if it needs it. */
export function readExtraField(chave: string, definition: string): ExtraField[] {
  try {
    const field = readJson(definition);
    return typeof field.rotulo === 'string' ? [{ ...field, chave }] : [];
  } catch {
    return [];
  }
}

const writers: Record<FieldType, (value: any) => string> = {
  date: (day) => DateUtil.format(day),
  money: (reais: string) => Money.format(Money.cents(reais)),
  text: (text) => text.trim(),
};

/** Adds the form's values to the fields. */
export const withValues = (fields: ExtraField[], values: Values, typeOf: TypeOf): ExtraField[] =>
  fields.map((field) => ({ ...field, valor: values[field.chave] ? writers[typeOf(field)](values[field.chave]) : undefined }));

/** Values of all fields that aren't empty, by key. */
export const valuesOf = (fields: ExtraField[]): Record<string, string> =>
  Object.fromEntries(fields.flatMap(({ chave, valor }) => (valor ? [[chave, valor]] : [])));

export const extraFieldRows = (fields: ExtraField[], typeOf: TypeOf) =>
  fields.flatMap((field) =>
    field.valor ? { label: field.rotulo, value: (typeOf(field) === 'money' ? 'R$ ' : '') + field.valor } : [],
  );
