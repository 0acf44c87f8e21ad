import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { BUNDLES } from '@/core/bundles';
import type { Navigate } from '@/core/navigation';

/** Opens the first screen of the paid SMS notifications, depending on the number of the customer's phones. */
export function nextScreen(navigate: Navigate, limit: number, phones: object[]): Promise<boolean> {
  const open = (screen: string, params: object) =>
    AuthorizedBundleNavigation.navigateBundle(BUNDLES.ATENDIMENTO, screen, { params }, navigate);
  if (phones.length > limit) return open('ChoosePhones', { phoneNumber: phones });
  if (phones.length === limit) return open('PersonalizeNotifications', { params: phones[0] });
  return open('ActivateNotifications', { params: { haveMoreThanOnePhoneNumber: false }, screen: 'HomeTabContainer' });
}
