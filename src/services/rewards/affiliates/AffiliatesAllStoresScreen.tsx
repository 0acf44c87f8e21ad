import type { ScreenProps } from '@/core/navigation';
import { reported } from '../shared/reported';
import { shopCard } from './cards';
import { affiliatesCustomer, ListarTodasAsLojas } from './operations';
import { ShopList } from './ShopList';

const load = async () => (await reported(ListarTodasAsLojas, affiliatesCustomer())).map(shopCard);

type Props = ScreenProps<{ title?: string }>;

export default ({ navigation, route: { params } }: Props) => (
  <ShopList title={params?.title ?? 'Todas as lojas'} name={['stores']} load={load} navigation={navigation} />
);
