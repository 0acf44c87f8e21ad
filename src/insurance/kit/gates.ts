import { AccountManagerPersistenceAS } from '@/core/accounts';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { KovBundleNavigation } from '@/core/bundles';
import { KovRenderer } from '@/core/navigation';
import { closeInsuranceFlow } from './exits';

/** A phone that may not move money is handed to a screen of the shell. */
const gateTo = (action: string, leave: () => void) => () => {
  const isUserFinancialTransactionAuthorized = AuthorizedBundleNavigation.isAuthorized();
  if (!isUserFinancialTransactionAuthorized) {
    KovRenderer.render(action);
    leave();
  }
  return { isUserFinancialTransactionAuthorized };
};

export const residentialAuthorizationGate = gateTo('tela/SeguroResidencial/entrada', closeInsuranceFlow);
export const protectionAuthorizationGate = gateTo('tela/AutorizacaoParaTransacoesFinanceiras/entrada', () =>
  KovBundleNavigation.closeBundle(),
);

export const checkUserInPilot = (name?: string): boolean =>
  Boolean(name && AccountManagerPersistenceAS.isDataLoaded() && AccountManagerPersistenceAS.isFeaturePilot(name));

export const ProtectionHiringPilot = Object.freeze({
  CONTRATACAO_KOV_PROTECAO(): boolean {
    try {
      AccountManagerPersistenceAS.loadClients().catch(() => {});
      return AccountManagerPersistenceAS.isFeaturePilot('CONTRATACAO_KOV_PROTECAO');
    } catch {
      return false;
    }
  },
});
