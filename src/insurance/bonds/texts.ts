/*
 * Turns amounts and destination codes of bonds into the texts shown to customers.
 */
import { inReais } from '@/core/text';

/** Zero and missing values have no text. */
export const formatCapMoney = (value: number | string = 0) => (Number(value) ? inReais(value) : '');

/**
 * Codes may come as number or text, since both find the same key. Unlisted ones, such as 4, get
 * the general text.
 */
const DESTINATIONS: Record<string, string> = {
  '-2': 'Pago por CPF pelo parceiro',
  '-1': 'Reaplicação',
  1: 'Crédito em conta corrente',
  2: 'Cheque pagamento / Administrativo(CPF)',
  3: 'TED/DOC',
  5: 'Crédito em poupança',
  6: 'Depósito judicial',
};

export const redemptionDestinationText = (code: number | string) => DESTINATIONS[code] ?? 'Outra forma de crédito';
