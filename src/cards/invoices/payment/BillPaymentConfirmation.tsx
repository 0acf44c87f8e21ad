/*
 * Shows the payment once more and takes the password that authorizes it. The amount and day come
 * from the draft, and the signing footer and payInvoice work from that same draft, so what is
 * shown is what is sent. Only a completed payment ends the flow, and its answer goes on to the
 * result screen.
 */
import { Money, writeMoney } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Details, fact } from '@/journeys/pages/Details';
import { describeDay } from '@/journeys/source/bankDay';
import { useDayInTime } from '@/journeys/source/useDayInTime';
import { useEndings } from '../../store';
import { centsOf, formatDate } from '../model';
import { debitFlow, invoicePaymentOf, openTotals } from './draft';
import { InvoiceAmount } from './InvoiceAmount';
import { payInvoice } from './pay';

export default function BillPaymentConfirmation(props: FlowProps) {
  const { draft, change, finish } = useFlow(debitFlow, props);
  const { bill, summary, amount, day, isNewer } = draft;
  useDayInTime(day, (today) => change({ day: today }));
  const endingOf = useEndings();
  // The balance of the whole invoice, before payments are taken off, unlike the open total used
  // for the rest below.
  const saldoFinal = centsOf(summary.valorSaldoFaturaContaCartao);
  const valorPago = centsOf(summary.valorPagamentoFatura);
  // What stays open after this payment. With a balance of 1.000,00, of which 200,00 is paid and
  // 100,00 scheduled, a payment of 300,00 leaves 400,00. Paying the total or more leaves nothing
  // above zero, and the row gets no value.
  const rest = Money.minus(openTotals(summary).totalBalance, amount);

  async function paymentConfirmation(secret: string) {
    const done = await payInvoice(draft, secret);
    // Without a result the customer stays here and can try again.
    if (done) finish(isNewer ? 'DebitFeedback' : 'BillPaymentSuccess', done.answer);
  }

  return (
    <ScreenContainer
      header="Confirmação"
      footer={<SigningFooter action={invoicePaymentOf(draft)} length={isNewer ? 6 : undefined} />}
    >
      <ScreenForm onSubmit={({ secret }) => void paymentConfirmation(secret)}>
        <InvoiceAmount
          amount={amount}
          about={[bill.nomeModalidade, endingOf(bill.numeroContaCartao), formatDate(bill.dataVencimentoFatura)]
            .filter(Boolean)
            .join(' · ')}
        />
        <Details
          details={[
            { label: 'Débito em conta', value: describeDay(day) },
            { label: 'Total da fatura', value: writeMoney(saldoFinal) },
            ...fact('Já pago', valorPago > 0 && writeMoney(valorPago)),
            ...fact('Fica em aberto', rest > 0 && writeMoney(rest)),
          ]}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}
