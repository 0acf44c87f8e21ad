import { KovNavigation } from '@/core/navigation';
import { alertError, run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { differentCpfError, getInitialData } from './operations';

/** Shows the consent that another institution requests. If it can't be loaded, the customer stays on the first screen. */
export async function openAskedConsent(codigoConsentimento: string) {
  const selectedInstitution = await run(() => getInitialData({ codigoConsentimento }), openFinanceHandler);
  if (selectedInstitution)
    KovNavigation.navigation?.navigate('CardConsentConfirmation', { selectedInstitution, codigoConsentimento });
}

function openFinanceHandler(error: Error) {
  const { navigation } = KovNavigation;
  if (navigation?.canGoBack()) navigation.popToTop();
  if (!error.message.includes(differentCpfError)) return alertError(error);
  KovAlert.alert('Entre com o CPF que você usou na outra instituição.', 'INFO', 'Este pedido é de outro CPF');
}
