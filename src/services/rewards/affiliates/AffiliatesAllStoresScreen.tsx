/*
 * Lists the partner shops, asked for with the customer's data and turned into cards by shopCard,
 * under a default title if the screen is opened without one.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { shopCard } from './cards';
import { affiliatesCustomer, ListarTodasAsLojas } from './operations';
import { ShopList } from './ShopList';

type Props = ScreenProps<{ title?: string }>;

export default ({ navigation, route: { params } }: Props) => (
  <ShopList
    title={params?.title ?? 'Todas as lojas'}
    query={useAnswer(ListarTodasAsLojas, affiliatesCustomer(), { select: (shops) => shops.map(shopCard) })}
    navigation={navigation}
  />
);
