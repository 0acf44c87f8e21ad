import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { useBack } from '@/journeys/flow/useBack';
import { requestCode } from '@/journeys/sms-code/requestCode';
import type { SmsCodeProps } from '@/journeys/sms-code/SmsCode';
import { SmsCodeScreen } from '@/journeys/sms-code/SmsCodeScreen';

export interface Phone {
  id: string;
  /** Masked, such as "(61) *****-0000". */
  label: string;
}

interface Props<P extends Phone> extends Pick<SmsCodeProps, 'length' | 'onDone'> {
  navigation: Navigation;
  /** The customer's phones that can receive the code. */
  phones: P[];
  send(phone: P): Promise<unknown>;
  check(code: string, phone: P): Promise<unknown>;
  /** Tells the customer why the code couldn't be sent. By default an alert does. */
  onSendError?(error: Error): void;
  /** An alternative for customers who have none of these phones with them. */
  otherWay?: { label: string; onPress(): void };
}

/** Confirms the customer's identity by SMS: choose a phone number, then enter the code that was sent to it. */
export function SmsCodeStep<P extends Phone>(props: Props<P>) {
  const { navigation, phones, send, check, onSendError, otherWay, ...code } = props;
  const [phone, choose] = useChosen(phones, ({ id }) => id);
  const [sentTo, setSentTo] = useState<P>();
  useBack(() => (sentTo ? setSentTo(undefined) : navigation.goBack()));

  async function sendCode(phone: P) {
    if (await requestCode(() => send(phone), onSendError)) setSentTo(phone);
  }

  if (sentTo) {
    return (
      <SmsCodeScreen
        {...code}
        phone={sentTo.label}
        check={(typed) => check(typed, sentTo)}
        resend={() => send(sentTo)}
        onResendError={onSendError}
      />
    );
  }
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={
        <>
          <ChoiceButton label="Enviar código" chosen={phone} onPress={sendCode} />
          {otherWay && <Button {...otherWay} kind="transparent" />}
        </>
      }
    >
      <Title size="large">Para qual telefone enviamos o código?</Title>
      <RadioButtonGroup accessibilityLabel="Telefones" options={phones} selectedId={phone?.id} onSelect={choose} />
    </ScreenContainer>
  );
}
