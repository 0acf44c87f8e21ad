/*
 * Lets the customer edit two prices per hectare for each phase inside BudgetPage. A change goes
 * through withPrice, which also recalculates that phase's total, and the new list comes back as
 * phases, from which totalsOf derives the summary.
 */
import { Fragment } from 'react';
import { writeMoney } from '@/core/text';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CentsField } from '@/journeys/amounts/CentsField';
import type { FlowProps } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { type BudgetFields, BudgetPage } from './BudgetPage';
import { totalsOf, withPrice } from './phases';

const GOODS = 'Insumos (R$/Ha)';
const SERVICES = 'Serviços (R$/Ha)';

/** For crops: the cost of each phase per hectare. */
export default function EstimateScene(props: FlowProps) {
  // Only the general total, which covers the whole area, goes on to the flow.
  return (
    <BudgetPage
      {...props}
      draw={(fields) => <CropFields {...fields} />}
      totalOf={(phases, size) => totalsOf(phases, size).general}
    />
  );
}

function CropFields({ phases, size, canEdit, onChange }: BudgetFields) {
  // With goods of 10000 and 5000 cents, services of 2000 and 3000, and a size of 10, the summary
  // has 15000 and 5000 per hectare and 200000 overall. The phases' own totals aren't used for
  // this.
  const totals = totalsOf(phases, size);
  return (
    <>
      {phases.map(({ code, name, goods, services }) => (
        <Fragment key={code}>
          <SectionHeading>{name}</SectionHeading>
          <CentsField
            name={`goods ${code}`}
            label={GOODS}
            cents={goods}
            maxLength={21}
            disabled={!canEdit}
            onChange={(cents) => onChange(withPrice(phases, code, { goods: cents }, size))}
          />
          <CentsField
            name={`services ${code}`}
            label={SERVICES}
            cents={services}
            maxLength={21}
            disabled={!canEdit}
            onChange={(cents) => onChange(withPrice(phases, code, { services: cents }, size))}
          />
        </Fragment>
      ))}
      <Details
        title="TOTAIS"
        details={[
          { label: GOODS, value: writeMoney(totals.goods) },
          { label: SERVICES, value: writeMoney(totals.services) },
          { label: 'TOTAL GERAL', value: writeMoney(totals.general) },
        ]}
      />
    </>
  );
}
