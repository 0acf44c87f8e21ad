/*
 * Shows the registered key from the route parameters and offers to share its text or register
 * another one. Nothing is loaded or changed here, so the record passed in has to be the final one
 * already.
 */
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { textOf } from '../kinds';
import { goBackToKeys, type KeyScreenProps, startNewRegistration } from '../navigation';
import { KeyCard } from '../pages/KeySummary';
import { shareKey } from '../passOn';

export default function DictKeyRegisterSuccess({ navigation, route: { params } }: KeyScreenProps) {
  return (
    <ResultScreen
      title="Chave Pix cadastrada"
      text="Já dá para receber por ela."
      next={{ label: 'Compartilhar chave', iconName: 'ui-share', onPress: () => void shareKey(textOf(params.key)) }}
      other={{ label: 'Cadastrar outra chave', onPress: () => startNewRegistration(navigation) }}
      onClose={() => goBackToKeys(navigation)}
    >
      <KeyCard record={params.key} canCopy />
    </ResultScreen>
  );
}
