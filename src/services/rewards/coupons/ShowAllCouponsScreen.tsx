import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { reported } from '../shared/reported';
import { CouponList } from './CouponList';
import { listarCuponsCashbackVantagens } from './operations';

export default ({ navigation }: ScreenProps) => (
  <ListScreen header={<NavbarHeader title="Todos os cupons" />}>
    <CouponList name={['all']} load={() => reported(listarCuponsCashbackVantagens, {})} navigation={navigation} />
  </ListScreen>
);
