import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { alertError, run } from '../run';
import { useBack } from '../useBack';
import { SmsCode } from './SmsCode';

export interface Phone {
  id: string;
  /** As its owner knows it: "(61) *****-0000". */
  label: string;
}

interface Props<P extends Phone> {
  navigation: Navigation;
  /** The customer's phones that may get the code. */
  phones: P[];
  send(phone: P): Promise<unknown>;
  check(code: string, phone: P): Promise<unknown>;
  onDone(): void;
  /** True when it has dealt with the failure. Otherwise the customer is told of it. */
  onError?(error: Error): boolean;
  length?: number;
}

/** A whole screen that proves by SMS who is at the phone: the customer chooses a number and gives back the code sent to it. */
export function SmsCodeStep<P extends Phone>({ navigation, phones, send, check, ...code }: Props<P>) {
  const [id, choose] = useState(phones[0]?.id);
  const [sentTo, setSentTo] = useState<P>();
  useBack(navigation, () => (sentTo ? setSentTo(undefined) : navigation.goBack()));

  async function sendCode() {
    const phone = phones.find((each) => each.id === id);
    const tell = (failure: Error) => void (code.onError?.(failure) || alertError(failure));
    if (phone && (await run(() => send(phone).then(() => true), tell))) setSentTo(phone);
  }

  if (!sentTo) {
    return (
      <ScreenContainer
        key="phones"
        header={<NavbarHeader />}
        footer={<Button label="ENVIAR CÓDIGO" width="auto" disabled={!id} onPress={() => void sendCode()} />}
      >
        <Title size="large">Para qual telefone enviamos o código?</Title>
        <RadioButtonGroup accessibilityLabel="Telefones" options={phones} selectedId={id} onSelect={choose} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer key="code" header={<NavbarHeader />}>
      <Title size="large">Digite o código que você recebeu</Title>
      <Paragraph>{`Enviamos um SMS para ${sentTo.label}.`}</Paragraph>
      <SmsCode {...code} check={(typed) => check(typed, sentTo)} resend={() => send(sentTo)} />
    </ScreenContainer>
  );
}
