/*
 * Takes a new phone number, has the bank send a code to it and checks that code. One component
 * shows both steps: isSent switches from the form to the code screen, and the number outlives the
 * switch. After the right code, finishRelease asks the bank whether the device is released.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { splitPhone } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useBack } from '@/journeys/flow/useBack';
import { requestCode } from '@/journeys/sms-code/requestCode';
import { SmsCodeScreen } from '@/journeys/sms-code/SmsCodeScreen';
import { checkReleaseCode, registerPhone } from '../operations';
import { finishRelease } from './ending';
import { NOT_YET } from './PhoneRelease';
import { type ReleaseParams, tellSmsFailure } from './phone-release';

/** Registers a new phone number, which is confirmed with a code by SMS. */
export default function PhoneRegistration({ navigation, route: { params = {} } }: ScreenProps<ReleaseParams>) {
  // Kept outside the form, because the code screen shows the number, a resend registers it again,
  // and a customer who goes back finds it filled in.
  const [phone, setPhone] = useState('');
  const [isSent, setSent] = useState(false);
  // Going back from the code leads to the form, where the number can be corrected. Only from there
  // does it leave the screen.
  useBack(() => (isSent ? setSent(false) : navigation.goBack()));

  function register(number: string) {
    // The number is typed without a country code, so splitPhoneId doesn't fit here: it skips two
    // digits and would turn "61999990000" into area code 99 and number 9990000.
    const { ddd, phoneNumber } = splitPhone(number);
    return registerPhone({ ddd, telefone: phoneNumber, protocolo: params.protocolo });
  }

  // Shared by the first request and the resend, so reaching the limit of codes leads to HighRisk
  // from both.
  const tellFailure = (error: Error) => tellSmsFailure(error, navigation, params);

  if (isSent) {
    return (
      <SmsCodeScreen
        phone={phone}
        check={(codigoLiberacao) => checkReleaseCode({ codigoLiberacao })}
        resend={() => register(phone)}
        onResendError={tellFailure}
        onDone={() => void finishRelease(navigation, NOT_YET)}
      />
    );
  }
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={<Button label="Enviar código" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title size="large">Qual é o seu celular?</Title>
      <ScreenForm onSubmit={async () => setSent(await requestCode(() => register(phone), tellFailure))}>
        <TextField name="telefone" label="Celular com DDD" type="mobile" required value={phone} onChangeText={setPhone} />
      </ScreenForm>
    </ScreenContainer>
  );
}
