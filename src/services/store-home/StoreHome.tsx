import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { findShopHome } from '../offers/operations';
import { helpButton } from '../shared/helpButton';
import { Storefront } from '../storefront';
import { openStoreMenu } from './openStoreMenu';
import { sectionsOf } from './sections';
import { traceFailure } from './traces';

const PAGE = 'store home';

const loadHome = () =>
  findShopHome().catch((failure) => {
    traceFailure(failure);
    throw failure;
  });

/** The app's own shopping page. If the bank doesn't send its content, default sections are shown. */
export default function StoreHome({ navigation }: ScreenProps) {
  const { data, isError } = useQuery({ queryKey: [PAGE, 'home'], queryFn: loadHome }, queryClient);
  const home = data ?? (isError ? {} : undefined);
  return (
    <Storefront
      id={PAGE}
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
      sections={home && sectionsOf(home)}
      navigation={navigation}
    />
  );
}
