/*
 * Finds out whose password is to be replaced and then offers the ways to confirm that person's
 * identity. A customer who comes with the parameters, or can be derived from a stored account,
 * goes straight to RecoveryWays. Otherwise the form asks for branch and account number,
 * chooseHolder turns them into credentials, and storing these in state makes the same screen
 * render the ways instead of the form.
 */
import { useState } from 'react';
import { chooseHolder, credentialsOf } from '@/base/login';
import type { AccountRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import type { PasswordParams } from '../client';
import { PasswordHeader } from '../PasswordHeader';
import { RecoveryWays } from './RecoveryWays';

interface ForgotPasswordParams extends PasswordParams {
  /** A stored account. */
  account?: AccountRecord;
  /** What the customer has already typed. */
  dependenciaOrigem?: string;
  numeroContratoOrigem?: string;
  openedByPasswordCentral?: boolean;
}

/** Start of the way to a new password without the old one. */
export default function ForgotPassword({ navigation, route: { params } }: ScreenProps<ForgotPasswordParams>) {
  const { account, openedByPasswordCentral, dependenciaOrigem = '', numeroContratoOrigem = '' } = params;
  // The parameters win over the stored account. The initial value counts for the first render
  // only, so parameters that change later don't replace the chosen client.
  const [client, setClient] = useState(params.clientParameters ?? (account && credentialsOf(account)));
  const [branch, setBranch] = useState(dependenciaOrigem);
  const [number, setNumber] = useState(numeroContratoOrigem);
  // An explicit false is kept because of "??". Without a value, opening from the password centre
  // gives false and "Alterar senha", any other start gives true and "Cadastrar senha".
  const easyPasswordRecovery = params.easyPasswordRecovery ?? !openedByPasswordCentral;
  const header = <PasswordHeader navigation={navigation} title={easyPasswordRecovery ? 'Cadastrar senha' : 'Alterar senha'} />;

  // Every hook has to stay above this early return, or their number would change once a client is
  // set.
  if (client) {
    return (
      <ScreenContainer header={header}>
        <RecoveryWays navigation={navigation} params={{ ...params, clientParameters: client, easyPasswordRecovery }} />
      </ScreenContainer>
    );
  }

  const findClient = () => chooseHolder({ agencia: branch, conta: number });
  return (
    <ScreenContainer
      key="account"
      header={header}
      footer={<Button label="CONTINUAR" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title size="large">Qual é a sua conta?</Title>
      <ScreenForm onSubmit={async () => setClient(await run(findClient))}>
        <TextField name="branch" label="Agência" type="agency" value={branch} onChangeText={setBranch} required />
        <TextField name="number" label="Conta" type="account" value={number} onChangeText={setNumber} required />
      </ScreenForm>
    </ScreenContainer>
  );
}
