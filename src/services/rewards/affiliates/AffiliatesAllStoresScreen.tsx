import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { reported } from '../shared/reported';
import { shopCard } from './cards';
import { affiliatesCustomer, ListarTodasAsLojas } from './operations';
import { ShopList } from './ShopList';

const listShops = reported(ListarTodasAsLojas);

type Props = ScreenProps<{ title?: string }>;

export default ({ navigation, route: { params } }: Props) => (
  <ShopList
    title={params?.title ?? 'Todas as lojas'}
    query={useAnswer(listShops, affiliatesCustomer(), { select: (shops) => shops.map(shopCard) })}
    navigation={navigation}
  />
);
