/*
 * Shows the state of a key after a step or from the list, with a way to withdraw a request that is
 * still open.
 */
import { useBack } from '@/journeys/flow/useBack';
import { goBackToKeys, type KeyScreenProps } from '../navigation';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { stateOf, summaryOf } from '../status';
import { withdrawRequest } from './actions';

/** Shows the current state of a key. */
export default function DictKeyStatusNotice({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;
  const close = () => goBackToKeys(navigation);
  // Going back does the same as closing, so the customer returns to the keys and not to the steps
  // before this screen.
  useBack(close);
  // Offered only in states that end in `_REQUESTED`, such as `PORTABILITY_REQUESTED`.
  const withdraw = { label: 'Cancelar pedido', onPress: () => void withdrawRequest(key, navigation) };
  return (
    <KeyScreen
      navigation={navigation}
      heading="Chave Pix"
      header={{ showCloseButtonOnly: true, onClose: close }}
      buttons={[{ label: 'Entendi', onPress: close }, ...(stateOf(key)?.endsWith('_REQUESTED') ? [withdraw] : [])]}
    >
      <KeySummary {...summaryOf(key)} record={key} />
    </KeyScreen>
  );
}
