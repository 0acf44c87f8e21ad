import { useMemo } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { findShopHome } from '../offers/operations';
import { helpButton } from '../shared/helpButton';
import { Storefront } from '../storefront';
import { openStoreMenu } from './openStoreMenu';
import { sectionsOf } from './sections';
import { traceFailure } from './traces';

const NOTHING = {};

const loadHome = () =>
  findShopHome().catch((failure) => {
    traceFailure(failure);
    throw failure;
  });

/** The app's own shopping page. If the bank doesn't send its content, default sections are shown. */
export default function StoreHome({ navigation }: ScreenProps) {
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
