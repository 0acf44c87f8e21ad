import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { alertError } from '@/journeys/task/run';
import { ParameterConstants } from '../../core/codes';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants as EVENTS } from '../../core/events';
import { includeFeature } from '../../core/operations';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';

const OPTIONS = [
  { id: 'yes', label: 'Sim, quero trazer meus dados' },
  { id: 'no', label: 'Agora não' },
];

export default function OpenFinanceStep(props: TaskProps) {
  const task = useTask(props);
  const [choice, setChoice] = useState<string>();
  const openBankingSelected = choice === 'yes';

  /** The account can be opened even if this fails. */
  async function save() {
    if (!openBankingSelected) return;
    await task.once('consent', () => includeFeature(ParameterConstants.FEATURE_CODE_TO_OPEN_FINANCE)).catch(alertError);
  }

  function afterwards() {
    if (openBankingSelected) checkAndSendFireBaseEvent(EVENTS.BTN_YES_OPEN_BANKING);
    checkAndSendFireBaseEvent(EVENTS.BTN_OPEN_BANKING);
  }

  return (
    <TaskScreen
      task={task}
      title="Quer trazer seu histórico de outros bancos?"
      text="Com o Open Finance conhecemos você melhor e podemos oferecer limites mais adequados. Nada é compartilhado antes de você autorizar no outro banco."
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => task.complete(save, { content: choice, afterwards })}>
        <RadioButtonGroup name="openFinance" required options={OPTIONS} selectedId={choice} onSelect={setChoice} />
      </ScreenForm>
    </TaskScreen>
  );
}
