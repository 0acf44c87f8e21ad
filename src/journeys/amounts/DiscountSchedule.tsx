/*
 * Lists a charge's discounts read-only, in the order they are given, with the last day and amount
 * of each.
 */
import { writeMoney } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '../pages/CardRows';
import { type Discount, MAX_DISCOUNTS } from './benefits';

export function DiscountSchedule({ discounts = [] }: { discounts?: Discount[] }) {
  // Without this, the heading would stand above an empty card. A missing list counts as empty, and
  // entries beyond `MAX_DISCOUNTS` are left out.
  if (discounts.length === 0) return null;
  return (
    <>
      <SectionHeading suffix={<Caption>Valor</Caption>}>Desconto</SectionHeading>
      <CardRows>
        {discounts.slice(0, MAX_DISCOUNTS).map(({ date, value }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike, and they never move
          <SimpleLine key={place} label={`Até ${date}`} value={writeMoney(value)} />
        ))}
      </CardRows>
    </>
  );
}
