import type { ReleaseControls } from '../flow';
import type { AllowedRecipientType, FinancedEnterprise, ReleaseInstalment } from '../records';
import { isBorrower, obterNovaDestinacaoCredito } from '../request/recipients';

type Flow = Pick<ReleaseControls, 'draft' | 'goTo'>;

/** If the bank has named the borrower's account, only the amount needs to be entered. */
export function openNewOfType(type: AllowedRecipientType, instalment: ReleaseInstalment, { draft, goTo }: Flow) {
  const known = isBorrower(type) ? draft.borrower : undefined;
  const screen = known ? 'DetailsOfCreditDestinationScreen' : 'SelectionOfDestinationCreditScreen';
  goTo(screen, { destinacaoEmEdicao: obterNovaDestinacaoCredito(instalment, type, known) });
}

/** If only one type is possible, the choice is skipped. */
export function openNewDestination(enterprise: FinancedEnterprise, instalment: ReleaseInstalment, flow: Flow) {
  const { tiposDestinatariosPermitidos: types = [] } = enterprise;
  if (types.length === 1) openNewOfType(types[0], instalment, flow);
  else flow.goTo('SelectionOfAllowedReceiverTypesScreen');
}
