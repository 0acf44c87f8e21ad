import { KovUser } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';
import { signKeyChange } from '../changeKey';
import { formatMaskKey, KEY_KINDS, kindOf } from '../kinds';
import { goBackToKeys, type KeyScreenProps } from '../navigation';
import { excludeKeyWithAuthentication, requestFor } from '../operations';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';

export default function DictKeyDeletion({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;

  async function onDeletionKey() {
    const send = (password: string) => excludeKeyWithAuthentication(requestFor(key), password);
    if (!(await signKeyChange({ title: `Excluir ${formatMaskKey(key)}`, confirm: 'Excluir', send }, navigation))) return;
    goBackToKeys(navigation);
    showToast({ message: 'Chave excluída' });
  }

  const who = KovUser.isPJ() ? 'A empresa' : 'Você';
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
