/*
 * Turns a card's benefits into a row of entries under a heading. The data comes from `useBenefits`
 * and what pressing an entry does from `useCoupon`, which gives no handler to customers who may
 * not use coupons; their entries are there to be read.
 */
import type { Navigation } from '@/core/navigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { base64Uri } from '@/design-system/pictures';
import { type CardEntry, EntryCards } from '@/journeys/entries';
import type { Benefit } from '../benefits/operations';
import { useBenefits } from '../benefits/queries';
import { useCoupon } from '../benefits/useCoupon';
import type { Card } from '../store';

/** The card's benefits. They load in the background, and appear once they are there. */
export function Benefits({ card, navigation }: { card: Card; navigation: Navigation }) {
  const { data = [] } = useBenefits(card);
  const couponOf = useCoupon(navigation);
  // Loading, a failure without data and an empty list look alike: not even the heading appears.
  // The return has to stay below the hooks, which React needs to run on every render.
  if (!data.length) return null;
  const entryOf = (benefit: Benefit): CardEntry => ({
    id: String(benefit.codigoBeneficio),
    label: benefit.nomeBeneficio,
    description: benefit.textoDescricaoBeneficio,
    iconName: 'rewards-gift',
    image: benefit.imagemBase64 && base64Uri(benefit.imagemBase64),
    target: couponOf(benefit),
  });
  return (
    <>
      <SectionHeading>Benefícios</SectionHeading>
      <EntryCards size={{ width: 156 }} entries={data.map(entryOf)} navigation={navigation} />
    </>
  );
}
