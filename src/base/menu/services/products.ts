import { LogoutService, toPF, toPJ } from '@/base/login';
import { BundleManager } from '@/core/bundles';
import { FeatureFlag } from '@/core/features';
import { KovNavigation, type Route, routeTo, type ScreenFor } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { run } from '@/journeys/task/run';

const companyOpening = () => (FeatureFlag.isFeatureEnabled('PILOTO_PJ_ACD') ? 'OnboardingPJPiloto' : 'OnboardingPJ');

interface Product extends Pick<Entry, 'id' | 'label' | 'description' | 'iconName'> {
  /** The first screen for opening this kind of account. */
  opening(): ScreenFor;
  /** Switches the phone to this kind of customer. */
  switchLogin(): Promise<unknown>;
}

const entryOf = ({ opening, switchLogin, ...product }: Product): Entry => ({
  ...product,
  target: (navigation) =>
    void run(async () => {
      await new BundleManager().updateBundleLogin(true);
      await switchLogin();
      navigation.navigate(opening());
    }),
});

const products: Product[] = [
  {
    id: 'ONBOARDING',
    label: 'Conta para você',
    description: 'Abra pelo celular, sem ir à agência.',
    iconName: 'ui-user',
    opening: () => 'OnboardingLgpd',
    switchLogin: toPF,
  },
  {
    id: 'ONBOARDING_PJ',
    label: 'Conta para sua empresa',
    description: 'De MEI a empresas maiores.',
    iconName: 'building',
    opening: companyOpening,
    switchLogin: toPJ,
  },
];
export const productsData = products.map(entryOf);

/**
 * For persons who are logged in and want to open a company account. The phone can only represent one kind of customer at a time,
 * so they are logged out first. `first` can be a later screen of the journey.
 */
export async function switchToCompanyOpening(first: Route = routeTo(companyOpening())): Promise<void> {
  const routes = [routeTo('LoginContainer'), first];
  LogoutService.logout();
  await toPJ();
  KovNavigation.reset(1, routes);
}
