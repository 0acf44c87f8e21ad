import type { FlowProps } from '@/journeys/flow/flow';
import { useModuleEntry } from '@/journeys/flow/useModuleEntry';
import type { AuthorizationGate } from './gates';

/** Opens the module for a sale, after an optional check of the phone's authorisation. */
export const useSaleEntry = (module: string, props: FlowProps, gate?: AuthorizationGate): null =>
  useModuleEntry(module, props, gate && (() => gate().isUserFinancialTransactionAuthorized));
