import { TaskScreen } from '../core/TaskScreen';
import { type TaskProps, useTask } from '../core/useTask';

export default function AccountOpenedScreen(props: TaskProps) {
  return <TaskScreen task={useTask(props)} title="Sua conta está aberta" />;
}
