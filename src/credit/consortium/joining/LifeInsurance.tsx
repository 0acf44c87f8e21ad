/*
 * Asks the two health questions that come with life insurance and adds the answers, as booleans,
 * to the parameters received from the plan choice. The answers live only in this screen's state
 * until the customer goes on to PlanSimulation.
 */
import { useState } from 'react';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { ConsortiumTexts as Texts } from '../constants';
import { buildNavigatorParams, type ConsortiumProps } from '../navigation';
import { JoiningPage } from './JoiningPage';
import type { ChosenPlan } from './PlanSimulation';

const answers = [
  { id: 'yes', label: 'Sim' },
  { id: 'no', label: 'Não' },
];

/** The insurer's questions. */
export default function LifeInsurance({
  navigation,
  route,
}: ConsortiumProps<Omit<ChosenPlan, 'indicadorDoenca' | 'indicadorTratamento'>>) {
  // A missing key means not answered yet, which differs from 'no' and keeps the button disabled
  // until both questions have an answer.
  const [given, setGiven] = useState<{ illness?: string; treatment?: string }>({});
  // Only the first reported id counts, and an empty selection is ignored, so an answer can be
  // changed but not withdrawn.
  const question = (name: keyof typeof given, label: string) => (
    <SelectButtons
      label={label}
      options={answers}
      checkedIds={new Set(given[name] ? [given[name]] : [])}
      onSelect={([answer]) => answer && setGiven((former) => ({ ...former, [name]: answer }))}
    />
  );
  // Turning anything but 'yes' into false is right only because the button waits for both answers.
  const goOn = () =>
    navigation.navigate(
      'PlanSimulation',
      buildNavigatorParams({
        ...route.params.customParam,
        indicadorDoenca: given.illness === 'yes',
        indicadorTratamento: given.treatment === 'yes',
      }),
    );
  return (
    <JoiningPage
      step={3}
      title="Conte sobre sua saúde"
      text="A seguradora usa suas respostas para aceitar o seguro."
      footer={<Button label={Texts.ADVANCE_TEXT} disabled={!given.illness || !given.treatment} onPress={goOn} />}
    >
      {question('illness', 'Você tem alguma doença diagnosticada?')}
      {question('treatment', 'Está em tratamento de saúde?')}
    </JoiningPage>
  );
}
