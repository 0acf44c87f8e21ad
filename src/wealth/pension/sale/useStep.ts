import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { stepQuery } from '@/insurance';
import { type OnFailure, useFailure } from '../shared/usePension';

/** Loads the data for one step of a sale, once. `onFailure` says where the customer goes after an error. */
export const useStep = <T>(quote: { id: string }, name: string, load: () => Promise<T>, onFailure?: OnFailure) =>
  useFailure(useQuery(stepQuery(quote, name, load), queryClient), onFailure);
