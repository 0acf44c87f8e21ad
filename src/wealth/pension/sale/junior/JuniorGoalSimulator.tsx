/*
 * Asks for a goal, its cost, the years left and the way of paying, and has the server work out
 * what to save. The customer's own data comes from the junior opening and is added to the request.
 * The answer travels to the summary in the route's parameters, together with the goal, so nothing
 * is written to a sale's draft here.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { NumberField } from '@/design-system/components/field/NumberField';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { PensionPage } from '../../shared/PensionPage';
import { useJuniorOpening } from './entry';
import { simulateYouthAccountRequisition } from './operations';
import { MONTHLY, PAYMENT_TYPES } from './product';

export default function JuniorGoalSimulator({ navigation }: ScreenProps) {
  const opening = useJuniorOpening();
  // Undefined while the opening loads, and also if the customer has to go to a branch. The page
  // then has no button to simulate.
  const user = opening.data?.personalData;
  const [option, setOption] = useState(MONTHLY);
  // The amount and the type of payment are kept here, as their fields are controlled. The
  // objective and the years come from the form's values on submission.
  const [cents, setCents] = useState<Cents>(0);

  async function simulate({ objective, yearConquests }: Values) {
    if (!user) return;
    // The request takes the cost in reais, so 1500000 cents are sent as 15000. The years arrive
    // from the form as text and are converted.
    const goal = { option, objective: objective.trim(), value: Money.reais(cents), yearConquests: Number(yearConquests) };
    const { dataNascimento: dateBirthday, cpf, nome: name, apelido: surname } = user;
    const simulation = await run(() => simulateYouthAccountRequisition({ ...goal, dateBirthday, cpf, name, surname }), {
      title: 'Não foi possível simular',
    });
    // Without a result the customer stays on the form, with the entries kept.
    if (simulation) navigation.navigate('ResumeSimulator', { ...goal, simulation });
  }

  return (
    <PensionPage title="Simular um objetivo" next={user && { label: 'Simular' }}>
      <Loaded query={opening}>
        {() => (
          <ScreenForm onSubmit={simulate}>
            <TextField name="objective" label="Objetivo" maxLength={40} required />
            <CentsField name="value" label="Quanto custa" missing="Informe o valor." cents={cents} onChange={setCents} />
            <NumberField name="yearConquests" label="Daqui a quantos anos" maxLength={2} minValue={1} required />
            <RadioButtonGroup
              label="Como quer guardar"
              options={PAYMENT_TYPES}
              selectedId={String(option)}
              onSelect={(id) => setOption(Number(id))}
            />
          </ScreenForm>
        )}
      </Loaded>
    </PensionPage>
  );
}
