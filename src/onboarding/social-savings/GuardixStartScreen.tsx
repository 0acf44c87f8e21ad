/*
 * Starts the social savings journey by identifying the applicant with CPF, name and phone. The
 * bank's answer brings the token that the later steps send along, and the code screen follows.
 */
import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import { run } from '@/journeys/task/run';
import { CpfField } from '../entry/fields';
import { access } from '../guided/access';
import { chosenPasswords } from '../guided/chosenPasswords';
import { GuidedPage } from '../guided/GuidedPage';
import { identifySaver } from './operations';

function forget() {
  chosenPasswords.forget();
  access.forget();
}

/** The first step, which stays below all others. When it closes, the journey has been completed or abandoned. */
export default function GuardixStartScreen({ navigation }: ScreenProps) {
  // The effect returns forget as its cleanup. With no dependencies, it runs when this screen
  // unmounts, not when later screens open on top of it.
  useEffect(() => forget, []);

  async function identify({ cpf, name, phone }: Values) {
    // The applicant can come back and submit again, perhaps with other data. Clearing first keeps
    // the earlier token and passwords out of the new attempt.
    forget();
    const numbers = { numeroCpf: onlyDigits(cpf), numeroCelular: onlyDigits(phone) };
    const answer = await run(() => identifySaver({ ...numbers, nomeCliente: name.trim() }));
    // Without an answer, the form stays open and no token is kept.
    if (!answer) return;
    access.keep(answer.token);
    // The code screen gets the phone as it was typed, while the bank got only its digits.
    navigation.navigate('GuardixCodeScreen', { phone });
  }

  return (
    <GuidedPage
      navigation={navigation}
      headerTitle="Poupança social Guardix"
      title="Vamos abrir sua poupança social."
      description="Com ela você recebe benefícios e guarda seu dinheiro."
      label="Avançar"
      onSubmit={identify}
    >
      <CpfField name="cpf" label="CPF" />
      <PersonNameField name="name" label="Nome completo" />
      <TextField name="phone" label="Celular (com DDD)" type="mobile" required />
    </GuidedPage>
  );
}
