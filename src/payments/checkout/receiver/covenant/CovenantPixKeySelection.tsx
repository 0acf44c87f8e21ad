/*
 * Lets the customer choose the Pix key for a contract, in one of three situations told apart by
 * receiveSourceScreen. Without a source, the key is only added to the registration's payment
 * methods and the confirmation follows. When editing, a changed key is stored after a
 * confirmation. From any other source the key is for a charge, and the customer can go on with it
 * even if most failures kept the contract from being updated.
 */
import { useState } from 'react';
import { customerText, LoginEnded } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { withBankText } from '@/journeys/task/uncertain';
import { wayOut } from '@/journeys/task/wayOut';
import { listActiveKeys, openKeyRegistration } from '@/pix';
import { Page } from '../shared/Page';
import { tellProblem } from '../shared/tellProblem';
import { NEXT } from '../shared/words';
import { getCurrentCovenant } from './current';
import { isPix, type PixKey, usableKeys, withPixKey } from './kinds';
import { updatePixKey } from './operations';
import { type PixKeyParams, SOURCE_SCREEN } from './pix-key';

const REQUIRED_PIX_KEY_SELECTED = 'Escolha uma chave Pix para continuar.';
const EDIT_PIX_KEY_TEXT = 'As próximas cobranças deste convênio serão recebidas na nova chave Pix.';
const ONLY_THIS_CHARGE = 'Esta cobrança usa a chave escolhida. As próximas talvez não.';

/**
 * Only keys that pass usableKeys are offered; if none is left, the page has no button to go on.
 */
const loadKeys = async () => usableKeys(await listActiveKeys());

const agreesToChange = () => ask({ icon: 'key', title: 'Atenção', text: EDIT_PIX_KEY_TEXT, yes: 'OK', no: 'VOLTAR' });

/** Choice of the Pix key that receives the contract's payments. */
export default function CovenantPixKeySelection({ navigation, route }: ScreenProps<PixKeyParams>) {
  const { receiveTypeList = [], receiveSourceScreen: source, covenantNumber, callbackUpdatePix, clientName } = route.params;
  const query = useAnswer(loadKeys);
  // The key already in the Pix entry is preselected, and later tells whether the customer changed
  // anything. It is undefined if the entry has no key yet.
  const former = receiveTypeList.find(isPix)?.pixKey?.pixKeyCode;
  const [chosen, setChosen] = useState(former);
  const isEditing = source === SOURCE_SCREEN.EDIT_PIX_KEY;

  /** A charge contains its own key, which the bank checks then. So it can also be created if the contract couldn't be changed. */
  const store = ({ pixKeyCode: chavePix }: PixKey) =>
    run(async () => {
      // Callers may leave out the number, and then the current contract is used. This lookup is
      // outside the catch below, so its failure is never reduced to a toast.
      const numeroConvenio = covenantNumber || (await getCurrentCovenant()).numeroConvenio;
      await updatePixKey({ numeroConvenio, chavePix }).catch((failure) => {
        // When editing, the change is the whole purpose, so each failure counts. An ended login or
        // a failure with a way out stops a charge as well. Other failures only show a toast, and
        // the charge goes on with the chosen key.
        if (isEditing || failure instanceof LoginEnded || wayOut(failure)) throw failure;
        showToast({
          message: withBankText(ONLY_THIS_CHARGE, failure.bankText && customerText(failure)),
          delay: 'long',
          position: 'top',
        });
      });
      // Reached also after a failure that only showed a toast. goOn takes a falsy result to mean
      // that it must stay on this screen.
      return true;
    });

  async function goOn() {
    // The callback and the next screen need the whole key, not just its code, so nothing happens
    // unless the chosen code is among the loaded keys.
    const key = query.data?.find(({ pixKeyCode }) => pixKeyCode === chosen);
    if (!key) return;
    // During registration nothing is stored here; the key travels on inside receiveTypeList.
    if (!source) {
      return navigation.navigate('RegisterCovenantConfirmation', {
        clientName,
        receiveTypeList: withPixKey(receiveTypeList, key),
      });
    }
    // Editing without choosing a different key skips both the question and the update, but still
    // closes the screen and reports the key. For a charge the key is stored even if it equals the
    // former one.
    if (!isEditing || chosen !== former) {
      if (isEditing && !(await agreesToChange())) return;
      if (!(await store(key))) return;
    }
    // Goes back first, so that the callback acts while the previous screen is in front, for
    // example to show its toast.
    navigation.goBack();
    callbackUpdatePix?.(key);
  }

  return (
    <Page title="Chave Pix" next={Boolean(query.data?.length) && { label: NEXT }}>
      <Loaded
        query={query}
        empty={{
          iconName: 'key',
          title: 'Sua conta corrente ainda não tem chave Pix',
          text: 'Cadastre uma para receber suas cobranças por Pix.',
          action: { label: 'Cadastrar chave Pix', onPress: () => void openKeyRegistration() },
        }}
      >
        {(keys) => (
          <ScreenForm onSubmit={goOn} onError={() => tellProblem(REQUIRED_PIX_KEY_SELECTED)}>
            <Title>Em qual chave você quer receber?</Title>
            <RadioButtonGroup
              accessibilityLabel="Chaves Pix"
              options={keys.map((key) => ({ id: key.pixKeyCode, label: key.pixKeyType, description: key.pixKeyName }))}
              selectedId={chosen}
              onSelect={setChosen}
              missing={REQUIRED_PIX_KEY_SELECTED}
            />
          </ScreenForm>
        )}
      </Loaded>
    </Page>
  );
}
