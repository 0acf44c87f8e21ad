/*
 * Lists loans as cards under a heading, or draws nothing if there are none. The cards first appear
 * in the given order with what was borrowed; once findStandings has answered, they show what is
 * due and late loans move to the front.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type CreditOperation, hasEnded } from '../../contracts/operations';
import { trackingOf } from '../../shared/events';
import { findStandings, LoanCard } from './LoanCard';
import { detailsOf } from './list';

interface Props {
  title: string;
  operations: CreditOperation[];
  navigation: Navigation;
}

/** A section of loans. Tapping one opens its details. */
export function LoanCards({ title, operations, navigation }: Props) {
  // One ended loan keeps the query off for the whole section, which then stays with this default.
  // The hook must stay above the early return, since React needs the same hooks on every render.
  const { data: loans = operations.map((loan) => ({ loan, standing: undefined })) } = useAnswer(
    findStandings<CreditOperation>,
    operations,
    { enabled: !operations.some(hasEnded) },
  );
  if (operations.length === 0) return null;
  return (
    <>
      <SectionHeading>{title}</SectionHeading>
      {loans.map(({ loan, standing }) => (
        <LoanCard
          key={loan.numeroContratoOperacao}
          loan={loan}
          standing={standing}
          onPress={() => navigation.navigate('LoanDetails', { ...detailsOf(loan), ...trackingOf(loan.codigoLinhaCredito) })}
        />
      ))}
    </>
  );
}
