/*
 * Asks for what is missing to start a request, starts it, and moves on to the product. The form
 * appears once the registration lookup has been answered, and asks for a name only if the bank has
 * no registration. Until then, Loaded shows the progress or the error. The CPF and the product
 * come from the client that CpfEntry began.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { isYes } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import { run } from '@/journeys/task/run';
import { useOwnClient } from '../core/client';
import { Heading } from '../core/Heading';
import { TaskScreen } from '../core/TaskScreen';
import { createClient, openProduct } from './enter';
import { findRegistration, NO_ANSWER } from './operations';

/** Creates a request for a CPF that doesn't have one yet. */
export default function CreateClient({ navigation }: ScreenProps) {
  const current = useOwnClient();
  // The answer to the new request may name a product that the applicant hasn't chosen.
  const [client] = useState(current);
  // Taken from the first render's client, so `productCode` stays the applicant's own choice even
  // after `createClient` has updated the shared client.
  const { cpf, productCode } = client;
  const query = useAskedOnce(() => findRegistration({ numeroCpfPessoa: cpf }));
  // The bank may refuse to look up somebody whom it doesn't know yet.
  const mayGoOn = hasAnswered(query);
  const [name, setName] = useState('');
  const [student, setStudent] = useState(false);

  async function create() {
    // Inner spaces are joined and outer ones cut, so "  Joana   Reis " is sent as "Joana Reis". An
    // empty name becomes undefined, as it does for registered applicants, who never see the field.
    await createClient({ name: name.trim().replace(/\s+/g, ' ') || undefined, student, productCode });
    // Runs after `createClient`, since `openProduct` reads the product and its title from the
    // updated client. Without a product, the applicant picks one from the list.
    if (productCode) await openProduct(navigation);
    else navigation.navigate('ProductList');
  }

  return (
    <TaskScreen
      task={{ navigation, client, params: {} }}
      asksToLeave={false}
      footer={mayGoOn && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      {mayGoOn ? (
        <ScreenForm onSubmit={() => run(create)}>
          {isYes(query.data?.indicadorCadastro) ? (
            <Heading title="Já nos conhecemos" text="Vamos aproveitar o seu cadastro. Só mais uma pergunta:" />
          ) : (
            <>
              <Heading title="Como você se chama?" />
              <PersonNameField name="name" label="Nome completo" value={name} onChangeText={setName} />
            </>
          )}
          <CardRows>
            <Switch name="student" label="Sou estudante" value={student} onValueChange={setStudent} />
          </CardRows>
        </ScreenForm>
      ) : (
        <Loaded query={query} alert={{ title: 'Opa...', text: NO_ANSWER, leave: navigation.goBack }}>
          {() => null}
        </Loaded>
      )}
    </TaskScreen>
  );
}
