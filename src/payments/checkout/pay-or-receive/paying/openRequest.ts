import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { kit } from '@/core/ports';
import { KovUser } from '@/core/user';

/** Opens a request by its link or QR code, after a login if necessary. */
export function openRequest(qrcode: string, navigation: Navigation) {
  if (KovUser.isPJ()) return kit().KovAlert.alert('Solicitações são pagas apenas por contas de pessoa física.');
  const target = screenRecord('PayOrReceiveCheckout', { qrcode });
  void open({ ...target, audiences: ['pf', 'nc'], loginRequired: true, checkAuthorization: true }, navigation);
}
