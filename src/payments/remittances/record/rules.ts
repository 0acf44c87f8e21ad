/*
 * Classifies batches by their product and modality codes, and derives from their fields whether
 * they are released, wait for the user or what they add up to. The functions keep no state and
 * don't change the records. A batch counts as released as soon as it has an
 * identificacaoTransacao, whatever its situacao says. Sums are made in cents.
 */
import { type Cents, Money } from '@/core/text';
import type { Batch } from './types';

export const PGT_PRODUCTS = { SUPPLIERS: 126, SALARY: 127 };
export const MODALITY = { ACCOUNT_CREDIT: 1, TED: 3, SAVINGS: 5, TAX: 11, OWN_SLIP: 30, SLIP: 31, PIX_KEY: 45, PIX_CODE: 47 };

export const MODALITITES_TITLE = [MODALITY.OWN_SLIP, MODALITY.SLIP];
export const MODALITIES_PIX = [MODALITY.PIX_KEY, MODALITY.PIX_CODE];
export const MODALITIES_TRANSFER = [MODALITY.ACCOUNT_CREDIT, MODALITY.TED, MODALITY.SAVINGS];
/**
 * Salaries can be paid by Pix key, but not by Pix code.
 */
export const MODALITIES_SALARY = [...MODALITIES_TRANSFER, MODALITY.PIX_KEY];
export const NODALITIES_OTHERS = [MODALITY.TAX];

const SALARY_PAYMENT_CODE = PGT_PRODUCTS.SALARY;
const ACCOUNT_CREDIT_MODALITY_CODE = MODALITY.ACCOUNT_CREDIT;

export function modalityName(modality: number): string {
  if (MODALITIES_PIX.includes(modality)) return 'Pix';
  if (MODALITITES_TITLE.includes(modality)) return 'Boleto';
  if (modality === MODALITY.TED) return 'TED';
  // TED has already returned above, so account credit (1) and savings (5) get the first name. Tax
  // (11) and unlisted codes become "Outros".
  return MODALITIES_TRANSFER.includes(modality) ? 'Crédito em conta' : 'Outros';
}

/** Batches with different kinds of payments have the code 0. */
export const batchType = ({ codigoModalidade }: Batch) => (codigoModalidade ? modalityName(codigoModalidade) : 'Diversos');

/** Salaries that are paid into accounts count as normal payments. */
export const isSalaryBatch = ({ codigoProduto, codigoModalidade }: Pick<Batch, 'codigoProduto' | 'codigoModalidade'>) =>
  codigoProduto === SALARY_PAYMENT_CODE && codigoModalidade !== ACCOUNT_CREDIT_MODALITY_CODE;

export const filterNotSalaryBatches = (batches: Batch[]) => batches.filter((batch) => !isSalaryBatch(batch));

export const isReleased = (item: { identificacaoTransacao?: string }) => Boolean(item.identificacaoTransacao);

export const filterNotReleased = <T extends { identificacaoTransacao?: string }>(items: T[]) =>
  items.filter((item) => !isReleased(item));

/** The second signature has to come from another user. */
export const awaitsMySignature = (batch: Batch) => !isReleased(batch) && !batch.assinadoPeloUsuario;

/** Unknown if the bank hasn't sent each amount. */
export const totalOf = (batches: Batch[]): Cents =>
  Money.sum(batches.map(({ valorLancamentos }) => Money.cents(valorLancamentos)));

/** Calculated in cents, because 0.1 + 0.2 isn't exactly 0.3. */
export function sumValueFromObjectsArray<T extends object>(records: T[], field: keyof T & string): number {
  // An empty list has to return here, because the checks below read records[0].
  if (records.length === 0) return 0;
  // The first record stands for the whole list, so callers must pass records of the same shape.
  if (!(field in records[0])) throw new Error(`${field} field was not founded inside the first index of array`);
  if (typeof records[0][field] !== 'number') throw new Error('Value of fieldname must be a number');
  return Money.reais(Money.sum(records.map((record) => Money.cents(record[field] as number))));
}
