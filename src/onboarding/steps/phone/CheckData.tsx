/*
 * Shows the name and number held for the applicant and registers that same number on confirmation.
 * Correcting it saves nothing and leads back to typing it.
 */
import { capitalizeWords } from '@/core/text';
import { formatPhone } from '@/core/text/phone-number';
import { Details, fact } from '@/journeys/pages/Details';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { registerPhone } from './operations';
import { typedPhone } from './requests';

/** Lets the customer check the number before it is used to confirm this phone. */
export default function CheckData(props: TaskProps) {
  const task = useTask(props);
  // The empty defaults keep a missing part from being joined into the number as the text
  // "undefined".
  const { name, ddd = '', phone: phoneNumber = '' } = task.client;
  return (
    <FormStep
      task={task}
      title="Está tudo certo?"
      text="Em seguida enviamos um código por SMS para este número."
      button="Confirmar"
      other={{
        label: 'Corrigir o número',
        // Resets the stack with the task's own parameters, so this screen isn't left behind with
        // the old number.
        onPress: () => OnboardingJobManager.resetStackToScreen(task.jobCode, task.navigation, task.params),
      }}
      onSubmit={() => task.save(registerPhone, typedPhone(task, { ddd, phoneNumber }))}
    >
      <Details details={[...fact('Nome', name && capitalizeWords(name)), ...fact('Celular', formatPhone(ddd + phoneNumber))]} />
    </FormStep>
  );
}
