import { withSlashes } from '@/core/date';
import { fetchAnswer, optional } from '@/core/query';
import { isYes, Money } from '@/core/text';
import type { CardPropsType } from '@/design-system/components/card/Card';
import { useReais } from '@/journeys/amounts/amounts';
import { DueCard } from '@/journeys/lists/DueCard';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import type { Loan } from '../../contracts/operations';
import { loadStanding } from '../details/details';

/** The loans with what is due, late ones first. */
export async function findStandings<T extends Loan>(loans: T[]) {
  const found = await Promise.all(
    loans.map(async (loan) => {
      const { numeroContratoOperacao, indicadorProposta } = loan;
      const standing = isYes(indicadorProposta)
        ? undefined
        : await optional(fetchAnswer(loadStanding, { numeroContratoOperacao }));
      return { loan, standing };
    }),
  );
  const isLate = ({ standing }: (typeof found)[number]) => standing !== undefined && standing.late > 0;
  return [...found.filter(isLate), ...found.filter((each) => !isLate(each))];
}

interface Props extends Pick<CardPropsType, 'onPress' | 'style'> {
  loan: Loan;
  standing?: Awaited<ReturnType<typeof loadStanding>>;
}

/** A loan with what is due. Until the bank has told that, with what was borrowed. */
export function LoanCard({ loan, standing, ...props }: Props) {
  const reais = useReais();
  const waiting = useWaiting()(loan.numeroContratoOperacao);
  const { debt, count = 0, paid = 0, late = 0, next } = standing ?? {};
  const day = withSlashes(next?.dataVencimentoParcela?.slice(0, 5)) || 'parcela'; // customers without an account aren't told the day
  // The money of a proposal may still depend on documents or on other signatures.
  const borrowed = `${isYes(loan.indicadorProposta) ? 'proposta' : 'financiados'} em ${loan.quantidadeParcelaContrato}x`;
  return (
    <DueCard
      {...props}
      title={loan.textoLinhaCredito}
      amount={reais(next ? debt : Money.cents(loan.valorTotalFinanciadoContrato))}
      text={next ? 'falta pagar' : borrowed}
      note={waiting && waitingText(waiting)}
      due={
        next && {
          percent: (100 * paid) / count,
          done: `${paid} de ${count} pagas`,
          label: late > 0 ? `Venceu em ${day}` : `Próxima ${day}`,
          value: reais(Money.cents(next.valorParcelaOriginal || next.valorParcelaAtualizado)),
        }
      }
      state={late > 0 ? { label: late > 1 ? `${late} em atraso` : 'Em atraso', tone: 'returned' } : undefined}
    />
  );
}
