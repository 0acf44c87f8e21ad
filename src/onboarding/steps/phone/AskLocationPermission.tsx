import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { mayLocate } from '@/journeys/location/mayLocate';
import { askToLeave } from '../../core/leave';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';

export default function AskLocationPermission(props: TaskProps) {
  const task = useTask(props);

  async function proceed() {
    if (await mayLocate().catch(() => false)) task.navigate('CheckData');
    else task.navigate('ErrorScreenCDCNC', { cancelProtocol: true });
  }

  const finish = () =>
    tellInSheet({
      id: 'AskLocationBottomSheet',
      icon: 'ui-location',
      title: 'Sem a localização o pedido não continua',
      text: 'Ela ajuda a impedir que outra pessoa faça um pedido em seu nome.',
      close: 'Permitir',
      onConfirm: () => void proceed(),
      other: { label: 'Sair do pedido', onPress: () => void askToLeave(task.navigation) },
    });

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
