import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { reported } from '../shared/reported';
import { CouponList } from './CouponList';
import { listarCuponsCashbackVantagens } from './operations';

type Props = ScreenProps<{ id: number; nome?: string }>;

export default ({ navigation, route: { params } }: Props) => (
  <ListScreen header={<NavbarHeader title={params.nome ?? 'Cupons'} />}>
    <CouponList
      name={['category', params.id]}
      load={() => reported(listarCuponsCashbackVantagens, { codigoCategoria: params.id })}
      navigation={navigation}
    />
  </ListScreen>
);
