import type { Detail } from '@/journeys/pages/Details';
import { PAYMENT_ORIGIN, RequestType } from '../../shared/tables';
import { type PixDraft, showAmount } from '../draft';

/** A dependant has asked for the money. */
export const REQUEST_MONEY_DEPENDENT = 'REQUEST_MONEY_DEPENDENT';

/** Who pays by a code has the question answered already. */
const untitled: string[] = [PAYMENT_ORIGIN.REFUND, PAYMENT_ORIGIN.COPY_PASTE, PAYMENT_ORIGIN.READ_QRCODE];

export function titleOf({ origin, comeFrom, safeMode }: PixDraft): string | undefined {
  const isRequest = comeFrom === REQUEST_MONEY_DEPENDENT;
  if (!isRequest && untitled.includes(origin)) return undefined;
  return isRequest || safeMode ? 'Qual o valor e a data para a transferência?' : 'Qual o valor para a transferência?';
}

/** What makes a charge with a due date cost more or less than it says. */
export function priceDetails({ code }: PixDraft): Detail[] {
  if (code?.request !== RequestType.WITH_DUE_DATE) return [];
  const parts: [string, number | undefined][] = [
    ['Multa', code.fine],
    ['Juros', code.interest],
    ['Desconto', code.discount],
    ['Abatimento', code.rebate],
  ];
  return parts.flatMap(([label, amount = 0]) => (amount > 0 ? { label, value: showAmount(amount) } : []));
}
