/*
 * Lists the free services of the applicant's product and lets them continue. The product code goes
 * out with the query, and each service in the answer becomes a row with its name and allowance; an
 * answer without a list gives no rows. The button is held back only while the query is loading.
 */
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TaskScreen } from '../core/TaskScreen';
import { type TaskProps, useTask } from '../core/useTask';
import { getInformation } from './operations';

export default function FreeServices(props: TaskProps) {
  const task = useTask(props);
  const { productCode } = task.client;
  const query = useAnswer(getInformation, { codigoProdutoOferta: productCode });
  return (
    <TaskScreen
      task={task}
      title="Serviços gratuitos para movimentar sua conta."
      footer={!query.isLoading && <Button label="Continuar" onPress={() => task.complete(undefined, { isTimed: true })} />}
    >
      <Loaded query={query}>
        {({ listaServico = [] }) => (
          <Details details={listaServico.map((each) => ({ label: each.nomeServico, value: each.textoFranquia }))} />
        )}
      </Loaded>
    </TaskScreen>
  );
}
