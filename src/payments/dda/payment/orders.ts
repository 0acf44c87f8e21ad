/*
 * Builds the orders that pay a single slip, one variant for persons and one for companies. In
 * both, `prepare` validates the slip with the bank and compares the reply with what the customer
 * saw. What it returns is the input for `send` and also for `lookUp`, which finds the payment by
 * an identifier from the validation. Nothing is paid in `prepare`, so an error thrown there stops
 * the slip before money moves.
 */
import { KovError } from '@/core/errors';
import { inReais, isYes, Money } from '@/core/text';
import { formatTypedLine, toTypedLine } from '@/core/text/bill-code';
import type { Movement } from '@/journeys/movement/movement';
import type { Signed } from '@/journeys/order/sign';
import type { PaymentSource } from '@/journeys/source';
import { type CompanyPaid, findCompanyPayment, payCompanyTitle, validateCompanyTitle } from '../../bills/company/operations';
import { type BillDraft, draftOf } from '../../bills/person/draft';
import {
  contentOf,
  findPayment,
  payTitle,
  requestPreTitlePayment,
  requestValidateTitlePaymentData,
} from '../../bills/person/operations';
import { recordOf, withoutCurrency } from '../../bills/person/parameters';
import { paymentRequest, validationRequest } from '../../bills/person/requests';
import { billPaymentOf } from './data';
import type { PricedBill } from './operations';

// Slips of DDA are paid like all others: first validated, then signed. The same limits and second signatures apply.

export type Paid = CompanyPaid;

/**
 * Goes through cents, so the number in reais becomes text with a consistent number of decimals.
 */
const amountOf = ({ valorPagamento }: PricedBill) => Money.format(Money.cents(valorPagamento));

/**
 * With several slips we can't ask about each one. So duplicates are refused, and also changed amounts and dates. If the bank doesn't
 * repeat them, it has accepted what was sent.
 */
function checkSigned(slip: PricedBill, { duplicado, valor, dataPagamento }: Partial<Record<string, string>>) {
  if (isYes(duplicado)) throw new KovError('Este boleto já estava pago ou agendado.');
  // The bank sends text, possibly with a currency sign, and the slip has a number. Both are turned
  // into cents, so a different notation of the same amount isn't taken for a change.
  const amount = valor && withoutCurrency(valor);
  if (amount && Money.cents(amount) !== Money.cents(slip.valorPagamento))
    throw new KovError(`O valor mudou para ${inReais(amount)}.`);
  // Compares texts, so both dates need the same format. The message names the bank's date so that
  // the customer can choose it.
  if (dataPagamento && dataPagamento !== slip.dataPagamento)
    throw new KovError(`O banco só paga este boleto em ${dataPagamento}. Escolha essa data.`);
}

const titleOf = (slip: PricedBill): Movement => ({
  ...billPaymentOf([slip]),
  payee: slip.nomeCedente,
  bill: formatTypedLine(toTypedLine(slip.codigoBarra)),
});

export const personOrder = (slip: PricedBill, source: PaymentSource): Signed<Paid, BillDraft> => ({
  title: titleOf(slip),
  // The order matters: the draft is built from the bill of the first request, and validation needs
  // the finished draft.
  async prepare() {
    const { codigoBarra: barraCodificada, dataPagamento, valorPagamento } = slip;
    const bill = await requestPreTitlePayment({ barraCodificada, dataPagamento, codigoTipoServicoPagamento: '2' });
    // The slip's values come after the spread and override those from `draftOf`. The account, date
    // and amount that get validated are thus the ones chosen on the screen.
    const draft = {
      ...draftOf({}, bill, false),
      paymentOptionSelected: source,
      paymentDate: dataPagamento,
      amount: Money.cents(valorPagamento),
    };
    const { parametros } = contentOf(await requestValidateTitlePaymentData(validationRequest(draft)));
    checkSigned(slip, recordOf(parametros));
    // The bank's parameters travel with the draft because `lookUp` reads the payment's identifier
    // from them.
    return { ...draft, paymentConfirmParams: parametros };
  },
  send: (senhaConta, draft) => payTitle(paymentRequest(draft, senhaConta)),
  lookUp({ paymentConfirmParams }) {
    const { identificadorPagamento = '' } = recordOf(paymentConfirmParams);
    return findPayment({ identificadorPagamento });
  },
});

const FROM_BALANCE = '1';

/**
 * Takes no source, unlike `personOrder`: each company slip is sent with the same `formaPagamento`.
 */
export const companyOrder = (slip: PricedBill): Signed<Paid, { timestamp: string; valor: string }> => ({
  title: titleOf(slip),
  async prepare() {
    const { codigoBarra, dataPagamento: data } = slip;
    const valor = amountOf(slip);
    const validated = await validateCompanyTitle({ codigoBarra, data, valor, formaPagamento: FROM_BALANCE });
    checkSigned(slip, { ...validated });
    // The timestamp ties the steps together: it comes from the validation, goes along with the
    // payment and later finds it again. `valor` is the same text that was validated, so the amount
    // can't differ between the two requests.
    return { timestamp: validated.timestamp, valor };
  },
  send: (password, validated) => payCompanyTitle(validated, password),
  lookUp: ({ timestamp }) => findCompanyPayment({ timestamp }),
});
