/*
 * Holds two steps in one route: first the last digits of a phone, then the code sent to it. The
 * state `finalTelefone` selects the step. Sending and checking use the session that
 * `prepareRegistration` started, and after the right code it is handed to `NewPassword` as a ready
 * account challenge, so that screen doesn't start another.
 */
import { useState } from 'react';
import { CHANGE_TRANSACTIONAL_PASSWORD } from '@/base/login';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { requestCode } from '@/journeys/sms-code/requestCode';
import { SmsCodeScreen } from '@/journeys/sms-code/SmsCodeScreen';
import { PasswordType } from '../kinds';
import { LastDigitsField } from '../LastDigitsField';
import { checkCode, sendCode } from '../operations';
import { PasswordHeader } from '../PasswordHeader';
import type { RegistrationParams } from './prepareRegistration';

/** The user enters the last digits of a registered phone, which then receives a code. */
export default function RegisterPasswordPJLastDigits({ navigation, route: { params } }: ScreenProps<RegistrationParams>) {
  const { type, idSession: idSessaoAvaliacao, enterpriseKey, nickname = '' } = params;
  // Empty means that no code has been sent yet, which shows the first step.
  const [finalTelefone, setPhone] = useState('');
  // Takes the digits as an argument because the first sending happens before they are in the
  // state; a resend passes the stored ones.
  const send = (final: string) => sendCode({ idSessaoAvaliacao, finalTelefone: final });

  // `replace` removes this route, so going back from the new password doesn't return to a used
  // code. The name falls back to the key if the nickname is empty. With an account, branch 1234
  // and digit 5 are joined to "12345"; without one, the spread adds nothing.
  const createPassword = () =>
    navigation.replace('NewPassword', {
      ...params,
      clientParameters: { mode: 'PJ', enterpriseKey, ...accountIn(params) },
      accountChallengeInfo: { idSessaoAvaliacao, nomeCliente: nickname || enterpriseKey },
      passwordType: type === CHANGE_TRANSACTIONAL_PASSWORD ? PasswordType.SixDigits : PasswordType.EightDigits,
    });

  if (finalTelefone) {
    return (
      <SmsCodeScreen
        phone={`o celular com final ${finalTelefone}`}
        check={(codigo) => checkCode({ idSessaoAvaliacao, codigo })}
        resend={() => send(finalTelefone)}
        onDone={createPassword}
      />
    );
  }
  // The digits are stored after `requestCode` reports success. If sending fails, the user stays at
  // this step and can enter other digits.
  return (
    <ScreenContainer
      key="phone"
      header={<PasswordHeader navigation={navigation} title="Confirme seu celular" />}
      footer={<Button label="Enviar código" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title size="large">Quais são os quatro últimos números do seu celular?</Title>
      <ScreenForm onSubmit={async ({ final }) => (await requestCode(() => send(final))) && setPhone(final)}>
        <LastDigitsField name="final" />
      </ScreenForm>
    </ScreenContainer>
  );
}

/** Without the account, the password belongs to the company's key. */
const accountIn = ({ agencia, digitoAgencia, conta, digitoConta }: RegistrationParams) =>
  agencia && { agencia: `${agencia}${digitoAgencia}`, conta: `${conta}${digitoConta}` };
