/*
 * Lists the coupons of the category whose id came with the route, under the category's name, or
 * under "Cupons" when the route has no name.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CouponList } from './CouponList';
import { listarCuponsCashbackVantagens } from './operations';

type Props = ScreenProps<{ id: number; nome?: string }>;

export default ({ navigation, route: { params } }: Props) => (
  <ListScreen header={params.nome ?? 'Cupons'}>
    <CouponList query={useAnswer(listarCuponsCashbackVantagens, { codigoCategoria: params.id })} navigation={navigation} />
  </ListScreen>
);
