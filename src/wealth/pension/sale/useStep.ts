import { useAskedOnce } from '@/core/query';
import { type OnFailure, useFailure } from '../shared/useFailure';

/** Loads the data for one step of a sale, once. `onFailure` says where the customer goes after an error. */
export const useStep = <T>(load: () => Promise<T>, onFailure: OnFailure) => useFailure(useAskedOnce(load), onFailure);
