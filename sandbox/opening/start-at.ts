import type { Task } from '@/onboarding/core/tasks';
import { startSandbox } from '../start';
import { PRODUCTS, type Product } from './products';
import { begin, describe, type OpeningRequest } from './requests';
import { skipTo } from './tasks';

interface Start {
  product?: Product;
  cpf?: string;
  /** Leaves what the tasks before would have left. */
  prepare?(request: OpeningRequest): void;
}

/** For tests: a fresh sandbox, in which Joana's request has come to this task. */
export function requestAt(task: Task, { product = PRODUCTS.digital, cpf = '52998224725', prepare }: Start = {}) {
  const { bank, phone } = startSandbox();
  const request = begin(bank, product, { cpf, name: 'JOANA REIS' });
  skipTo(request, task);
  prepare?.(request);
  return { bank, phone, request, answer: describe(request) };
}
