import type { ReleaseControls } from '../flow';
import type { AllowedRecipientType, FinancedEnterprise, ReleaseInstalment } from '../records';
import { obterNovaDestinacaoCredito } from '../request/recipients';

/** Where the bank knows the recipient, only the amount is missing. */
export function openNewOfType(type: AllowedRecipientType, instalment: ReleaseInstalment, goTo: ReleaseControls['goTo']) {
  const screen = type.beneficiarioConhecido ? 'DetailsOfCreditDestinationScreen' : 'SelectionOfDestinationCreditScreen';
  goTo(screen, { destinacaoEmEdicao: obterNovaDestinacaoCredito(instalment, type) });
}

/** A single type needs no choice. */
export function openNewDestination(
  { tiposDestinatariosPermitidos: types }: FinancedEnterprise,
  instalment: ReleaseInstalment,
  goTo: ReleaseControls['goTo'],
) {
  if (types.length === 1) openNewOfType(types[0], instalment, goTo);
  else goTo('SelectionOfAllowedReceiverTypesScreen');
}
