/*
 * Adds a contact in two steps on one screen: a form, then the code sent to the new phone or
 * e-mail. The codeSent state decides which step is shown. The typed text stays in state
 * throughout, so the code step can name the contact and going back finds the form filled in. The
 * contact is added with a signature, and the right code finishes the journey.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { TextField } from '@/design-system/components/field/TextField';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useBack } from '@/journeys/flow/useBack';
import { sign } from '@/journeys/order/sign';
import { SmsCode } from '@/journeys/sms-code/SmsCode';
import { kinds } from './kinds';
import { addContact, type ContactKind, confirmContact, resendContactCode } from './operations';

/** Adds a phone or e-mail address, which the customer confirms with a code. */
export default function NewContactScreen({ navigation, route: { params } }: ScreenProps<{ tipo: ContactKind }>) {
  const { tipo } = params;
  // read turns the typed text into the form that is sent, and write formats that form for display.
  const { add, field, message, read, write } = kinds[tipo];
  const [typed, setTyped] = useState('');
  // Undefined shows the form. "surely" means that the bank has confirmed the request, "perhaps"
  // that its answer is unknown and a code may still arrive.
  const [codeSent, setCodeSent] = useState<'surely' | 'perhaps'>();
  // From the code step, back leads to the form, so that a mistyped contact can be corrected. Only
  // from the form does it leave the screen.
  useBack(() => (codeSent ? setCodeSent(undefined) : navigation.goBack()));

  async function send() {
    const textoContato = read(typed);
    const done = await sign({
      title: `Adicionar ${write(textoContato)}`,
      // With an unknown outcome the customer still gets to the code step. A code that arrives
      // could otherwise not be entered.
      tellUnknown: () => setCodeSent('perhaps'),
      send: (password) => addContact({ tipo, textoContato }, password),
    });
    // When sign ends without success, codeSent keeps its value: the form stays, or "perhaps" if
    // the outcome was unknown.
    if (done) setCodeSent('surely');
  }

  function finish() {
    navigation.goBack();
    showToast({ message: 'Contato adicionado' });
  }

  if (codeSent) {
    // Formats the contact from the typed text again, so it reads the same as in the signature's
    // title.
    const code = `${message} para ${write(read(typed))}`;
    const [title, text] =
      codeSent === 'surely'
        ? ['Digite o código que você recebeu', `Enviamos ${code}.`]
        : ['Digite o código se ele chegar', `Ainda não sabemos se enviamos ${code}. Se ele não chegar, peça outro.`];
    // A successful resend settles the doubt, so "perhaps" becomes "surely" and the text changes
    // with it. If resending fails, the text stays as it was. The check sends the type and the
    // code, but not the contact itself.
    return (
      <ScreenContainer header={<NavbarHeader />}>
        <Title size="large">{title}</Title>
        <Paragraph>{text}</Paragraph>
        <SmsCode
          check={(codigo) => confirmContact({ tipo, codigo })}
          resend={() => resendContactCode({ tipo }).then(() => setCodeSent('surely'))}
          onDone={finish}
        />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer header={add} footer={<Button label="Continuar" debounceTime={500} onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={() => void send()}>
        <TextField {...field} name="contact" required value={typed} onChangeText={setTyped} />
      </ScreenForm>
    </ScreenContainer>
  );
}
