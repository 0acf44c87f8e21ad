/*
 * Loads the terminals for sale and hands them to ProductChoice in the shape it shares with the
 * rental offers. Until there is data, Loaded stands in within the same step, so the progress stays
 * at page 4.
 */
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { listTerminals } from './operations';
import { ProductChoice } from './ProductChoice';
import { TerminalStep } from './TerminalStep';

export default function SelectOptionForPurchase(props: FlowProps) {
  // A missing list becomes an empty one. That still counts as data, so the customer gets the
  // message that there are no offers.
  const query = useAnswer(listTerminals, undefined, { select: ({ listaMaquina = [] }) => listaMaquina });
  if (!query.data) {
    return (
      <TerminalStep toPage={4}>
        <Loaded query={query}>{() => null}</Loaded>
      </TerminalStep>
    );
  }
  const products = query.data.map(({ codigoMaquina, nomeMaquina, valorMaquina }) => ({
    code: codigoMaquina,
    name: nomeMaquina,
    price: Money.cents(valorMaquina),
  }));
  return <ProductChoice {...props} title="Qual você quer comprar?" products={products} />;
}
