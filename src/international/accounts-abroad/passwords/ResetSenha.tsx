/*
 * Finishes what `EsqueciMinhaSenha` began, in two steps on one screen. The customer's data and the
 * first two digits of the code come from the shared store, which `validateCard` and `sendCode`
 * must have filled before. `checkCode` has to succeed before the form for the new password
 * appears, and `definirNovaSenha` then sends that password together with the same customer's data.
 */
import { useState } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { codeInput } from '@/journeys/sms-code/SmsCode';
import { AbroadScreen } from '../frame/AbroadScreen';
import { runAbroad, tellDone, tellWarning } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { checkCode, esqueciMinhaSenha } from './forgotten';
import type { TypedPasswords } from './newPassword';
import { definirNovaSenha } from './operations';
import { PasswordForm } from './PasswordForm';

/**
 * The screen shows the first two digits and asks for the rest. For the code 112233 it shows 11,
 * and the customer types 2233.
 */
const TYPED_DIGITS = 4;

/** The customer enters the code from the SMS, and then a new password. */
export default function ResetSenha({ navigation }: ScreenProps) {
  const rotulos = useRotulos();
  const { clienteInternacional, doisDigitos } = esqueciMinhaSenha();
  const [senhaDigitadaSMS, setSenhaDigitadaSMS] = useState('');
  // Set only after the bank has accepted the code. Nothing sets it back while the screen is open.
  const [isProven, setProven] = useState(false);

  async function confirmar() {
    const { informeQuatroUltimosDigitosSms } = rotulos;
    // With fewer digits the customer gets a warning and no request is sent.
    if (senhaDigitadaSMS.length !== TYPED_DIGITS) return tellWarning(informeQuatroUltimosDigitosSms);
    if (await runAbroad(() => checkCode(senhaDigitadaSMS).then(() => true))) setProven(true);
  }

  async function create({ senhaNova, senhaNovaConfirmacao }: TypedPasswords) {
    // Missing if no card has been validated in this session. Then there is nobody to set a
    // password for.
    if (!clienteInternacional) return;
    const isChanged = await runAbroad(() => definirNovaSenha({ clienteInternacional, senhaNova, senhaNovaConfirmacao }));
    // After a failure the form stays open with what was typed, so the customer can try again.
    if (!isChanged) return;
    KovBundleNavigation.closeBundle();
    tellDone(rotulos.senhaTrocada);
  }

  // The keys "password" and "code" make React build a new screen for each step rather than carry
  // state from one to the other.
  if (isProven) {
    return (
      <AbroadScreen key="password" title={rotulos.criarSenha}>
        <PasswordForm onSend={(typed) => void create(typed)} />
      </AbroadScreen>
    );
  }
  return (
    <AbroadScreen
      key="code"
      title={rotulos.esqueciMinhaSenha}
      footer={
        <>
          <Button debounceTime={500} label={rotulos.confirmar} onPress={() => void confirmar()} />
          <Button kind="transparent" label={rotulos.enviarOutroCodigo} onPress={navigation.goBack} />
        </>
      }
    >
      <Title size="large">{`${rotulos.codigoComecaCom} ${doisDigitos}`}</Title>
      <Paragraph>{`${rotulos.informeQuatroUltimosDigitosSms}.`}</Paragraph>
      <FieldInput
        label={rotulos.quatroDigitos}
        value={senhaDigitadaSMS}
        size="large"
        format={(text) => text.replace(/\D/g, '').slice(0, TYPED_DIGITS)}
        onChangeText={setSenhaDigitadaSMS}
        inputProps={codeInput}
      />
    </AbroadScreen>
  );
}
