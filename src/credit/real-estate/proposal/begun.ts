import { scopedStore } from '@/core/state';

/** The proposals that began in this login, by their simulations: the screens below were opened when there was none yet. */
export const useBegun = scopedStore<Record<string, string | undefined>>('session', () => ({}));
