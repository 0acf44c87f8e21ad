import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { Loaded } from '@/journeys/pages/Loaded';
import { access } from '../guided/access';
import { chosenPasswords } from '../guided/chosenPasswords';
import { GuidedPage, PROGRESS_IS_LOST } from '../guided/GuidedPage';
import { LoaderPage } from '../guided/LoaderPage';
import { Tips } from '../guided/Tips';
import { sendEventAvancar, sendEventError } from './events';
import { needsSixDigits } from './pendingPasswords';

const RULES = [
  { label: 'Não use partes do seu CPF', icon: 'ui-register' },
  { label: 'Não use números em sequência', icon: 'ui-number-code' },
  { label: 'Evite usar números de telefone', icon: 'rel-call-center' },
  { label: 'Não use sua data de nascimento', icon: 'ui-calendar' },
];

/** The first step, which stays below all others. When it closes, the journey has been completed or abandoned. */
export default function PasswordInfo({ navigation }: ScreenProps) {
  const query = useAskedOnce(needsSixDigits);
  useEffect(
    () => () => {
      chosenPasswords.forget();
      access.forget();
    },
    [],
  );
  useEffect(() => {
    if (query.error) sendEventError({ mensagem: query.error.message });
  }, [query.error]);

  function advance() {
    const next = query.data ? 'PasswordSixDigit' : 'PasswordEightDigit';
    sendEventAvancar(next);
    navigation.navigate(next);
  }

  if (query.isLoading) return <LoaderPage />;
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
