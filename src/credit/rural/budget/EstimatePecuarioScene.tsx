/*
 * Shows one editable total per phase inside BudgetPage and adds them up for the flow. The size
 * plays no part, because these totals already cover all the animals.
 */
import { CentsField } from '@/journeys/amounts/CentsField';
import type { FlowProps } from '@/journeys/flow/flow';
import { type BudgetFields, BudgetPage } from './BudgetPage';
import { sumOfTotals, withTotal } from './phases';

/** For livestock: one total per phase. */
export default function EstimatePecuarioScene(props: FlowProps) {
  return <BudgetPage {...props} draw={(fields) => <TotalFields {...fields} />} totalOf={sumOfTotals} />;
}

function TotalFields({ phases, count, canEdit, onChange }: BudgetFields) {
  // Totals of 100000 and 25050 cents give 125050. With a single phase, the sum would only repeat
  // its field, so it isn't shown.
  const total = sumOfTotals(phases);
  return (
    <>
      {phases.map((phase) => (
        <CentsField
          key={phase.code}
          name={`total ${phase.code}`}
          label={phase.name}
          cents={phase.total}
          maxLength={21}
          disabled={!canEdit}
          onChange={(cents) => onChange(withTotal(phases, phase.code, cents))}
        />
      ))}
      {count > 1 && <CentsField name="total" label="TOTAL" cents={total} disabled onChange={() => {}} />}
    </>
  );
}
