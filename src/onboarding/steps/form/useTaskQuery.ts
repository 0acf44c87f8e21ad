import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import type { OpeningTask } from '../../core/useTask';

/** What the bank knows of this request. It is forgotten with the screen, so the next applicant finds nothing of it. */
export const useTaskQuery = <T>(
  { client, jobCode }: Pick<OpeningTask, 'client' | 'jobCode'>,
  name: string,
  load: () => Promise<T>,
) => useQuery({ queryKey: ['opening', client.protocol, jobCode, name], queryFn: load, gcTime: 0 }, queryClient);
