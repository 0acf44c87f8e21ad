import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import type { OpeningTask } from '../../core/useTask';

/** The bank's data for this request. They aren't cached after the screen closes, so that the next applicant can't see them. */
export const useTaskQuery = <T>(
  { client, jobCode }: Pick<OpeningTask, 'client' | 'jobCode'>,
  name: string,
  load: () => Promise<T>,
) => useQuery({ queryKey: ['opening', client.protocol, jobCode, name], queryFn: load, gcTime: 0 }, queryClient);
