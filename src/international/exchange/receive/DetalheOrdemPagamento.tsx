/*
 * Shows one payment order with its amount, origin and state, followed by the messages between the
 * banks. The order arrives complete in the route's parameters, so only the messages have to be
 * loaded, by the order's number. The amount and the state stand outside Loaded and therefore don't
 * depend on that request.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Loaded } from '@/journeys/pages/Loaded';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { inCurrency } from '../conversion';
import { ExchangePage } from '../ExchangePage';
import { detalhamentoOrdemDePagamentoSwiftTexto } from '../operations';
import { viewOfState } from '../remittances/states';
import { type PaymentOrder, writeOrigin } from './operations';

/** The messages between the banks about a payment order. */
export default function DetalheOrdemPagamento({ route }: ScreenProps<{ ordem: PaymentOrder }>) {
  // This is the order as the previous screen had it. Its state isn't loaded again here.
  const { ordem } = route.params;
  const { numeroOrdemPagamento } = ordem;
  // The operation reads a missing list as [], so an order without messages leads to the notice for
  // an empty list.
  const query = useAnswer(detalhamentoOrdemDePagamentoSwiftTexto, { numeroOrdemPagamento });
  // The lines have no id, so the key joins all four fields: messages with the same date and time
  // still get different keys if their title or text differs. A date such as "04.05.2026" is shown
  // as "04/05/2026".
  return (
    <ExchangePage heading="Ordem do exterior">
      <AmountHead amount={inCurrency(ordem.valorOrdemPagamento, ordem.siglaMoeda)} text={`De ${writeOrigin(ordem)}`} />
      <ProposalStateCard state={viewOfState(ordem.nomeEstadoOrdem)} />
      <Loaded query={query} empty={{ iconName: 'ui-information', title: 'Nenhuma mensagem entre os bancos' }}>
        {(lines) =>
          lines.map(({ dataOcorrencia, horaOcorrencia, textoTitulo, textoDetalhamento }) => (
            <Card key={[dataOcorrencia, horaOcorrencia, textoTitulo, textoDetalhamento].join(' ')}>
              <View style={{ flexDirection: 'row', gap: 8, marginBottom: 8 }}>
                <Caption style={{ flexGrow: 1 }}>{dataOcorrencia.replaceAll('.', '/')}</Caption>
                <Label style={{ flexGrow: 2, flexShrink: 1, textAlign: 'center' }}>{textoTitulo}</Label>
                <Caption style={{ flexGrow: 1, textAlign: 'right' }}>{horaOcorrencia}</Caption>
              </View>
              <Paragraph>{textoDetalhamento}</Paragraph>
            </Card>
          ))
        }
      </Loaded>
    </ExchangePage>
  );
}
