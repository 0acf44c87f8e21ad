import type { FlowProps } from '@/journeys/flow/flow';
import { useModuleEntry } from '@/journeys/flow/useModuleEntry';
import type { AuthorizationGate } from './gates';

/** The way into a sale that is a module, once past its gate. */
export const useSaleEntry = (module: string, props: FlowProps, gate?: AuthorizationGate): null =>
  useModuleEntry(module, props, gate && (() => gate().isUserFinancialTransactionAuthorized));
