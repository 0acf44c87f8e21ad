/*
 * Offers two ways on from the list of optional documents. "Enviar agora" completes the task
 * without further data, while skipping first asks for confirmation and then completes it with the
 * inclusion of the skip feature. The product of the client decides which documents are requested.
 * Both buttons sit in the footer, so they don't wait for the list.
 */
import { useAskedOnce } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { ParameterConstants } from '../../core/codes';
import { includeFeature } from '../../core/operations';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { listSkippableDocuments } from './operations';

/** Lists documents that are optional. If the customer wants to send them, their tasks come next. */
export default function SkipDocumentScreen(props: TaskProps) {
  const task = useTask(props);
  // The comparison is strict, so the product code is converted first: as text it would never equal
  // the numeric constant. A code that isn't numeric becomes NaN and gives false.
  const indicadorSimplara = Number(task.client.productCode) === ParameterConstants.SIMPLARA_ACCOUNTL_PRODUCT_CODE;
  const query = useAskedOnce(() => listSkippableDocuments({ indicadorSimplara }));

  async function confirmSkipDocument() {
    const skips = await ask({
      title: 'Continuar sem enviar?',
      text: 'Seu pedido segue normalmente, mas os limites podem ficar menores.',
      yes: 'Continuar sem enviar',
      no: 'Voltar',
    });
    // Declining ends here: no feature is included and the task stays open, so sending is still
    // possible.
    if (!skips) return;
    // The request is passed to `complete` as a function instead of being started here, which
    // leaves it to `complete` to run it as part of finishing the task. The key 'skip' identifies
    // it for `task.once`, just as the pictures have a key of their own.
    const skip = () => task.once('skip', () => includeFeature(ParameterConstants.FEATURE_CODE_TO_SKIP_DOCUMENT));
    await task.complete(skip, { content: 'skip' });
  }

  return (
    <TaskScreen
      task={task}
      title="Quer enviar comprovantes?"
      text="Eles não são obrigatórios, mas ajudam na análise dos seus limites."
      footer={
        <>
          <Button label="Enviar agora" onPress={() => void task.complete()} />
          <Button label="Pular esta etapa" kind="transparent" onPress={() => void confirmSkipDocument()} />
        </>
      }
    >
      <Loaded query={query} what="os documentos">
        {(documents) => (
          <CardRows>
            {documents.map(({ nomeDocumento, textoDocumento }) => (
              <SimpleLine
                key={nomeDocumento}
                label={nomeDocumento}
                description={textoDocumento}
                prefixIconProps={{ name: 'file-document' }}
              />
            ))}
          </CardRows>
        )}
      </Loaded>
    </TaskScreen>
  );
}
