/*
 * Requests a code for the blocked phone when the screen opens, and reactivates the phone with what
 * the customer types. `SmsCode` resends with the same function as the first request, and goes back
 * once the code is accepted.
 */
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { GAP } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { requestCode } from '@/journeys/sms-code/requestCode';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { AbroadScreen } from '../frame/AbroadScreen';
import { tellFailure } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { codeTexts } from './codeTexts';
import { enviarChaveTelefone, reativarTelefone, type Telefone } from './operations';

/**
 * Keeps a label such as "(305) ***-0142" on one line. It has one space, and `replace` with a text
 * changes the first.
 */
const NO_BREAK = '\u00a0';

/** Unblocks a phone, after the customer has shown with a code that they have it. */
export default function ReativarCelular({ navigation, route }: ScreenProps<{ phone: Telefone }>) {
  const { value, label = GAP } = route.params.phone;
  const key = { codigoTelefoneHabilitadoCliente: value };
  const rotulos = useRotulos();
  // The outer function runs once and the inner one is kept, so `send` is the same on every render.
  // A new function each time would run the effect again and request another code.
  const [send] = useState(() => () => enviarChaveTelefone(key));
  useEffect(() => void requestCode(send, tellFailure), [send]);

  return (
    <AbroadScreen title={rotulos.reativarCelular}>
      <Title size="large">{rotulos.digiteCodigo}</Title>
      <Paragraph>{`${rotulos.enviamosSms} ${label.replace(' ', NO_BREAK)}.`}</Paragraph>
      <SmsCode
        texts={codeTexts(rotulos)}
        check={(chaveSMSRecebidoInformado) => reativarTelefone({ ...key, chaveSMSRecebidoInformado })}
        resend={send}
        onDone={navigation.goBack}
      />
    </AbroadScreen>
  );
}
