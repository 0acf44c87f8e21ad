import { scopedStore } from '@/core/state';
import type { Draft } from '../contracting/draft';
import type { Good } from './goods';

const byJourney = scopedStore<Record<number, Good[] | undefined>>('session', () => ({}));
const NONE: Good[] = [];

/** The goods of a journey while they are chosen and priced. The draft gets them when they are complete. */
export function useGoods({ id }: Draft): [Good[], (goods: Good[]) => void] {
  return [byJourney((all) => all[id]) ?? NONE, (goods) => byJourney.setState({ [id]: goods })];
}
