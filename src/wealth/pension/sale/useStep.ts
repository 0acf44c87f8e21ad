import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { stepQuery } from '@/insurance';
import { type OnFailure, useFailure } from '../shared/usePension';

/** What a step of a sale asks the company for, once. A failure is told, and ends as `onFailure` says. */
export const useStep = <T>(quote: { id: string }, name: string, load: () => Promise<T>, onFailure?: OnFailure) =>
  useFailure(useQuery(stepQuery(quote, name, load), queryClient), onFailure);
