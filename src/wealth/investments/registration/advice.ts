import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { type TypeCall, validateProfile } from '../profile/gate';
import type { InvestorProfile } from '../profile/operations';
import { type RegistrationCheck, validateRegistration } from './check';

type Advice = RegistrationCheck & { typeCall: TypeCall };

const id = 'VALIDATE_ICVM_ID_APPLY';
export const FOR_GOALS: Advice = { id, typeCall: 'GOALS', module: 'a assessoria' };
export const FOR_SIMULATOR: Advice = { id, typeCall: 'GOALS', module: 'o simulador de investimentos' };
export const FOR_ADVISORY: Advice = { id: 'VALIDATE_ICVM_ID_TABS', typeCall: 'ADVISORY', module: 'a assessoria' };

/**
 * Investment advice needs the customer's profile and an up-to-date registration. Returns the profile if both exist. `smartLink`
 * means that customers who came by a link and give up leave the area.
 */
export async function mayBeAdvised(
  navigation: Navigation,
  { typeCall, ...check }: Advice,
  smartLink?: boolean,
): Promise<InvestorProfile | undefined> {
  const goBackAction = smartLink ? () => KovBundleNavigation.closeBundle() : undefined;
  const profile = await validateProfile(navigation, { typeCall, hideDismiss: true, goBackAction });
  return profile && (await validateRegistration(navigation, { ...check, goBackAction })) ? profile : undefined;
}
