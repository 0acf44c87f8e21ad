import { useQuery } from '@tanstack/react-query';
import type { ScreenProps } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { findShopHome } from '../offers/operations';
import { Storefront } from '../storefront';
import { sectionsOf } from './sections';

const PAGE = 'shopping home';

/** All offers of the bank's partners, in rows. */
export default function ShoppingHome({ navigation }: ScreenProps) {
  const { data, isError } = useQuery({ queryKey: [PAGE, 'home'], queryFn: () => findShopHome() }, queryClient);
  const home = data ?? (isError ? {} : undefined);
  return <Storefront id={PAGE} header={{ title: 'Shopping Kov' }} sections={home && sectionsOf(home)} navigation={navigation} />;
}
