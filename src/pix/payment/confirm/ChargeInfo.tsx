/*
 * Lists the facts that originFacts finds in a charge inside an accordion, or renders nothing.
 */
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { type ChargeOrigin, originFacts } from './charge';

/** Shows additional details of a charge that is being paid. */
export function ChargeInfo({ charge }: { charge?: ChargeOrigin }) {
  const facts = originFacts(charge);
  // Otherwise a payment without such facts would show a card whose accordion opens to nothing.
  if (facts.length === 0) return null;
  return (
    <CardRows>
      <Accordion title="Mais informações">
        {facts.map(({ label, value }) => (
          <SimpleLine key={label} label={label} value={value} />
        ))}
      </Accordion>
    </CardRows>
  );
}
