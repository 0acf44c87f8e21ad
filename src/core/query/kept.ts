import { type InfiniteData, replaceEqualDeep } from '@tanstack/react-query';
import { changesSoFar } from './freshness';

/** An answer as it's stored in the cache. */
export class Kept<A = unknown> {
  constructor(
    readonly answer: A,
    /** The result of `changesSoFar` when the answer was requested. No change concerns what is kept as of `EVER`. */
    readonly asOf = changesSoFar(),
  ) {}
}
export const EVER = Number.POSITIVE_INFINITY;

/** The answers for a list that the bank sends page by page. */
export type Pages<P = unknown> = InfiniteData<Kept<P>, unknown>;

const keptIn = (data: unknown): Kept[] => (data instanceof Kept ? [data] : ((data as Pages | undefined)?.pages ?? []));

/** Whether something has changed at the bank since then. */
export const isOld = (data: unknown): boolean => keptIn(data).some(({ asOf }) => asOf < changesSoFar());
export const isLasting = (data: unknown): boolean => keptIn(data).some(({ asOf }) => asOf === EVER);

/** If the new answer equals the old one, the old object is kept. So nothing is drawn again and no effects run. */
export function keepEqual(former: unknown, next: unknown): unknown {
  if (former instanceof Kept && next instanceof Kept) return new Kept(keepEqual(former.answer, next.answer), next.asOf);
  return replaceEqualDeep(former, next) === former ? former : next;
}
