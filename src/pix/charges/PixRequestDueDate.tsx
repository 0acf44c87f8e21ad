/*
 * Asks for an optional due date of a new charge and, when late payment is allowed, for the last
 * payable day, interest and fine. The answers stay in local state until the form is submitted;
 * then they are checked, merged into the route params and handed to the benefits screen. Without a
 * due date the customer goes to the payer screen instead, as discounts need a due date.
 */
import { useState } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { DateField } from '@/design-system/components/calendar/DateField';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { alertError } from '@/journeys/task/run';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import { getCurrentDate, isoDay, ownDay } from '../shared/customer';
import { calculateExpirationDate, type DueDate, dueDateProblem, payableLate } from './due-date';

interface Props {
  navigation: Navigation;
  /** The charge so far. */
  route: { params?: object };
}

/** Until when a charge is to be paid, and what a late payment costs. */
export default function PixRequestDueDate({ navigation, route }: Props) {
  // Kept apart from the due date itself, so switching it off hides the fields but keeps their
  // values for when it is switched on again.
  const [hasExpiration, setHasExpiration] = useState(false);
  // A null terminationDate also hides the fields for late payment. payableLate fills it: with a
  // due date of 31/01/2027 it proposes 01/02/2027.
  const [due, setDue] = useState<DueDate>({
    expirationDate: getCurrentDate(),
    terminationDate: null,
    canPayAfterExpiration: false,
    taxValue: 0,
    fineValue: 0,
  });
  // Merges into the latest state instead of the one from this render, so that two quick changes
  // don't undo each other.
  const change = (changes: Partial<DueDate>) => setDue((before) => ({ ...before, ...changes }));

  function submit() {
    // The params go on unchanged, so dates that were entered before switching off are not sent.
    if (!hasExpiration) return navigation.navigate('PixRequestPayerInfo', route.params);
    // Checked on submit because the two dates can be edited in either order: moving the due date
    // leaves an already chosen terminationDate as it was, perhaps no longer later than the due
    // date.
    const problem = dueDateProblem(due);
    if (problem) return alertError(new KovError(problem));
    // The due date is spread last, so its fields win over fields of the same name in the params.
    navigation.navigate('PixRequestBenefits', { ...route.params, ...due });
  }

  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={submit}>
        <Title>Se necessário, você pode definir um vencimento e uma expiração.</Title>
        <Switch label="Definir um vencimento" value={hasExpiration} onValueChange={setHasExpiration} />
        {hasExpiration && (
          <>
            <DateField
              label="Vencimento"
              minDate={isoDay(getCurrentDate())}
              value={isoDay(due.expirationDate)}
              onChange={(day: string) => change({ expirationDate: ownDay(day) })}
            />
            <Switch
              label="Pode ser pago depois do vencimento"
              value={due.canPayAfterExpiration}
              onValueChange={(isPayable) => setDue((before) => payableLate(before, isPayable))}
            />
          </>
        )}
        {hasExpiration && due.terminationDate && (
          <>
            <DateField
              name="terminationDate"
              label="Pode ser pago até..."
              minDate={isoDay(calculateExpirationDate(due.expirationDate))}
              value={isoDay(due.terminationDate)}
              onChange={(day: string) => change({ terminationDate: ownDay(day) })}
            />
            <KovSlider
              formID="sliderValue"
              label="Juros (a.m.)"
              minimumValue={0}
              maximumValue={1}
              value={due.taxValue}
              onSlidingComplete={(taxValue: number) => change({ taxValue })}
            />
            <KovSlider
              label="Multa"
              minimumValue={0}
              maximumValue={2}
              value={due.fineValue}
              onSlidingComplete={(fineValue: number) => change({ fineValue })}
            />
          </>
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
