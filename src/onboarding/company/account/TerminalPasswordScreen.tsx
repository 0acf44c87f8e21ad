/*
 * Creates the six-digit terminal password or, with `changePassword`, replaces it. That parameter
 * also decides the way out: a replacement returns to the contract, from which the customer came,
 * while a new password completes the task.
 */
import { type TaskProps, useTask } from '../../core/useTask';
import { backToContract, NewPasswordTask } from '../../steps/passwords/NewPasswordTask';
import { SERVICE } from '../../steps/passwords/operations';
import { handleAccount } from './account';
import { type TerminalParams, terminalTexts } from './terminal-texts';

export default function TerminalPasswordScreen(props: TaskProps<TerminalParams>) {
  const task = useTask(props);
  const { changePassword } = task.params;
  return (
    <NewPasswordTask
      task={task}
      {...terminalTexts(task.params)}
      digits={6}
      service={changePassword ? SERVICE.RECREATE : SERVICE.CREATE}
      loadAccount={handleAccount}
      goOn={() => (changePassword ? backToContract(task) : task.complete())}
    />
  );
}
