/*
 * Shows tips for choosing passwords and decides which password step comes first. On opening, it
 * asks once whether a six-digit password is needed; the answer picks the title and the step that
 * the button opens. The click and a failed query are reported to analytics. Closing the screen
 * clears the chosen passwords and the access, which live outside it in shared modules.
 */
import { useEffect } from 'react';
import { track } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAskedOnce } from '@/core/query';
import { isNo } from '@/core/text';
import { Loaded } from '@/journeys/pages/Loaded';
import { access, withToken } from '../guided/access';
import { chosenPasswords } from '../guided/chosenPasswords';
import { GuidedPage, PROGRESS_IS_LOST } from '../guided/GuidedPage';
import { LoaderPage } from '../guided/LoaderPage';
import { Tips } from '../guided/Tips';
import { findPendingPasswords } from './operations';

const PAGE = { ACCOUNT: { PASSWORD: { HINT: 'CONTA_SENHA_DICAS' } } };
const CATEGORY = { INTERACTION: { CLIENT: 'INTERACAO_CLIENTE' }, ERROR: { CLIENTE: 'ERRO_CLIENTE' } };

const sendEventAvancar = (value: string) =>
  track({
    category: CATEGORY.INTERACTION.CLIENT,
    action: 'CLIQUE',
    name: PAGE.ACCOUNT.PASSWORD.HINT,
    params: { identificador: 'BOTAO_AVANCAR', valor: value },
  });

const sendEventError = (params: object) =>
  track({ category: CATEGORY.ERROR.CLIENTE, action: 'ERROR', name: PAGE.ACCOUNT.PASSWORD.HINT, params });

const FEATURES = { PENDING_OFF: 'multPOEKovDisable' };

/** If this flag is on, the bank isn't asked and all customers create both passwords. So do those about whom it doesn't tell. */
async function needsSixDigits() {
  if (FeatureFlag.isFeatureEnabled(FEATURES.PENDING_OFF)) return true;
  const pending = await optional(findPendingPasswords(withToken()));
  // An explicit no skips the six-digit step: 'N' gives false, while 'S' or a missing answer gives
  // true.
  return !isNo(pending?.indicadorSenhaSeisPendente);
}

const RULES = [
  { label: 'Não use partes do seu CPF', icon: 'ui-register' },
  { label: 'Não use números em sequência', icon: 'ui-number-code' },
  { label: 'Evite usar números de telefone', icon: 'rel-call-center' },
  { label: 'Não use sua data de nascimento', icon: 'ui-calendar' },
];

/** The first step, which stays below all others. When it closes, the journey has been completed or abandoned. */
export default function PasswordInfo({ navigation }: ScreenProps) {
  const query = useAskedOnce(needsSixDigits);
  // The effect does nothing but return its cleanup, and the empty list delays that until the
  // screen is unmounted. With dependencies, it could wipe the passwords in the middle of the
  // journey.
  useEffect(
    () => () => {
      chosenPasswords.forget();
      access.forget();
    },
    [],
  );
  // Depends on the error alone, so other renders don't report it twice.
  useEffect(() => {
    if (query.error) sendEventError({ mensagem: query.error.message });
  }, [query.error]);

  function advance() {
    const next = query.data ? 'PasswordSixDigit' : 'PasswordEightDigit';
    sendEventAvancar(next);
    navigation.navigate(next);
  }

  if (query.isLoading) return <LoaderPage />;
  // After a failed query `data` is undefined, which hides the button. False is a real answer and
  // has to keep it, hence the comparisons instead of a plain truth check.
  return (
    <GuidedPage
      navigation={navigation}
      exit={PROGRESS_IS_LOST}
      headerTitle="Kovara"
      title={query.data === false ? 'Vamos continuar o cadastro de senhas.' : 'Vamos cadastrar suas senhas.'}
      label={query.data !== undefined && 'AVANÇAR'}
      onSubmit={advance}
    >
      <Loaded query={query}>{() => <Tips items={RULES} />}</Loaded>
    </GuidedPage>
  );
}
