/*
 * Asks for the invoice's due day and whether it should also come by e-mail. Both answers are
 * written to the draft as they are given, so continuing has nothing left to hand over.
 */
import { Switch } from '@/design-system/components/choice/Switch';
import { DayPicker } from '@/journeys/day/DayPicker';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { requestFlow } from './flow';
import { RequestPage } from './RequestPage';

export default function CardOnboardingInvoice(props: FlowProps) {
  const { draft, change, next } = useFlow(requestFlow, props);
  // The days are those that the bank accepts for this customer, or every day if it names none.
  return (
    <RequestPage page="invoice" offer={draft.offer} {...props} onSubmit={() => next()}>
      <DayPicker
        name="dueDay"
        label="Em que dia a fatura vence?"
        required
        days={draft.datesList}
        value={draft.dueDay}
        onChange={(dueDay) => change({ dueDay })}
      />
      <CardRows>
        <Switch
          label="Fatura por e-mail"
          description="Ela fica sempre no aplicativo também"
          value={draft.isInvoiceByEmail}
          onValueChange={(isInvoiceByEmail) => change({ isInvoiceByEmail })}
        />
      </CardRows>
    </RequestPage>
  );
}
