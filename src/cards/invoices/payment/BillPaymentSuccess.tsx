/*
 * Tells the customer how the debit ended, with the details of the receipt if there is one. The
 * wording depends on two things in the draft: whether the bank confirmed the payment and whether
 * its day is still to come. Leaving the screen also depends on the draft, since customers from the
 * newer invoice screen finish the whole invoice flow and others just go back.
 */
import { isYes } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf, isForLater } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { showCentre } from '../../delivery/tellOrdered';
import { isLate } from '../model';
import { finishInvoiceFlow } from '../model/finish';
import { type Debit, debitFlow, invoicePaymentOf, readReceiptIdentifiers } from './draft';

/**
 * Picks one of four messages from the bank's indicator and the day. The unconfirmed cases come
 * first, so that neither a scheduled nor an immediate payment is announced as done without a yes
 * from the bank. Both of them ask the customer to check before paying again, because the debit may
 * exist after all.
 */
function newsOf({ tipoPagamento, day }: Debit): Result {
  if (!isYes(tipoPagamento) && isForLater({ day })) {
    // The bank may only mean that it hasn't debited anything yet.
    return {
      kind: 'notice',
      title: 'Agendamento sem confirmação',
      text: 'Antes de agendar de novo, confira se ele já está nos lançamentos futuros da conta.',
    };
  }
  if (!isYes(tipoPagamento)) {
    return {
      kind: 'notice',
      title: 'Pagamento não efetivado',
      text: 'O banco não confirmou o débito. Confira a fatura antes de pagar de novo.',
    };
  }
  if (isForLater({ day })) return { kind: 'waiting', title: 'Pagamento agendado', text: 'Deixe saldo na conta nesse dia.' };
  return { title: 'Pagamento realizado', text: 'Esse valor volta para o limite do cartão.' };
}

export default function BillPaymentSuccess(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(debitFlow, props);
  const { bill, day, receipt, isNewer } = draft;
  // A payment without a receipt gives empty identifiers instead of an error. In a receipt, the
  // line "NR.AUTENTICACAO 1.234" gives "1.234", and the first line of only digits and spaces, such
  // as "123 456", gives the protocol "123".
  const { name, authNumber, protocolNumber } = readReceiptIdentifiers(receipt ?? {});
  // Compares the day of the debit with the due date, not today, so a payment scheduled for after
  // the due date counts as late.
  const wasLate = bill.followsUnpaid || isLate(day, bill.dataVencimentoFatura);
  const close = () => (isNewer ? finishInvoiceFlow(navigation, wasLate) : navigation.goBack());
  // Lines without text stay as blank lines, which keeps the receipt's layout. No receipt or an
  // empty one leaves out the receipt action.
  const text = receipt?.text?.map((line) => line?.texto ?? '').join('\n');
  return (
    <ResultScreen
      {...newsOf(draft)}
      amount={headOf(invoicePaymentOf(draft)).amount}
      details={[
        { label: 'Cartão', value: bill.nomeModalidade },
        { label: 'Data do débito', value: day },
        ...fact('Cliente', name),
        ...fact('Protocolo', protocolNumber),
        ...fact('Autenticação', authNumber),
      ]}
      next={{ label: 'Ver meus cartões', onPress: () => showCentre(navigation, bill.numeroContaCartao) }}
      receipt={text ? receiptForResult(text, navigation) : undefined}
      onClose={close}
    />
  );
}
