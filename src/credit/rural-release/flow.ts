import { defineFlow, type FlowProps, type Journey, useFlow } from '@/journeys/flow/flow';
import type { SellerDraft } from '../shared/seller/seller';
import type { CreditDestination, EditableOperation } from './records';
import type { Place } from './request/place';
import type { Borrower } from './request/recipients';

/** Kept from the opening of the release screens until they are closed. */
export interface ReleaseDraft {
  /** Opened from the rural credit area. The assistant is then shown here too. */
  fluxoAgro: boolean;
  /** If set, only this loan is shown. */
  numeroUnicoOperacao?: number;
  realizaLiberacaoSemiautomatica: boolean;
  codigoTipoParticularidade?: number;

  operacaoPassivelEdicao?: EditableOperation;
  borrower?: Borrower;
  /** The customer has made choices that haven't been sent to the bank. */
  hasChanges?: boolean;
  /** The instalment for which the customer is choosing recipients. */
  place?: Place;
  destinacaoEmEdicao?: CreditDestination;
  /** What has been entered about a new supplier. */
  seller?: SellerDraft;

  numeroSolicitacaoLiberacao?: number;
}

export const releaseFlow = defineFlow<ReleaseDraft>({
  steps: [
    { name: 'ReleasableOperationsScreen' },
    { name: 'SelectionOfFinancedEnterprisesScreen' },
    { name: 'ListOfCreditDestinationsScreen' },
    { name: 'SelectionOfAllowedReceiverTypesScreen' },
    {
      name: 'SelectionOfDestinationCreditScreen',
      dependsOn: ({ place, destinacaoEmEdicao: destination }) => [
        place,
        destination?.numeroSequencialDestinacaoSolicitacao,
        destination?.codigoControleDestinacaoCredito,
        destination?.codigoTipoDestinatario,
      ],
    },
    { name: 'DetailsOfCreditDestinationScreen' },
    { name: 'SummaryReleaseRequestScreen' },
    { name: 'InsuranceCreditScreen' },
  ],
});

/** For the screens with the customer's choices. Also returns the loan that is being edited. */
export function useEditing(props: FlowProps) {
  const flow = useFlow(releaseFlow, props);
  const { operacaoPassivelEdicao: operation, place = { enterprise: 0, subcontract: 0, instalment: 0 } } = flow.draft;
  if (!operation) throw new Error(`${props.route.name} was opened without an operation`);
  return { ...flow, operation, place };
}

/** Like `useEditing`, but also returns the recipient that is being edited. */
export function useDestination(props: FlowProps) {
  const editing = useEditing(props);
  const { destinacaoEmEdicao: destination } = editing.draft;
  if (!destination) throw new Error(`${props.route.name} was opened without a destination`);
  return { ...editing, destination };
}

export type ReleaseControls = Pick<Journey<ReleaseDraft>, 'draft' | 'change' | 'goTo' | 'finish'>;
