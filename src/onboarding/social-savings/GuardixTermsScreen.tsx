/*
 * Shows the terms of the social savings account and opens it once the customer accepts. The
 * customer first repeats the 6-digit password. Then register sends both chosen passwords,
 * updateAccountStatus opens the account, and the result screen receives its details. All bank
 * calls carry the token kept at the start, and the passwords come from the shared chosenPasswords.
 */
import { KovError } from '@/core/errors';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { takeSecret } from '@/core/user';
import { Caption } from '@/design-system/components/text/Caption';
import { showDocument } from '@/journeys/documents/showDocument';
import { order } from '@/journeys/order/order';
import { Loaded } from '@/journeys/pages/Loaded';
import { askSecret } from '@/journeys/secret/askSecret';
import { withCheckDigits } from '../core/account';
import { withToken } from '../guided/access';
import { chosenPasswords } from '../guided/chosenPasswords';
import { DocumentRows } from '../guided/DocumentRows';
import { GuidedPage, PROGRESS_IS_LOST } from '../guided/GuidedPage';
import {
  downloadTerm,
  includePassword6,
  includePassword8,
  listSavingsAccount,
  listTerms,
  type Term,
  updateAccountStatus,
} from './operations';

const WRONG = 'Verifique se sua senha está correta e tente novamente.';

/** The bank doesn't have the new password yet, so the app itself compares the two. False if the customer gives up. */
async function confirmPassword(refusal?: string): Promise<boolean> {
  // askSecret gives a handle instead of the password itself, and takeSecret exchanges it for the
  // value to compare.
  const handle = await askSecret({
    title: 'Confirme com a senha que você criou',
    label: 'Senha de 6 números',
    length: 6,
    confirm: 'CONFIRMAR',
    errors: { empty: WRONG },
    refusal,
  });
  if (!handle) return false;
  // A wrong password calls this function again with WRONG as the refusal, so the question returns
  // with the reason. The number of attempts isn't limited here: it ends with a match or when the
  // customer gives up.
  return takeSecret(handle) === chosenPasswords.read(6) || confirmPassword(WRONG);
}

async function loadTerms() {
  const { listaDadosFormulario } = await listTerms(withToken());
  // An empty list is still accepted. Only a missing one throws, which lets the page show an error
  // instead of terms.
  if (listaDadosFormulario) return listaDadosFormulario;
  throw new KovError(
    'Ocorreu um problema ao carregar os Termos e Condições do produto.\nErro: Por favor tente novamente mais tarde.',
  );
}

/** Sends the passwords for the new account, and returns it. This can be repeated, because the bank keeps the last passwords. */
async function register() {
  // The account is fetched before any password is sent, so if that fails, nothing has been changed
  // yet. Its details are also what the caller needs in the end.
  const account = await listSavingsAccount(withToken());
  await includePassword6(withToken({ senha: chosenPasswords.read(6) }));
  await includePassword8(withToken({ senha: chosenPasswords.read(8) }));
  return withCheckDigits(account.codigoDependenciaConta, account);
}

export default function GuardixTermsScreen({ navigation }: ScreenProps) {
  const terms = useAnswer(loadTerms);

  async function openAccount() {
    if (!(await confirmPassword())) return;
    const done = await order({
      prepare: register,
      // The answer to the status update isn't used. Passing the account on instead makes it
      // available as done.answer for the result screen.
      send: (account) => updateAccountStatus(withToken()).then(() => account),
      repeatable: true,
    });
    // If the order wasn't completed, the customer stays on the terms and can try again.
    if (!done) return;
    // Resetting to a single route removes the finished steps from the stack, so the customer can't
    // go back and accept the terms twice.
    KovNavigation.reset(0, [routeTo('GuardixUserInfoList', done.answer)], navigation);
  }

  function viewDocument(term: Term) {
    // The document is downloaded only when showDocument calls this function. The whole term goes
    // back to the bank together with the token.
    const source = async () => (await downloadTerm(withToken(term))).formBase64;
    void showDocument(source, { fileName: 'Termo da poupança social.pdf' }, navigation);
  }

  // The label of the accept button is set only once the terms have loaded.
  return (
    <GuidedPage
      navigation={navigation}
      exit={PROGRESS_IS_LOST}
      title="Termos e condições"
      description="Toque em cada documento para ler."
      note={<Caption>Ao continuar, você declara que leu e aceita estes documentos.</Caption>}
      label={terms.data && 'Aceitar e abrir poupança'}
      onSubmit={() => void openAccount()}
    >
      <Loaded query={terms}>
        {(urlList) => <DocumentRows documents={urlList} nameOf={({ nomeFormulario }) => nomeFormulario} onPress={viewDocument} />}
      </Loaded>
    </GuidedPage>
  );
}
