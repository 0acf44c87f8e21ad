/*
 * Asks for the company's key, starts the bank's session for it and opens the step that confirms a
 * phone. The footer's button submits the form, which calls `goOn`. The key starts with the one
 * from the parameters, if there is one, and can be edited.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { PasswordHeader } from '../PasswordHeader';
import { prepareRegistration, type RecoverParams } from './prepareRegistration';

/** Start of the registration of a new password, for users of a company. */
export default function PasswordRecover({ navigation, route: { params } }: ScreenProps<RecoverParams>) {
  const [key, setKey] = useState(params.enterpriseKey ?? '');

  async function goOn() {
    // The typed key comes after `params`, so it replaces the one passed in. It is sent in
    // capitals: "ab12cd34" becomes "AB12CD34".
    const registration = await run(() => prepareRegistration({ ...params, enterpriseKey: key.toUpperCase() }));
    // Without a registration the user stays here. `push` keeps this screen underneath, so the key
    // can be corrected later, which prepares a new session.
    if (registration) navigation.push('RegisterPasswordPJLastDigits', registration);
  }

  return (
    <ScreenContainer
      header={<PasswordHeader navigation={navigation} title="Criar nova senha" />}
      footer={<Button label="CONTINUAR" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Title size="large">Qual é a sua chave da empresa?</Title>
      <ScreenForm onSubmit={() => void goOn()}>
        <TextField
          name="chave"
          label="Chave da empresa"
          keyboard="capitals"
          value={key}
          maxLength={8}
          onChangeText={setKey}
          customValidation={(text) => (text.length < 8 ? 'A chave tem 8 letras e números' : '')}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}
