import type { ReleaseControls } from '../flow';
import type { AllowedRecipientType, FinancedEnterprise, ReleaseInstalment } from '../records';
import { obterNovaDestinacaoCredito } from '../request/recipients';

/** If the bank already knows the recipient, only the amount needs to be entered. */
export function openNewOfType(type: AllowedRecipientType, instalment: ReleaseInstalment, goTo: ReleaseControls['goTo']) {
  const screen = type.beneficiarioConhecido ? 'DetailsOfCreditDestinationScreen' : 'SelectionOfDestinationCreditScreen';
  goTo(screen, { destinacaoEmEdicao: obterNovaDestinacaoCredito(instalment, type) });
}

/** If only one type is possible, the choice is skipped. */
export function openNewDestination(
  { tiposDestinatariosPermitidos: types }: FinancedEnterprise,
  instalment: ReleaseInstalment,
  goTo: ReleaseControls['goTo'],
) {
  if (types.length === 1) openNewOfType(types[0], instalment, goTo);
  else goTo('SelectionOfAllowedReceiverTypesScreen');
}
