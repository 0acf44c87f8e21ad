import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

const close = () => KovBundleNavigation.closeBundle();

export default function Final({ navigation }: { navigation: Navigation }) {
  return (
    <ResultScreen
      navigation={navigation}
      title="Pedido concluído"
      text="Para entrar pela primeira vez, escolha “Conta para sua empresa” e informe o CNPJ: a chave de acesso vem para este celular."
      next={{ label: 'Entendi', onPress: close }}
      onClose={close}
    />
  );
}
