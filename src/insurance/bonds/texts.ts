import { Money, StringUtil } from '@/core/text';
import { writeReais } from '@/journeys/amounts/writeReais';

/** Nothing and zero give no text. */
export const formatCapMoney = (value: number | string = 0) => (Number(value) ? StringUtil.formatMoneyInReal(value) : '');

/** For a balance, where zero is worth saying. */
export const writeBalance = (value: number) => writeReais(Money.cents(value));

export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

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
