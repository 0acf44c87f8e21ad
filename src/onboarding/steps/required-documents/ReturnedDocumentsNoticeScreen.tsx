/*
 * Shows one warning line for each returned document, with its reason, as found by
 * `useReturnedDocuments`. The list is for reading only: nothing is chosen here, and the button
 * completes the task without passing on any data. Because the button sits in the footer, outside
 * `Loaded`, it doesn't depend on the outcome of the query.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { TaskScreen } from '../../core/TaskScreen';
import { getFirstWord } from '../../core/texts';
import { type TaskProps, useTask } from '../../core/useTask';
import { useReturnedDocuments } from './returned';

/** Tells a person why documents were returned. The next tasks ask for them again. */
export default function ReturnedDocumentsNoticeScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useReturnedDocuments(task);
  // When the name gives no first word, the title starts directly with "Precisamos", so it never
  // opens with a stray comma.
  const firstName = getFirstWord(task.client.name);
  return (
    <TaskScreen
      task={task}
      title={firstName ? `${firstName}, precisamos de uma nova foto` : 'Precisamos de uma nova foto'}
      text="Não conseguimos usar o que você enviou. O restante do seu pedido continua guardado."
      footer={<Button label="Enviar de novo" onPress={() => void task.complete()} />}
    >
      <Loaded query={query} what="os documentos">
        {(documents) => (
          <CardRows>
            {documents.map(({ id, label, description }) => (
              <SimpleLine key={id} label={label} description={description} prefixIconProps={{ name: 'ui-warning' }} />
            ))}
          </CardRows>
        )}
      </Loaded>
    </TaskScreen>
  );
}
