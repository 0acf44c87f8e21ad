import { scopedStore } from '@/core/state';
import type { Draft } from '../contracting/draft';
import type { Good } from './goods';

const byJourney = scopedStore<Record<number, Good[] | undefined>>('session', () => ({}));
const NONE: Good[] = [];

/** The goods while the customer chooses and prices them. They go into the draft when they are complete. */
export function useGoods({ id }: Draft): [Good[], (goods: Good[]) => void] {
  return [byJourney((all) => all[id]) ?? NONE, (goods) => byJourney.setState({ [id]: goods })];
}
