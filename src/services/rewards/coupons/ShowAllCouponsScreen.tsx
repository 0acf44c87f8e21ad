import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CouponList, listCoupons } from './CouponList';

export default ({ navigation }: ScreenProps) => (
  <ListScreen header={<NavbarHeader title="Todos os cupons" />}>
    <CouponList query={useAnswer(listCoupons, {})} navigation={navigation} />
  </ListScreen>
);
