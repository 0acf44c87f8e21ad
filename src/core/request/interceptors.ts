import { callEach } from '@/core/events';
import type { ServerAnswer } from './exchange';

export type Interceptor = (answer: ServerAnswer & { url: string; ok: boolean }) => void;

const interceptors = new Set<Interceptor>();

/** Calls the interceptor with every answer. It can't change them. Returns a function that removes it. */
export function addInterceptor(interceptor: Interceptor): () => void {
  interceptors.add(interceptor);
  return () => void interceptors.delete(interceptor);
}

export const callInterceptors: Interceptor = (answer) =>
  callEach(
    'An answer',
    [...interceptors].map((interceptor) => () => interceptor(answer)),
  );
