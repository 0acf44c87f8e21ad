/*
 * Shows what became of each slip after a payment of several. The outcomes arrive through the route
 * and are sorted into one card per kind, in the order of `sections`, which also holds the wording.
 * The headline and the amount summarise the same outcomes, and closing the screen goes through
 * `startAnew`.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { screenRecord } from '@/core/records';
import { inReais, writeMoney } from '@/core/text';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { isForLater } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { startAnew } from '../shared/queries';
import { totalOf } from './data';
import { headline, isSettled, type Outcome } from './outcome';

/** Problems that need the customer's attention come first. */
const sections: { kind: Outcome['kind']; title: string; say(outcome: Outcome): string | undefined }[] = [
  {
    kind: 'unknown',
    title: 'Sem confirmação',
    // An unknown outcome warns against sending the slip again before checking the statement. The
    // wording depends on the payment day, because a later payment has to be looked for among the
    // future entries.
    say: ({ slip }) =>
      isForLater({ day: slip.dataPagamento })
        ? 'Ainda não sabemos se foi agendado. Confira no extrato, em “Futuros”, antes de agendar de novo.'
        : 'Ainda não sabemos se foi pago. Confira o extrato antes de pagar de novo.',
  },
  { kind: 'refused', title: 'Não pagos', say: ({ reason }) => reason },
  { kind: 'pending', title: 'Aguardando assinatura', say: ({ reason }) => reason },
  { kind: 'paid', title: 'Pagos', say: ({ slip }) => `Pago em ${slip.dataPagamento}` },
  { kind: 'scheduled', title: 'Agendados', say: ({ slip }) => `Para ${slip.dataPagamento}` },
];

/** The result for each slip. Paid ones open their receipt, and those without an answer the statement. */
export default function PayBillsResult({ navigation, route }: ScreenProps<{ outcomes: Outcome[] }>) {
  const { outcomes } = route.params;
  // In cents, and only for the settled outcomes: refused or unknown slips must not appear as money
  // spent. If the sum is 0, no amount is shown at all.
  const settled = totalOf(outcomes.filter(isSettled).map(({ slip }) => slip));
  return (
    <ResultScreen
      {...headline(outcomes)}
      amount={settled ? writeMoney(settled) : undefined}
      next={{ label: 'Voltar aos boletos' }}
      onClose={() => startAnew(navigation)}
    >
      {sections.map(({ kind, title, say }) => (
        <CardRows key={kind} title={title}>
          {outcomes
            .filter((outcome) => outcome.kind === kind)
            .map((outcome) => (
              <OutcomeRow key={outcome.slip.codigoBarra} outcome={outcome} text={say(outcome)} navigation={navigation} />
            ))}
        </CardRows>
      ))}
    </ResultScreen>
  );
}

function OutcomeRow({ outcome, text, navigation }: { outcome: Outcome; text?: string; navigation: Navigation }) {
  const { slip, kind, receipt } = outcome;
  // For a later payment the statement is told to show future entries, matching the hint in the
  // row's text.
  const statement = screenRecord('AccountStatementEntry', { showsFuture: isForLater({ day: slip.dataPagamento }) });
  // An unknown outcome leads to the statement even if it has a receipt. For the other kinds a
  // missing receipt leaves this undefined, so the row has neither an arrow nor an action. Keep it
  // undefined rather than null or false, because `hasArrow` compares with undefined.
  const showMore = kind === 'unknown' ? () => open(statement, navigation) : receipt && (() => openReceipt(receipt, navigation));
  return (
    <RecordRow
      title={slip.nomeCedente}
      amount={inReais(slip.valorPagamento)}
      hasArrow={showMore !== undefined}
      lines={[[text]]}
      onPress={showMore && (() => void showMore())}
    />
  );
}
