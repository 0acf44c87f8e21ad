import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { fetchAnswer, optional, useAnswer } from '@/core/query';
import { isYes, Money } from '@/core/text';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useReais } from '@/journeys/amounts/amounts';
import { DueCard } from '@/journeys/lists/DueCard';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import { type CreditOperation, hasEnded } from '../../contracts/operations';
import { loadStanding } from '../details/details';
import { detailsOf } from './list';

interface Props {
  title: string;
  operations: CreditOperation[];
  navigation: Navigation;
}

/** The loans with what is due, late ones first. */
async function findStandings(operations: CreditOperation[]) {
  const loans = await Promise.all(
    operations.map(async (operation) => {
      const { numeroContratoOperacao, indicadorProposta } = operation;
      const isRunning = !isYes(indicadorProposta) && !hasEnded(operation);
      return { operation, standing: isRunning && (await optional(fetchAnswer(loadStanding, { numeroContratoOperacao }))) };
    }),
  );
  const isLate = ({ standing }: (typeof loans)[number]) => standing && standing.late > 0;
  return [...loans.filter(isLate), ...loans.filter((loan) => !isLate(loan))];
}

/** Loans with what is due. Until the bank has told that, with what was borrowed. Tapping one opens its details. */
export function LoanCards({ title, operations, navigation }: Props) {
  const reais = useReais();
  const findWaiting = useWaiting();
  const { data: loans = operations.map((operation) => ({ operation, standing: undefined })) } = useAnswer(
    findStandings,
    operations,
  );
  if (operations.length === 0) return null;
  return (
    <>
      <SectionHeading>{title}</SectionHeading>
      {loans.map(({ operation, standing }) => {
        const { debt, count = 0, paid = 0, late = 0, next } = standing || {};
        const waiting = findWaiting(operation.numeroContratoOperacao);
        const day = withSlashes(next?.dataVencimentoParcela?.slice(0, 5)) || 'parcela'; // customers without an account aren't told the day
        const text = next ? 'falta pagar' : `financiados em ${operation.quantidadeParcelaContrato}x`;
        return (
          <DueCard
            key={operation.numeroContratoOperacao}
            title={operation.textoLinhaCredito}
            amount={reais(next ? debt : Money.cents(operation.valorTotalFinanciadoContrato))}
            text={waiting ? `${text}\n${waitingText(waiting)}` : text}
            due={
              next && {
                paid,
                count,
                day: late > 0 ? `Venceu em ${day}` : `Próxima ${day}`,
                amount: reais(Money.cents(next.valorParcelaOriginal || next.valorParcelaAtualizado)),
              }
            }
            late={late > 1 ? `${late} em atraso` : late > 0 ? 'Em atraso' : undefined}
            onPress={() => navigation.navigate('LoanDetails', detailsOf(operation))}
          />
        );
      })}
    </>
  );
}
