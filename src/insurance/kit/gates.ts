import { useEffect, useState } from 'react';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { AuthorizedBundleNavigation, openNativeRelease, settleStatus } from '@/core/authorisation';
import { KovBundleNavigation } from '@/core/bundles';
import { inPilot } from '@/core/features';
import { KovRenderer } from '@/core/navigation';
import type { FlowProps } from '@/journeys/flow/flow';
import { useModuleEntry } from '@/journeys/flow/useModuleEntry';
import { closeInsuranceFlow } from './exits';

/** If the phone isn't authorised, opens a native screen instead. */
const gateTo = (openNative: () => unknown, leave: () => void) => () => {
  const isUserFinancialTransactionAuthorized = AuthorizedBundleNavigation.isAuthorized();
  if (!isUserFinancialTransactionAuthorized) {
    void openNative();
    leave();
  }
  return { isUserFinancialTransactionAuthorized };
};

export const residentialAuthorizationGate = gateTo(
  () => KovRenderer.render('tela/SeguroResidencial/entrada'),
  closeInsuranceFlow,
);
export const protectionAuthorizationGate = gateTo(openNativeRelease, () => KovBundleNavigation.closeBundle());
/** For all other products sold in the insurance bundle. */
export const insuranceAuthorizationGate = gateTo(openNativeRelease, closeInsuranceFlow);

export type AuthorizationGate = ReturnType<typeof gateTo>;

/** For the first screen of a sale, which mustn't load anything until this returns true. */
export function useGate(gate: AuthorizationGate): boolean {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    let isHere = true;
    async function pass() {
      await settleStatus();
      if (isHere) setOpen(gate().isUserFinancialTransactionAuthorized);
    }
    // Wait, because navigation only works once the stack has shown its first screen.
    const timer = setTimeout(pass);
    return () => {
      isHere = false;
      clearTimeout(timer);
    };
  }, [gate]);
  return isOpen;
}

/** For a screen that leads into the module of a sale. */
export const useSaleEntry = (module: string, props: FlowProps): null =>
  useModuleEntry(useGate(insuranceAuthorizationGate) && module, props);

export const checkUserInPilot = inPilot;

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
