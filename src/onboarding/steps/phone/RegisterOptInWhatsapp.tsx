import { type TaskProps, useTask } from '../../core/useTask';
import { PhoneTwice } from './PhoneTwice';
import { recordOptInWhatsapp } from './requests';

export default function RegisterOptInWhatsapp(props: TaskProps) {
  const task = useTask(props);
  return (
    <PhoneTwice
      task={task}
      title="Qual é o seu WhatsApp?"
      onPhone={(phone) => task.complete(() => recordOptInWhatsapp(task, phone), { content: phone })}
    />
  );
}
