/*
 * Asks for confirmation before deleting a key and explains what stops working. The button opens
 * the signature, whose password `send` passes on with the request. Only a signed deletion leads
 * back to the keys and shows the toast.
 */
import { KovUser } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';
import { sign } from '@/journeys/order/sign';
import { formatMaskKey, KEY_KINDS, kindOf } from '../kinds';
import { goBackToKeys, type KeyScreenProps } from '../navigation';
import { excludeKeyWithAuthentication, requestFor } from '../operations';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { endingIn } from '../queries';

export default function DictKeyDeletion({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;

  async function onDeletionKey() {
    const send = (password: string) => excludeKeyWithAuthentication(requestFor(key), password);
    const title = `Excluir ${formatMaskKey(key)}`;
    // Without a completed signature the customer stays here and can try again. `endingIn` gives
    // `sign` the state that the key should end in.
    if (!(await sign({ title, confirm: 'Excluir', send, ...endingIn(key, 'DELETED') }))) return;
    goBackToKeys(navigation);
    showToast({ message: 'Chave excluída' });
  }

  const who = KovUser.isPJ() ? 'A empresa' : 'Você';
  // A random key can't be registered again with the same text, unlike the other kinds.
  const later =
    kindOf(key) === KEY_KINDS.EVP ? 'Uma chave aleatória não pode ser recuperada.' : 'Dá para cadastrar de novo depois.';
  return (
    <KeyScreen
      navigation={navigation}
      heading="Excluir chave"
      buttons={[{ label: 'Excluir chave', kind: 'critical', onPress: () => void onDeletionKey() }]}
    >
      <KeySummary
        record={key}
        iconName="bin"
        news="failed"
        title="Excluir esta chave?"
        text={`${who} deixa de receber por ela e pelos QR Codes feitos com ela. ${later}`}
      />
    </KeyScreen>
  );
}
