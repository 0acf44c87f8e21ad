import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type CardEntry, openEntry } from '@/journeys/entries';

/** A partner's offer with its picture. */
export const OfferRow = ({ offer, navigation }: { offer: CardEntry; navigation: Navigation }) => (
  <NavigationLine
    label={offer.label}
    description={offer.description}
    prefixImageProps={{ source: { uri: offer.image }, width: 56, height: 42, style: { borderRadius: 8 } }}
    onPress={() => openEntry(offer, navigation)}
  />
);
