/*
 * Asks the owner of a key to confirm its release and leaves the signing to `releaseKey`. The state
 * of the key selects the wording: `PORTABILITY_CLAIM` means a move to another institution, and
 * other states are worded as a claim by another person.
 */
import type { KeyScreenProps } from '../navigation';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { stateOf, summaryOf } from '../status';
import { releaseKey } from './actions';

const portability = {
  heading: 'Portabilidade',
  title: 'Levar a chave para outra instituição?',
  text: 'Ela deixa de receber no Kov. Só libere se foi você quem pediu.',
};
const possession = {
  heading: 'Reivindicação',
  title: 'Passar a chave para outra pessoa?',
  text: 'Os Pix enviados para ela vão para quem pediu. Só libere se ela não é mais sua.',
};

/** Lets the owner of a key release it. */
export default function DictClaimConfirmation({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;
  // `heading` goes to the screen. The remaining texts are spread after `summaryOf(key)`, so they
  // replace its title and text.
  const { heading, ...texts } = stateOf(key) === 'PORTABILITY_CLAIM' ? portability : possession;
  return (
    <KeyScreen
      navigation={navigation}
      heading={heading}
      buttons={[{ label: 'Liberar chave', kind: 'critical', onPress: () => void releaseKey(key, navigation) }]}
    >
      <KeySummary {...summaryOf(key)} {...texts} record={key} />
    </KeyScreen>
  );
}
