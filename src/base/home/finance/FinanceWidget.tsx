/*
 * Shows the finance cards side by side in a carousel and gives each the same linked banks. If
 * exactly one bank is linked, an entry for adding others is offered below. KovUser decides which
 * cards appear and whether that entry is visible.
 */
import { View } from 'react-native';
import { NavigationTypes } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { type Entry, EntryList } from '@/journeys/entries';
import type { WidgetViewProps } from '@/journeys/widget';
import { KovCarrossel, KovCarrosselTemplates } from '@/ui-kit/list/KovCarrossel';
import { cards, type FinanceCardRecord } from './cards';
import { FinanceCard } from './FinanceCard';
import type { LinkedBank } from './operations';

const EDGE = 16;
const GAP = 12;
/** How much shows of the next card. */
const PEEK = 24;

/** For who has only this bank here. */
const addBanks: Entry = {
  id: 'add banks',
  label: 'Ver meus outros bancos aqui',
  description: 'Traga suas contas com Open Finance',
  iconName: 'synchronize',
  visibleWhen: () => !KovUser.isBrotal(),
  target: { type: NavigationTypes.OSTREL, params: { partnerName: 'openbank', serviceName: 'jrd-csnt-rcpt' } },
  event: { category: 'Tesvar', action: 'Widget Home - Ver atualizações', name: 'Adicionar bancos' },
};

/** The customer's money across all banks that are linked here, a card for each view. */
export function FinanceWidget({ data: banks, navigation }: WidgetViewProps<LinkedBank[]>) {
  const { width } = useSafeFrame();
  // Both edges and the peek are taken off: a frame of 390 gives cards of 390 - 32 - 24 = 334. The
  // carousel counts 346 for an item, as the gap belongs to it.
  const cardWidth = width - 2 * EDGE - PEEK;
  // Cards marked `forYoung` are for everyone; the rest are left out where `isBrotal` holds.
  const shown = cards.filter(({ forYoung }) => forYoung || !KovUser.isBrotal());
  return (
    <>
      <KovCarrossel
        data={shown}
        componentWidth={width - EDGE}
        itemWidth={cardWidth + GAP}
        activeSlideAlignment="start"
        carouselTemplate={KovCarrosselTemplates.CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION}
        style={{ marginRight: -EDGE }}
        renderItem={({ item }: { item: FinanceCardRecord }) => (
          <View style={{ flex: 1, width: cardWidth }}>
            <FinanceCard card={item} banks={banks} />
          </View>
        )}
      />
      <EntryList entries={banks.length === 1 ? [addBanks] : []} navigation={navigation} />
    </>
  );
}
