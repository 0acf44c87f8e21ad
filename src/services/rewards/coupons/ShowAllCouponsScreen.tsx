/*
 * Lists all coupons by asking the same operation as the categories screen, but with no category in
 * the question.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CouponList } from './CouponList';
import { listarCuponsCashbackVantagens } from './operations';

export default ({ navigation }: ScreenProps) => (
  <ListScreen header="Todos os cupons">
    <CouponList query={useAnswer(listarCuponsCashbackVantagens, {})} navigation={navigation} />
  </ListScreen>
);
