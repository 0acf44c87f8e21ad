/*
 * Shows the branch and number of the account that is being opened, as one task of the request.
 * Loaded waits for the numbers and hands them to Details once they arrive. The button completes
 * the task and doesn't depend on that answer.
 */
import { Button } from '@/design-system/components/press/Button';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TaskScreen } from '../core/TaskScreen';
import { type TaskProps, useTask } from '../core/useTask';
import { accountDetails, useOpenedAccount } from './account';

/** Tells existing customers that the new account will have its own numbers. */
export default function AccountDataScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useOpenedAccount(task);
  return (
    <TaskScreen
      task={task}
      title="Esta será a sua nova conta"
      text="A conta que você já tem continua como está."
      footer={<Button label="Continuar" onPress={() => task.complete()} />}
    >
      <Loaded query={query} what="os dados da conta">
        {(account) => <Details details={accountDetails(account)} />}
      </Loaded>
    </TaskScreen>
  );
}
