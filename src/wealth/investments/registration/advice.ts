import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { type TypeCall, validateProfile } from '../profile/gate';
import type { InvestorProfile } from '../profile/operations';
import { type RegistrationCheck, validateRegistration } from './check';

type Advice = RegistrationCheck & { typeCall: TypeCall };

export const FOR_GOALS: Advice = { typeCall: 'GOALS', module: 'a assessoria' };
export const FOR_SIMULATOR: RegistrationCheck = { module: 'o simulador de investimentos' };
export const FOR_ADVISORY: Advice = { typeCall: 'ADVISORY', module: 'a assessoria' };

/** Customers who came by a link and give up leave the area. */
const exitOf = (smartLink?: boolean) => (smartLink ? () => KovBundleNavigation.closeBundle() : undefined);

/** The simulator only needs the profile for its suggestions, and asks for it then. */
export const maySimulate = (navigation: Navigation, smartLink?: boolean) =>
  validateRegistration(navigation, { ...FOR_SIMULATOR, goBackAction: exitOf(smartLink) });

/** Investment advice needs the customer's profile and an up-to-date registration. Returns the profile if both exist. */
export async function mayBeAdvised(
  navigation: Navigation,
  { typeCall, ...check }: Advice,
  smartLink?: boolean,
): Promise<InvestorProfile | undefined> {
  const goBackAction = exitOf(smartLink);
  const profile = await validateProfile(navigation, { typeCall, hideDismiss: true, goBackAction });
  return profile && (await validateRegistration(navigation, { ...check, goBackAction })) ? profile : undefined;
}
