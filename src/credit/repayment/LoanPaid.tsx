/*
 * Shows the result of a finished repayment, built entirely from the flow's draft. The receipt in
 * the draft gives the remaining debt, the authentication number and the PDF, while the chosen
 * instalments give the figures on what the payment changed.
 */
import { inReais } from '@/core/text';
import { receiptDocument } from '@/journeys/documents/showDocument';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { trackingOf } from '../shared/events';
import { effectFigures, repaymentOf } from './draft';
import { repaymentFlow } from './flow';

export default function LoanPaid(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(repaymentFlow, props);
  // The empty fallback leaves all three values undefined when the draft holds no receipt. A debt
  // of exactly 0 changes the title to "Empréstimo quitado" and still gets its own row, because the
  // row tests for undefined, not for a falsy value.
  const { valorSaldoDevedor: debt, base64Comprovante: file, numeroAutenticacao } = draft.receipt ?? {};
  const showing = { fileName: 'Comprovante.pdf', trackingOptions: trackingOf(draft.codeLine).trackingOptions };
  return (
    <ResultScreen
      title={debt === 0 ? 'Empréstimo quitado' : 'Pagamento realizado'}
      amount={headOf(repaymentOf(draft)).amount}
      details={[
        ...effectFigures(draft),
        ...fact('Saldo devedor', debt !== undefined && inReais(debt)),
        ...fact('Autenticação', numeroAutenticacao),
      ]}
      receipt={file ? receiptDocument(file, showing, navigation) : undefined}
      onClose={() => navigation.goBack()}
    />
  );
}
