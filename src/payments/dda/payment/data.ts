/*
 * Gets the slips ready for payment: it fetches details and prices from the bank and sums up the
 * result for the screen and the order. Each bill needs two requests in sequence, as the typed line
 * from its detail is the key for its price. The helpers at the end work on the priced slips alone.
 */
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { toBarCode } from '@/core/text/bill-code';
import { isForLater, type Movement } from '@/journeys/movement/movement';
import type { TitlePrice } from '../../bills/company/price';
import type { Bill } from '../bills/operations';
import { DdaConstants } from '../shared/constants';
import { getBillDetail } from '../slip/operations';
import { getBillByBarCode, type PricedBill } from './operations';

const { BEST_DATE_PAYMENT_CODE, A67_CODE_SERVICE_BEST_DATE, A67_CODE_SERVICE_FETCH_DATE } = DdaConstants;

export type PaymentData = PricedBill & { nomeAvalista?: string; price: TitlePrice };

export interface When {
  scheduleType: string;
  /** "YYYY-MM-DD" */
  selectedDate: string;
}

/** Loads the prices of all bills, in the same order. If one fails, the whole result does. */
export async function fetchPaymentData({
  bills,
  when: { scheduleType, selectedDate },
}: {
  bills: Bill[];
  when: When;
}): Promise<PaymentData[]> {
  // `Promise.all` keeps the order of the bills, which is why `place` can find the matching bill
  // again further down.
  const details = await Promise.all(bills.map(({ chaveOBR }) => getBillDetail({ chaveOBR })));
  // Undefined means the best date. That one value selects the service code, leaves out `data` and
  // decides below which date counts.
  const chosenDay = scheduleType === BEST_DATE_PAYMENT_CODE ? undefined : DateUtil.format(selectedDate);
  const day = chosenDay
    ? { codServico: A67_CODE_SERVICE_FETCH_DATE, data: chosenDay }
    : { codServico: A67_CODE_SERVICE_BEST_DATE };
  return Promise.all(
    details.map(async ({ linhaDigitavel, nomeSacadorAvalista }, place) => {
      const { dataSugerida, valorPagamento, price } = await getBillByBarCode({ codigoBarraCobranca: linhaDigitavel, ...day });
      // A chosen day wins over any suggestion. Only with the best date does the bank's suggestion
      // count, and each slip may get a different one.
      const dataPagamento = chosenDay ?? dataSugerida;
      // Can only happen with the best date, because a chosen day is already set. One slip without
      // a suggestion makes the whole load fail.
      if (!dataPagamento) throw new KovError('O banco não informou a melhor data. Escolha o dia do pagamento.');
      const { nomeCedente } = bills[place];
      // If no bar code can be derived, the typed line takes its place, so the field is filled
      // either way.
      const codigoBarra = toBarCode(linhaDigitavel) ?? linhaDigitavel;
      return {
        codigoBarra,
        nomeCedente,
        nomeAvalista: nomeSacadorAvalista,
        valorPagamento,
        dataPagamento,
        price,
      };
    }),
  );
}

/** All slips together. If some are paid today, it isn't just scheduled. */
export const billPaymentOf = (slips: PricedBill[]): Movement => ({
  does: 'pay',
  amount: totalOf(slips),
  day: slips.map(({ dataPagamento: day }) => day).find((day) => !isForLater({ day })) ?? slips[0]?.dataPagamento,
});

/** In cents. */
export const totalOf = (slips: PricedBill[]) => Money.sum(slips.map(({ valorPagamento }) => Money.cents(valorPagamento)));
