import { BUNDLES } from '@/core/bundles/names';
import type { FeatureSandbox } from '@/sandbox';

const screen = { rn: true, targetBundle: BUNDLES.PIX, loginRequired: true, checkAuthorization: true };

/** What customers can ask for before they log in. */
export const operations: FeatureSandbox['operations'] = [
  { ...screen, opr: 'pixQRCode', target: 'PixReadQRCode' },
  { ...screen, opr: 'Pixlerumqrcode', target: 'PixReadQRCode' },
  { ...screen, opr: 'Pixpagaroutransferircompix', target: 'PixPaymentCentral' },
  { ...screen, opr: 'PixNfc', target: 'PixNfc' },
  { ...screen, opr: 'Pixpixcopiaecola', target: 'PixInitial' },
];
