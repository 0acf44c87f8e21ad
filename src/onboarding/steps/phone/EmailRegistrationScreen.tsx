import type { Values } from '@/design-system/form';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { EmailField, validateEmail } from './fields';
import { emailRegister } from './requests';

export default function EmailRegistrationScreen(props: TaskProps) {
  const task = useTask(props);

  function sendData({ email, emailConfirmation }: Values) {
    if (!validateEmail(email, emailConfirmation)) return;
    void task.complete(() => emailRegister(task, email), { content: email, marks: false, isTimed: true });
  }

  return (
    <FormStep task={task} title="Qual é o seu e-mail?" text="Por ele você recebe contratos e avisos." onSubmit={sendData}>
      <EmailField />
      <EmailField name="emailConfirmation" label="Repita o e-mail" />
    </FormStep>
  );
}
