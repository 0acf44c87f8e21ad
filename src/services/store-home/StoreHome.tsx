import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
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

/** The shopping page of the application itself. While the bank doesn't say what stands there, it has sections of its own. */
export default function StoreHome({ navigation }: { navigation: Navigation }) {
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
