import { type TaskProps, useTask } from '../../core/useTask';
import { backToContract, NewPasswordTask } from './NewPasswordTask';
import { SERVICE } from './operations';

/** For customers who have forgotten their password and need it to sign. */
export default function PasswordCreationScreen(props: TaskProps) {
  const task = useTask(props);
  const title = 'Crie uma nova senha de 6 dígitos';
  return <NewPasswordTask task={task} title={title} digits={6} service={SERVICE.RECREATE} goOn={() => backToContract(task)} />;
}
