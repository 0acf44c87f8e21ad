/*
 * Lists a card's purchases in the given period, each with its day and its amount in the card's
 * currency. The period comes from the parent and is the query's argument, so another month loads
 * another list. A period without purchases shows its own message.
 */
import { useAnswer } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { LoadedAbroad } from '../../frame/AbroadScreen';
import { formatDay } from '../../frame/dates';
import { useRotulos } from '../../frame/store';
import { useAmounts } from '../../frame/useAmounts';
import { getTransactionHistory } from '../operations';

interface Props {
  /**
   * The first and last day of the period, together with the card's id, in the form that the
   * operation takes.
   */
  period: { referenceId: string; dataInicio: string; dataFim: string };
  currency: string;
}

export function Transactions({ period, currency }: Props) {
  const rotulos = useRotulos();
  const write = useAmounts();
  const history = useAnswer(getTransactionHistory, period);
  return (
    <LoadedAbroad query={history} isPart empty={{ title: rotulos.semTransacoes }}>
      {(transactions) => (
        <CardRows title={rotulos.transacoes}>
          {transactions.map(({ id, data, descricao, valor }) => (
            <SimpleLine key={id} label={descricao} description={formatDay(data)} value={write(valor, currency)} />
          ))}
        </CardRows>
      )}
    </LoadedAbroad>
  );
}
