/*
 * Shows a loan's guarantees as cards, and the ways of debiting its instalments if conditions are
 * passed. The simulation's choices and the bank's guarantees both end up as plain lines with an
 * icon.
 */
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { chosenConditions, type SelectionEntry } from './draft';
import { listAdditionalGuarantees, listPersonalGuarantees } from './guarantees';
import type { Guarantee } from './operations';

const debitTypes: Record<number, string | undefined> = { 4048: 'Cheque especial', 4049: 'Prestações vencidas/valor parcial' };

const line = (label: string, icon: string) => <SimpleLine key={label} label={label} prefixIconProps={{ name: icon }} />;

interface Props {
  guarantees: Guarantee[];
  /** Only whoever simulates the loan can choose them. */
  conditions?: SelectionEntry[];
}

/** What secures the loan, and what can be used to pay its instalments. */
export function GuaranteeCards({ guarantees, conditions }: Props) {
  // Conditions that aren't selected, or whose code has no label here, add no line, because flatMap
  // drops the empty array. If 4048 is selected and 4049 isn't, the result is just "Cheque
  // especial", and the card puts "Saldo da conta" before it.
  const debits = chosenConditions(conditions ?? []).flatMap(
    ({ codigoCondicaoEspecial }) => debitTypes[codigoCondicaoEspecial] ?? [],
  );
  return (
    <>
      <CardRows title="Garantias pessoais">{listPersonalGuarantees(guarantees).map((name) => line(name, 'ui-user'))}</CardRows>
      <CardRows title={guarantees.length > 0 ? 'Garantias adicionais' : 'Garantias'}>
        {listAdditionalGuarantees(guarantees).map(({ nomeGarantia }) => line(nomeGarantia, 'ui-lock'))}
        {guarantees.length === 0 && line('Sem garantias', 'ui-unlock')}
      </CardRows>
      {conditions && (
        <CardRows title="Tipos de débito">{['Saldo da conta', ...debits].map((label) => line(label, 'check'))}</CardRows>
      )}
    </>
  );
}
