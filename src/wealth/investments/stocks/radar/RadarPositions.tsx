/*
 * Splits the shares held through Radar into two lists, those flagged for sale and the rest. The
 * flag on a position decides its list, and both lists share one description function, so a lot
 * reads the same in either. No order is placed from here: the lines below explain the sale
 * suggestion and lead to the investments app.
 */
import { isYes, Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { tell } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { AppLine } from '../shared/AppLine';
import { StockRows, writeLot } from '../shared/StockRows';
import type { Position } from './operations';

const explain = () =>
  tell({
    title: 'Como funciona a sugestão de venda',
    text: 'Quando uma ação chega ao preço esperado, ou o cenário muda, os analistas sugerem vender. Você decide, e vende pelo app de investimentos.',
    yes: 'OK',
  });

/** Shares that the customer has bought because of these suggestions. */
export function RadarPositions({ positions }: { positions: Position[] }) {
  // Stays above the early return, because React needs the same hooks on every render, with or
  // without positions.
  const reais = useReais();
  if (positions.length === 0)
    return <Message iconName="coins" title="Nenhuma ação por aqui" text="O que você comprar pelo Radar aparece aqui." />;
  // The total of a lot is in reais, so it becomes cents before it is formatted.
  const describe = (each: Position) => ({ description: writeLot(each, (amount) => reais(Money.cents(amount))) });
  return (
    <>
      <StockRows
        title="Sugestões de venda"
        stocks={positions.filter((each) => isYes(each.indicadorSugestaoVenda))}
        describe={describe}
      />
      <StockRows
        title="Suas ações"
        stocks={positions.filter((each) => !isYes(each.indicadorSugestaoVenda))}
        describe={describe}
      />
      <CardRows>
        <NavigationLine
          label="Como funciona a sugestão de venda"
          prefixIconProps={{ name: 'ui-information' }}
          onPress={explain}
        />
        <AppLine />
      </CardRows>
    </>
  );
}
