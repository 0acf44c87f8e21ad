import { useEffect, useState } from 'react';
import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useReais } from '@/journeys/amounts/amounts';
import { DueCard } from '@/journeys/lists/DueCard';
import { useWaiting, waitingText } from '@/journeys/pendencies/useWaiting';
import type { CreditOperation } from '../../contracts/operations';
import { loadStanding } from '../details/details';
import { detailsOf } from './list';

interface Props {
  operations: CreditOperation[];
  navigation: Navigation;
}

/** The loans that the customer is paying back, late ones first. */
export function LoanCards({ operations, navigation }: Props) {
  const [late, setLate] = useState<Record<string, boolean>>({});
  const isLate = ({ numeroContratoOperacao }: CreditOperation) => late[numeroContratoOperacao] === true;
  if (operations.length === 0) return null;
  return (
    <>
      <SectionHeading>Em andamento</SectionHeading>
      {[...operations]
        .sort((one, other) => Number(isLate(other)) - Number(isLate(one)))
        .map((operation) => (
          <LoanCard
            key={operation.numeroContratoOperacao}
            operation={operation}
            onPress={() => navigation.navigate('LoanDetails', detailsOf(operation))}
            onLate={(now) => setLate((known) => ({ ...known, [operation.numeroContratoOperacao]: now }))}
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
  const { numeroContratoOperacao, textoLinhaCredito, valorTotalFinanciadoContrato, quantidadeParcelaContrato } = operation;
  const reais = useReais();
  const waiting = useWaiting()(numeroContratoOperacao);
  const { data } = useAnswer(loadStanding, { numeroContratoOperacao });
  const { next, late = 0 } = data ?? {};
  // biome-ignore lint/correctness/useExhaustiveDependencies: only if that has changed
  useEffect(() => onLate(late > 0), [late > 0]);

  const texts = { title: textoLinhaCredito, note: waiting && waitingText(waiting), onPress };
  if (!data || !next) {
    const financed = reais(Money.cents(valorTotalFinanciadoContrato));
    return <DueCard {...texts} amount={financed} text={`financiados em ${quantidadeParcelaContrato}x`} />;
  }
  const { dataVencimentoParcela, valorParcelaOriginal, valorParcelaAtualizado } = next;
  const day = withSlashes(dataVencimentoParcela?.slice(0, 5)) || 'parcela'; // customers without an account aren't told the day
  return (
    <DueCard
      {...texts}
      amount={reais(data.debt)}
      text="falta pagar"
      progress={{ done: data.paid, all: data.count }}
      next={{
        label: late > 0 ? `Venceu em ${day}` : `Próxima ${day}`,
        value: reais(Money.cents(valorParcelaOriginal || valorParcelaAtualizado)),
      }}
      late={late > 1 ? `${late} em atraso` : late > 0 ? 'Em atraso' : undefined}
    />
  );
}
