/*
 * Asks whether the charge has a due date and, if so, whether it can still be paid afterwards and
 * at what cost. The answers live in local state and reach the draft only on submit, where they
 * also decide which later steps of `chargeFlow` apply. Late payment hangs on `terminationDate`:
 * `payableLate` sets or clears it, and the last date, interest and fine are shown only while it is
 * set.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { DateField } from '@/design-system/components/calendar/DateField';
import { Switch } from '@/design-system/components/choice/Switch';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import type { DueDate } from '../charge';
import { ChargeStep } from './ChargeStep';
import { calculateExpirationDate, dueDateProblem, payableLate } from './due-date';
import { explainDueDate } from './explanations';
import { CLASSIC_IN_LINE } from './fields';
import { chargeFlow } from './flow';

/**
 * A function, so that the day is counted from when the screen opens and not from when the module
 * was loaded. A null `terminationDate` means that late payment is off.
 */
const proposed = (): DueDate => ({
  expirationDate: bankDay(7),
  terminationDate: null,
  canPayAfterExpiration: false,
  taxValue: 0,
  fineValue: 0,
});

/**
 * Common to both sliders. Each sets its own maximum: 1 for the monthly interest, 2 for the fine.
 */
const percentage = { mode: 'percent', minimumValue: 0, step: 0.01, expanded: true, style: CLASSIC_IN_LINE };

/** Due date, late payment, interest and fine. */
export default function PixRequestDueDate(props: FlowProps) {
  const { draft, next } = useFlow(chargeFlow, props);
  // Kept apart from `due`, so switching the due date off and on again brings back the values
  // already entered.
  const [hasExpiration, setHasExpiration] = useState(draft.due !== undefined);
  // React calls `proposed` itself, and only for the first render, if the draft has no due date
  // yet.
  const [due, setDue] = useState(draft.due ?? proposed);
  // Touches only the given fields. Moving the due date from 31/01/2027 to 05/02/2027 therefore
  // leaves a last date of 01/02/2027 in place, and `dueDateProblem` reports it.
  const change = (changes: Partial<DueDate>) => setDue((before) => ({ ...before, ...changes }));

  // The two kinds of charges need different data, so the other kind's is removed.
  const submit = () =>
    void next(
      hasExpiration
        ? { due, expiry: undefined, canChangeRequestValue: false }
        : { due: undefined, discounts: [], dejectionValue: 0 },
    );

  // Switching late payment off clears the last date but keeps `taxValue` and `fineValue` in the
  // state. They do no harm there, because `termsOf` sends them only together with a last date.
  return (
    <ChargeStep draft={draft} onHelp={explainDueDate}>
      <ScreenForm onSubmit={submit}>
        <Title>Se necessário, você pode definir um vencimento e uma expiração.</Title>
        <Switch
          label="Definir um vencimento"
          description={draft.value > 0 ? 'Permite descontos, juros e multa.' : 'Para isso, volte e defina o valor da cobrança.'}
          value={hasExpiration}
          onValueChange={setHasExpiration}
        />
        {hasExpiration && (
          <>
            <DateField
              name="dueDate"
              label="Vencimento"
              minDate={DateUtil.format(bankDay(), 'YYYY-MM-DD')}
              value={DateUtil.format(due.expirationDate, 'YYYY-MM-DD')}
              onChange={(day: string) => change({ expirationDate: DateUtil.format(day) })}
            />
            <Switch
              label="Pode ser pago depois do vencimento"
              value={due.canPayAfterExpiration}
              onValueChange={(isPayable) => setDue(payableLate(due, isPayable))}
            />
          </>
        )}
        {hasExpiration && due.terminationDate && (
          <>
            <DateField
              name="terminationDate"
              label="Pode ser pago até..."
              minDate={DateUtil.format(calculateExpirationDate(due.expirationDate), 'YYYY-MM-DD')}
              value={DateUtil.format(due.terminationDate, 'YYYY-MM-DD')}
              error={dueDateProblem(due)}
              onChange={(day: string) => change({ terminationDate: DateUtil.format(day) })}
            />
            <KovSlider
              {...percentage}
              formID="sliderValue"
              label="Juros (a.m.)"
              maximumValue={1}
              value={due.taxValue}
              onSlidingComplete={(taxValue) => change({ taxValue })}
            />
            <KovSlider
              {...percentage}
              label="Multa"
              maximumValue={2}
              value={due.fineValue}
              onSlidingComplete={(fineValue) => change({ fineValue })}
            />
          </>
        )}
      </ScreenForm>
    </ChargeStep>
  );
}
