/*
 * Lists terms as links and completes the task on "Confirmar", with neither a password nor an
 * account involved. The rows are the same as for the contract, so a link is checked for its
 * validity when it is opened.
 */
import { useAskedOnce } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Loaded } from '@/journeys/pages/Loaded';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { AgreementList } from './AgreementList';
import { listTermLinks } from './operations';

/** Terms that the customer accepts without signing. */
export default function TermLinksScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() =>
    listTermLinks({ numeroProtocoloSolicitacao: task.client.protocol, codigoTarefa: task.jobCode }),
  );
  // A task without a title, or with an empty one, gets the general heading. The button appears
  // only once there is at least one term.
  return (
    <TaskScreen
      task={task}
      title={task.params.jobTitle || 'Termos e condições'}
      footer={query.data?.[0] && <Button label="Confirmar" onPress={() => void task.complete()} />}
    >
      <Loaded query={query}>{(terms) => <AgreementList agreements={terms} navigation={task.navigation} />}</Loaded>
    </TaskScreen>
  );
}
