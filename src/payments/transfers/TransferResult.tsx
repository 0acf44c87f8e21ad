/*
 * Shows the outcome of the transfer held in the flow's draft, with its details, a receipt and a
 * way to start another. A pendency in the receipt takes precedence over the other titles, adds its
 * text below the summary and withholds the receipt.
 */
import { KovNavigation, routeTo } from '@/core/navigation';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { headOf } from '@/journeys/movement/movement';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { isMade, transferFacts, transferOf } from './facts';
import { transferFlow } from './flow';

const CENTRE = 'TransferCentralScreen';

export default function TransferResult(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(transferFlow, props);
  const { receipt, resetNavigation } = draft;
  const pendency = receipt?.pendency;
  const { amount, text } = headOf(transferOf(draft));

  /** The previous screen still contains the account that has just been used, so it is replaced. */
  function beginAnother() {
    // Drops this screen, then takes out the old centre and adds a new one on top. For example,
    // Home, centre, result becomes Home and a new centre, with index 1.
    const below = navigation.getState().routes.slice(0, -1);
    const routes = [...below.filter(({ name }) => name !== CENTRE), routeTo(CENTRE)];
    KovNavigation.reset(routes.length - 1, routes, navigation);
  }

  // A draft with resetNavigation gets no button for another transfer, only the way home.
  return (
    <ResultScreen
      kind={isMade(draft) ? 'done' : 'waiting'}
      title={pendency ? 'Falta uma assinatura' : isMade(draft) ? 'Transferência enviada' : 'Transferência agendada'}
      amount={amount}
      text={[text, pendency].filter(Boolean).join('\n\n')}
      details={transferFacts(draft)}
      receipt={pendency ? undefined : receiptForResult(receipt ?? '', navigation)}
      next={resetNavigation ? undefined : { label: 'Nova transferência', onPress: beginAnother }}
      onClose={goHome}
    />
  );
}
