import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';

/** Opens a request by its link or QR code, after a login if necessary. */
export function openRequest(qrcode: string, navigation: Navigation) {
  const target = screenRecord('PayOrReceiveCheckout', { qrcode });
  void open({ ...target, audiences: ['pf', 'nc'], loginRequired: true, checkAuthorization: true }, navigation);
}
