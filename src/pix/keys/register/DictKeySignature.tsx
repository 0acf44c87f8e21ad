/*
 * Shows an existing key with its account and asks for the signature that its registration still
 * needs. The record that signTerm returns carries the new state, and moveOn uses it to choose the
 * next screen.
 */
import { type KeyScreenProps, moveOn } from '../navigation';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { signTerm } from './signTerm';
import { TermNotice } from './TermNotice';

/** Continues a registration that was stopped before the signature. */
export default function DictKeySignature({ navigation, route: { params } }: KeyScreenProps) {
  async function onSignatureRequest() {
    // Without an include option the key is signed as it is, not registered again. If nothing is
    // returned, the customer stays on this screen and can start over.
    const signed = await signTerm(params.key);
    if (signed) moveOn(signed, navigation);
  }
  return (
    <KeyScreen
      navigation={navigation}
      heading="Cadastrar chave"
      buttons={[{ label: 'Assinar termo', onPress: () => void onSignatureRequest() }]}
    >
      <KeySummary
        record={params.key}
        iconName="pencil-write"
        title="Assine o termo"
        text="Confira a chave e a conta antes de assinar."
      />
      <TermNotice />
    </KeyScreen>
  );
}
