import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useBack } from '@/journeys/flow/useBack';
import { textOf } from '../kinds';
import { goBackToKeys, type KeyScreenProps, startNewRegistration } from '../navigation';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { shareKey } from '../passOn';

export default function DictKeyRegisterSuccess({ navigation, route: { params } }: KeyScreenProps) {
  const close = () => goBackToKeys(navigation);
  useBack(navigation, close);
  return (
    <KeyScreen
      navigation={navigation}
      header={{ showCloseButtonOnly: true, onClose: close }}
      buttons={[
        { label: 'Concluir', onPress: close },
        { label: 'Cadastrar outra chave', onPress: () => startNewRegistration(navigation) },
      ]}
    >
      <KeySummary
        record={params.key}
        canCopy
        iconName="check"
        news="done"
        title="Chave Pix cadastrada"
        text="Já dá para receber por ela."
      >
        <NavigationLine
          chevron
          prefixIconProps={{ name: 'ui-share' }}
          label="Compartilhar chave"
          onPress={() => void shareKey(textOf(params.key))}
        />
      </KeySummary>
    </KeyScreen>
  );
}
