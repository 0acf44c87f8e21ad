import { sign } from '@/journeys/order/sign';
import { amortizationOf, keyOf, type Repayment, repaymentOf } from './draft';
import { findLoanPayment, PaymentMeans, payLoan } from './operations';

/** Takes the payment from the current or the savings account. */
export function pay(draft: Repayment, typed?: string) {
  const key = { ...keyOf(draft), identificadorPagamento: draft.id };
  const codigoTipoAmortizacao = draft.isPoupador ? PaymentMeans.SAVINGS : PaymentMeans.ACCOUNT;
  return sign({
    title: repaymentOf(draft),
    typed,
    send: (password) => payLoan({ ...amortizationOf(draft), ...key, codigoTipoAmortizacao }, password),
    async lookUp() {
      const found = await findLoanPayment(key);
      // The bank may also know a payment that it hasn't made.
      return found.numeroAutenticacao ? found : undefined;
    },
  });
}
