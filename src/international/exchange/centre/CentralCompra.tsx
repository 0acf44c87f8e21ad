/*
 * Lists payment orders from abroad and, below them, the latest transfers received. Tapping an
 * order either starts the receiving flow or opens its details, depending on its state. The two
 * lists have separate queries, so each loads and fails on its own. Availability is read twice: for
 * the note when the screen opens, and again before an order is received.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { ClosedNote, checkAvailability } from '../availability';
import { PURCHASE } from '../codes';
import { inCurrency } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import { checkOrder } from '../receive/advance';
import { receiveFlow } from '../receive/flow';
import { listarOrdensPagamento, type PaymentOrder } from '../receive/operations';
import { isReceivable, viewOfState } from '../remittances/states';
import { Recent } from './Recent';

/** Money from abroad: orders waiting for the customer, and past ones. */
export default function CentralCompra({ navigation }: ScreenProps) {
  const query = useAnswer(listarOrdensPagamento);

  // `checkOrder` runs only once `checkAvailability` has resolved, which throws while the exchange
  // is closed. The flow starts only if the result is truthy, so a refusal leaves the customer on
  // this screen.
  async function begin(ordem: PaymentOrder) {
    const canReceive = await run(async () => (await checkAvailability()) && checkOrder(ordem));
    if (canReceive) receiveFlow.begin({ ordem }, navigation);
  }

  // An order that isn't receivable still responds to a tap, with its details. In the description,
  // a date like 18.12.2026 becomes 18/12/2026, and an empty part is dropped together with its
  // separator.
  return (
    <ExchangePage heading="Receber remessas">
      <ClosedNote />
      <Loaded
        query={query}
        isPart
        empty={{
          iconName: 'banking-money-receive-2',
          title: 'Nenhum dinheiro a receber',
          text: 'Peça a quem envia que use o seu nome completo, a agência e a conta.',
        }}
      >
        {(list) => (
          <CardRows title="Ordens do exterior">
            {list.map((ordem) => (
              <ProposalRow
                key={ordem.numeroOrdemPagamento}
                title={ordem.nomeRemetente}
                description={[
                  ordem.dataOrdemPagamento.replaceAll('.', '/'),
                  inCurrency(ordem.valorOrdemPagamento, ordem.siglaMoeda),
                ]
                  .filter(Boolean)
                  .join(' · ')}
                state={viewOfState(ordem.nomeEstadoOrdem)}
                onPress={() =>
                  isReceivable(ordem.nomeEstadoOrdem)
                    ? void begin(ordem)
                    : navigation.navigate('DetalheOrdemPagamento', { ordem })
                }
              />
            ))}
          </CardRows>
        )}
      </Loaded>
      <Recent
        letter={PURCHASE}
        title="Últimas recebidas"
        empty={{ title: 'Você ainda não recebeu remessas', text: 'As que você receber aparecem aqui.' }}
        navigation={navigation}
      />
    </ExchangePage>
  );
}
