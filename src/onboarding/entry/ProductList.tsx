/*
 * Lists the bank's offers for the current request and records the one that the applicant picks. An
 * offer without a hindrance is sent to the bank, stored in the shared client and opened. One with
 * a hindrance shows the reason instead, with the login as a way out.
 */
import { useAskedOnce } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovClientManager } from '../core/client';
import { goToLoginCpf } from '../core/logins';
import { TaskScreen } from '../core/TaskScreen';
import { type TaskProps, useTask } from '../core/useTask';
import { openProduct } from './enter';
import { chooseProduct, listOffers, type Offer } from './operations';

/** The products that the bank offers to this applicant. */
export default function ProductList(props: TaskProps) {
  const task = useTask(props);
  const { navigation, client } = task;
  // Used for both listing and choosing, so that the choice goes to the same request that the
  // offers were made for.
  const request = { numeroProtocoloSolicitacaoConta: client.protocol };
  const query = useAskedOnce(() => listOffers(request));

  const choose = ({ codigoProdutoOferta: productCode, nomeProdutoOferta: productTitle }: Offer) =>
    run(async () => {
      const listaProduto = [{ codigoAcaoItem: 'I' as const, codigoItem: productCode, nomeItem: productTitle }];
      // The bank must accept the choice before the client changes. If it refuses, the client keeps
      // its former product and the list stays open. `openProduct` comes last because it reads the
      // product from the client.
      await chooseProduct({ ...request, codigoCliente: client.mci, listaProduto });
      KovClientManager.update({ productCode, productTitle });
      await openProduct(navigation);
    });

  async function explain({ nomeProdutoOferta: title }: Offer, text: string) {
    // Refusing just closes the question and leaves the list as it was.
    const logsIn = await ask({ title, text, yes: 'Entrar com meu CPF', no: 'Escolher outro' });
    if (logsIn) goToLoginCpf(navigation, client.cpf);
  }

  // Clears the title in a copy for TaskScreen only; the shared client keeps its own.
  return (
    <TaskScreen task={{ ...task, client: { ...client, productTitle: undefined } }} title="Escolha o que combina com você">
      <Loaded query={query}>
        {({ listaProdutoOferta: products = [], listaOcorrenciaProduto: occurrences = [] }) => (
          <>
            <CardRows
              empty={{
                iconName: 'ui-information',
                title: 'Nenhuma oferta no momento',
                text: 'Seu pedido fica guardado. Volte em outro dia.',
              }}
            >
              {products.map((offer) => {
                // Matched by product code. With offers 7 and 8 and an occurrence for 8, pressing 7
                // chooses it, while pressing 8 shows the occurrence's text. A missing occurrence
                // list counts as empty, so nothing is hindered.
                const hindrance = occurrences.find((each) => each.codigoProdutoOferta === offer.codigoProdutoOferta);
                return (
                  <NavigationLine
                    key={offer.codigoProdutoOferta}
                    label={offer.nomeProdutoOferta}
                    description={offer.textoProdutoOferta}
                    prefixIconProps={{ name: bankIcon(offer.iconeProdutoOferta, 'bank') }}
                    onPress={() => (hindrance ? explain(offer, hindrance.textoOcorrencia) : choose(offer))}
                  />
                );
              })}
            </CardRows>
          </>
        )}
      </Loaded>
    </TaskScreen>
  );
}
