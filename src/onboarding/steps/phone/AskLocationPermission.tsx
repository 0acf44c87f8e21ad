/*
 * Explains why the location is needed and continues only if it may be used. Both the main button
 * and a "Permitir" in the second question lead to the same check, which opens either the next
 * screen or the error screen.
 */
import { ask } from '@/journeys/asking/ask';
import { mayLocate } from '@/journeys/location/mayLocate';
import { askToLeave } from '../../core/leave';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';

export default function AskLocationPermission(props: TaskProps) {
  const task = useTask(props);

  async function proceed() {
    // A check that fails counts as a refusal, so the request never continues on an unclear answer.
    if (await mayLocate().catch(() => false)) task.navigate('CheckData');
    else task.navigate('ErrorScreenCDCNC', { cancelProtocol: true });
  }

  async function finish() {
    const allows = await ask({
      icon: 'ui-location',
      title: 'Sem a localização o pedido não continua',
      text: 'Ela ajuda a impedir que outra pessoa faça um pedido em seu nome.',
      yes: 'Permitir',
      no: 'Sair do pedido',
    });
    // Only an explicit "no" leads to leaving. Any other result that isn't a yes keeps the customer
    // on this screen.
    if (allows) await proceed();
    else if (allows === false) await askToLeave(task.navigation);
  }

  return (
    <FormStep
      task={task}
      title="Podemos usar a sua localização?"
      text="Para a sua segurança, conferimos de onde o pedido está sendo feito."
      other={{ label: 'Agora não', onPress: finish }}
      onSubmit={proceed}
    />
  );
}
