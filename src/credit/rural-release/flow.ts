import { defineFlow, type FlowProps, useFlow } from '@/journeys/flow/flow';
import type { CreditDestination, EditableOperation, Occurrence } from './records';
import type { Place } from './request/place';

/** The request waits for signatures. */
export interface PendingSignature {
  text: string;
  /** The customer's own is there already. */
  isSigned: boolean;
  occurrences: Occurrence[];
}

/** What one opening of the releases knows. */
export interface ReleaseDraft {
  /** It was opened from the rural credit, whose assistant then comes along. */
  fluxoAgro: boolean;
  /** Only this operation is to be released. */
  numeroUnicoOperacao?: number;
  realizaLiberacaoSemiautomatica: boolean;
  codigoTipoParticularidade?: number;

  operacaoPassivelEdicao?: EditableOperation;
  /** The customer has chosen something that the bank doesn't have yet. */
  hasChanges?: boolean;
  /** The instalment that is being divided up. */
  place?: Place;
  destinacaoEmEdicao?: CreditDestination;

  numeroSolicitacaoLiberacao?: number;
  pendenciaAssinatura?: PendingSignature;
}

export const releaseFlow = defineFlow<ReleaseDraft>({
  steps: [
    { name: 'ReleasableOperationsScreen' },
    { name: 'SelectionOfFinancedEnterprisesScreen' },
    { name: 'ListOfCreditDestinationsScreen' },
    { name: 'SelectionOfAllowedReceiverTypesScreen' },
    { name: 'SelectionOfDestinationCreditScreen' },
    { name: 'DetailsOfCreditDestinationScreen' },
    { name: 'SummaryReleaseRequestScreen' },
    { name: 'InsuranceCreditScreen' },
  ],
});

/** For the screens on which the customer chooses: with the operation that the choice belongs to. */
export function useEditing(props: FlowProps) {
  const flow = useFlow(releaseFlow, props);
  const { operacaoPassivelEdicao: operation, place = { enterprise: 0, subcontract: 0, instalment: 0 } } = flow.draft;
  if (!operation) throw new Error(`${props.route.name} was opened without an operation`);
  return { ...flow, operation, place };
}

/** As `useEditing`, with the destination that is being edited. */
export function useDestination(props: FlowProps) {
  const editing = useEditing(props);
  const { destinacaoEmEdicao: destination } = editing.draft;
  if (!destination) throw new Error(`${props.route.name} was opened without a destination`);
  return { ...editing, destination };
}

export type ReleaseControls = Pick<ReturnType<typeof useFlow<ReleaseDraft>>, 'draft' | 'change' | 'goTo' | 'finish'>;
