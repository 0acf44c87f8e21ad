import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import type { Values } from '@/design-system/form';
import { DAY } from './days';

/** Something that the issuer of an agreement's bill wants the payer to fill in. */
export interface ExtraField {
  chave: string;
  rotulo: string;
  mascaraCampoConvenio?: string;
  textoAjuda?: string;
  /** As it travels: "DD/MM/YYYY", "1.234,50" or the text. */
  valor?: string;
}

type FieldType = 'date' | 'money' | 'text';
export type TypeOf = (field: ExtraField) => FieldType;

/** How a person's fields are told apart. */
export const typeByMask: TypeOf = ({ mascaraCampoConvenio: mask }) =>
  mask === 'DATA' ? 'date' : mask === 'VALOR' ? 'money' : 'text';

/** A company's come without a mask. */
export const typeByLabel: TypeOf = ({ rotulo }) =>
  rotulo.includes('Data') ? 'date' : rotulo.includes('Valor') ? 'money' : 'text';

/** A definition that can't be read gives no field: the bank then says what it misses. */
export function readExtraField(chave: string, definition: string): ExtraField[] {
  try {
    const field = JSON.parse(definition);
    return typeof field.rotulo === 'string' ? [{ ...field, chave }] : [];
  } catch {
    return [];
  }
}

const writers: Record<FieldType, (value: any) => string> = {
  date: (day) => DateUtil.formatDate(day, 'YYYY-MM-DD', DAY),
  money: (reais) => Money.format(Money.cents(reais)),
  text: (text) => text.trim(),
};

/** The fields with what the form holds for them. */
export const withValues = (fields: ExtraField[], values: Values, typeOf: TypeOf): ExtraField[] =>
  fields.map((field) => ({ ...field, valor: values[field.chave] ? writers[typeOf(field)](values[field.chave]) : undefined }));

/** Those that were filled in, by their keys. */
export const valuesOf = (fields: ExtraField[]): Record<string, string> =>
  Object.fromEntries(fields.flatMap(({ chave, valor }) => (valor ? [[chave, valor]] : [])));

export const extraFieldRows = (fields: ExtraField[], typeOf: TypeOf) =>
  fields.flatMap((field) =>
    field.valor ? { label: field.rotulo, value: (typeOf(field) === 'money' ? 'R$ ' : '') + field.valor } : [],
  );
