import { useQuery } from '@tanstack/react-query';
import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type CardEntry, EntryCards, useOpener } from '@/journeys/entries';
import type { Benefit } from '../benefits/operations';
import { benefitsOf } from '../benefits/queries';
import type { Card } from '../store';

const coupon = { type: NavigationTypes.SCREEN, target: 'CupomDetailScreen', targetBundle: BUNDLES.IMOBILIARIO };

/** What comes with a card. Nobody waits for it, so it is simply absent until it is there. */
export function Benefits({ card, navigation }: { card: Card; navigation: Navigation }) {
  const { data = [] } = useQuery(benefitsOf(card), queryClient);
  const openCoupon = useOpener(coupon, navigation);
  if (!data.length) return null;
  const entryOf = ({ codigoBeneficio: id, nomeBeneficio, textoDescricaoBeneficio, imagemBase64 }: Benefit): CardEntry => ({
    id: String(id),
    label: nomeBeneficio,
    description: textoDescricaoBeneficio,
    iconName: 'rewards-gift',
    image: imagemBase64 && `data:image/png;base64,${imagemBase64}`,
    target: openCoupon && (() => openCoupon({ id, cameFromNewCentralCard: true })),
  });
  return (
    <>
      <SectionHeading>Benefícios</SectionHeading>
      <EntryCards size={{ width: 156 }} entries={data.map(entryOf)} navigation={navigation} />
    </>
  );
}
