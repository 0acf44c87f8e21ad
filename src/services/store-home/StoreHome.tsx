/*
 * Shows the store page, with a help button and a menu of other journeys in its header. The content
 * is fetched by loadHome, which reports a failure and passes it on, so that the page can tell a
 * failed request from one still running. From the content, or from an empty home after a failure,
 * sectionsOf makes the sections that Storefront draws.
 */
import { useMemo } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { open } from '@/core/open';
import { useAnswer } from '@/core/query';
import { choose } from '@/journeys/asking/choose';
import { findShopHome } from '../offers/operations';
import { helpButton } from '../shared/helpButton';
import { journeys } from '../shared/journeys';
import { Storefront } from '../storefront';
import { sectionsOf } from './sections';
import { traceFailure } from './traces';

const options = [
  { label: 'Extrato de cashback', iconName: 'fin-bank-account', value: journeys.cashback('menu') },
  { label: 'Vantagens e cupons', iconName: 'fin-advantages', value: journeys.benefits('widget') },
  { label: 'Cartões-presente', iconName: 'fin-benefits', value: journeys.giftCards('menu') },
  { label: 'Recarga de celular', iconName: 'ui-mobile', value: journeys.recharge('menu') },
];

async function openStoreMenu(navigation: Navigation): Promise<void> {
  const place = await choose({ title: 'Opções', options });
  // Without a choice there is no place, and the customer stays on the page.
  if (place) await open(place, navigation);
}

/**
 * Kept outside the component so that it is the same object at each render; a new one would make
 * useMemo build the sections again.
 */
const NOTHING = {};

const loadHome = () =>
  findShopHome().catch((failure) => {
    // The failure must be thrown again after the report. If it ended here, useAnswer would get
    // neither data nor an error, and the page would stay without sections.
    traceFailure(failure);
    throw failure;
  });

/** The app's own shopping page. If the bank doesn't send its content, default sections are shown. */
export default function StoreHome({ navigation }: ScreenProps) {
  // Until the content arrives, data gives no question code, and helpButton uses its default.
  const { data, error } = useAnswer(loadHome);
  const home = data ?? (error ? NOTHING : undefined);
  const sections = useMemo(() => home && sectionsOf(home), [home]);
  return (
    <Storefront
      header={{
        title: 'Loja Kov',
        rightIconButtons: [
          helpButton(navigation, data?.codigoQuestao),
          {
            iconProps: { name: 'ui-more-vert' },
            accessibilityLabel: 'Opções',
            overflowMenuLabel: 'Opções',
            onPress: () => openStoreMenu(navigation),
          },
        ],
      }}
      sections={sections}
      navigation={navigation}
    />
  );
}
