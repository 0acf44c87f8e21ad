import { track } from '@/core/analytics';
import { FeatureFlag, inPilot } from '@/core/features';
import { KovRNPlatform } from '@/core/shell';

const isInPilot = (pilot: string) => inPilot(`${pilot}_${KovRNPlatform.getPlatform().toUpperCase()}`);

/** Both the server's switch and the pilot for this platform must be on. The result is reported to analytics. */
function decide(pilot: Record<string, boolean>): boolean {
  const params = { useFacetecQel: FeatureFlag.isFeatureEnabled('USAR_FACETEC'), ...pilot };
  track({ category: 'FACETEC_FLAGS_QEL', action: 'PerformInitialSteps', name: 'FACETEC_FLAGS', params });
  return Object.values(params).every(Boolean);
}

/** Whether the FaceTec service is used for recognising faces, when a device is released and when a login is confirmed. */
export const FacetecFlags = {
  checkIfSOIsEnabled: () => isInPilot('HABILITA_FACETEC'),
  useFacetec: () => decide({ isSOEnabled: FacetecFlags.checkIfSOIsEnabled() }),
  checkIfSOIsAuthEnabled: () => isInPilot('HABILITA_FACETEC_AUTENTICACAO'),
  useFacetecAuth: () => decide({ isSOAuthEnabled: FacetecFlags.checkIfSOIsAuthEnabled() }),

  onForwardToTAAInstructions(isAssessingRisk: boolean): void {
    const name = isAssessingRisk ? 'RISK_ASSESSMENT' : 'RETRIEVING_VSK_TOKEN';
    track({ category: 'LiberacaoDigital', action: 'GeoLocationUsageBottomSheet', name });
  },
};
