import { type Pendency, pendencyIn } from '@/core/errors';

/**
 * Finds out if the bank leaves what was asked for to another user of the company. In the answer to an order, this may also stand outside
 * of a `pendencia`.
 */
export const pendencyOf = (
  answer: Partial<Pendency> & { pendencia?: Partial<Pendency> },
  isOrder: boolean,
): Pendency | undefined => pendencyIn(answer.pendencia ?? (isOrder ? answer : undefined));
