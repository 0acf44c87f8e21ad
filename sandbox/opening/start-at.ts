import type { Task } from '@/onboarding/core/tasks';
import { startSandbox } from '../start';
import { PRODUCTS, type Product } from './products';
import { begin, describe, type OpeningRequest } from './requests';
import { skipTo } from './tasks';

interface Start {
  product?: Product;
  cpf?: string;
  /** Creates the data that earlier tasks would have stored. */
  prepare?(request: OpeningRequest): void;
}

/** For tests: creates a new sandbox in which Joana's application has reached this task. */
export function requestAt(task: Task, { product = PRODUCTS.digital, cpf = '52998224725', prepare }: Start = {}) {
  const { bank, phone } = startSandbox();
  const request = begin(bank, product, { cpf, name: 'JOANA REIS' });
  skipTo(request, task);
  prepare?.(request);
  return { bank, phone, request, answer: describe(request) };
}
