import { useEffect, useState } from 'react';
import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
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

/** Loans with what is due, late ones first. Tapping one opens its details. */
export function LoanCards({ title, operations, navigation }: Props) {
  const [late, setLate] = useState<Record<string, boolean>>({});
  const place = ({ numeroContratoOperacao }: CreditOperation) => (late[numeroContratoOperacao] ? 0 : 1);
  if (operations.length === 0) return null;
  return (
    <>
      <SectionHeading>{title}</SectionHeading>
      {[...operations]
        .sort((one, other) => place(one) - place(other))
        .map((operation) => (
          <LoanCard
            key={operation.numeroContratoOperacao}
            operation={operation}
            onPress={() => navigation.navigate('LoanDetails', detailsOf(operation))}
            onLate={(isLate) => setLate((known) => ({ ...known, [operation.numeroContratoOperacao]: isLate }))}
          />
        ))}
    </>
  );
}

interface CardProps {
  operation: CreditOperation;
  onPress(): void;
  /** Called when the bank has told whether an instalment is late. */
  onLate(isLate: boolean): void;
}

function LoanCard({ operation, onPress, onLate }: CardProps) {
  const { numeroContratoOperacao, textoLinhaCredito: title, indicadorProposta } = operation;
  const reais = useReais();
  const waiting = useWaiting()(numeroContratoOperacao);
  const isRunning = !isYes(indicadorProposta) && !hasEnded(operation);
  const { data } = useAnswer(loadStanding, { numeroContratoOperacao }, { enabled: isRunning });
  const { debt, count = 0, paid = 0, late = 0, next } = data ?? {};
  // biome-ignore lint/correctness/useExhaustiveDependencies: only if that has changed
  useEffect(() => onLate(late > 0), [late > 0]);

  const day = withSlashes(next?.dataVencimentoParcela?.slice(0, 5)) || 'parcela'; // customers without an account aren't told the day
  const texts = [
    next ? 'falta pagar' : `financiados em ${operation.quantidadeParcelaContrato}x`,
    waiting && waitingText(waiting),
  ];
  return (
    <DueCard
      title={title}
      amount={reais(next ? debt : Money.cents(operation.valorTotalFinanciadoContrato))}
      text={texts.filter(Boolean).join('\n')}
      progress={next && { done: paid, all: count }}
      next={
        next && {
          label: late > 0 ? `Venceu em ${day}` : `Próxima ${day}`,
          value: reais(Money.cents(next.valorParcelaOriginal || next.valorParcelaAtualizado)),
        }
      }
      late={late > 1 ? `${late} em atraso` : late > 0 ? 'Em atraso' : undefined}
      onPress={onPress}
    />
  );
}
