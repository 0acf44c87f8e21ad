import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { sign } from '@/journeys/order/sign';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { answerReversePush } from '../operations';
import { OtherDevice, type ReversePushParams } from './OtherDevice';

interface Answer {
  title: string;
  text: string;
  label: string;
  isCritical?: boolean;
  send(request: object): Promise<boolean | undefined>;
  result: Pick<Result, 'title' | 'text'>;
}

const authorize: Answer = {
  title: 'Autorizar este acesso?',
  text: 'O outro dispositivo poderá entrar na sua conta.',
  label: 'Autorizar',
  // Allowing another device needs the password, refusing it doesn't.
  send: (request) =>
    sign({
      title: 'Autorizar outro dispositivo',
      repeatable: true,
      send: (password) => answerReversePush({ ...request, indicadorReconhecido: 'S' }, password),
    }).then((done) => done !== undefined),
  result: { title: 'Acesso autorizado', text: 'Continue no outro dispositivo.' },
};

const refuse: Answer = {
  title: 'Bloquear este acesso?',
  text: 'O outro dispositivo não entra na sua conta.',
  label: 'Bloquear acesso',
  isCritical: true,
  send: (request) => run(() => answerReversePush({ ...request, indicadorReconhecido: 'N' }).then(() => true)),
  result: { title: 'Acesso bloqueado', text: 'Se alguém pediu sua senha, troque-a agora.' },
};

/** What the push message has said about the access. The other parameters were added when it opened the screen. */
const requestOf = ({ currentClient, codigoTipoNotificacao, initial, ...request }: Record<string, unknown>) => request;

/** Sends the customer's answer to the bank. The route's name decides which answer it is. */
export default function ReversePushAnswer({ navigation, route: { name, params = {} } }: ScreenProps<ReversePushParams>) {
  const isRefused = name.includes('Unauthorization');
  const { title, text, label, isCritical, send, result } = isRefused ? refuse : authorize;
  const [isSent, setSent] = useState(false);
  const leave = () => navigation.popToTop();
  function changePassword() {
    leave();
    navigation.navigate('PasswordCentralAccess');
  }
  if (isSent) {
    const next = isRefused ? { label: 'Trocar minha senha', onPress: changePassword } : undefined;
    return <ResultScreen {...result} next={next} onClose={leave} />;
  }
  const press = async () => (await send(requestOf({ ...params }))) && setSent(true);
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={<Button label={label} kind={isCritical ? 'critical' : 'primary'} onPress={press} />}
    >
      <Title size="large">{title}</Title>
      <Paragraph>{text}</Paragraph>
      <OtherDevice {...params} />
    </ScreenContainer>
  );
}
