/*
 * Lets customers pick a Pix operation or scan a code first, and leaves the result as a pending
 * operation before the login starts. Each path ends in the same order: leaveForPix, then a report
 * to analytics, then logIn. If logIn came first, the operation might not be there in time.
 */
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE, findBusinessOwner } from '@/core/bundles';
import { AccessibilityUtil } from '@/core/device';
import { KovNavigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { choose } from '@/journeys/asking/choose';
import { leaveOperation } from './leaveOperation';

/**
 * The Piwik event goes out on each call, the Firebase event only if a second name is given.
 */
function report(name: string, firebase?: string) {
  const events = AnalyticsCentral.getInstance();
  events.sendPiwikEvent('AccountSelect', 'CLICK', name);
  if (firebase) events.sendFirebaseEvent(firebase);
}

const leaveForPix = (operation: { opr: string; qrcode?: string; origin?: string }) =>
  leaveOperation({ ...operation, pixFromLogin: true });

/** Each option with the screen that it needs. */
const ways = [
  { label: 'Pagar ou transferir', opr: 'Pixpagaroutransferircompix', event: 'PAGAR_TRANSFERIR', screen: 'PixPaymentCentral' },
  { label: 'Receber', opr: 'Pixrecebercompix', event: 'RECEBER', screen: 'PixQRCodeGenerate' },
  { label: 'Ler um QR Code', opr: 'Pixlerumqrcode', event: 'LER_QR_CODE', screen: 'PixReadQRCode' },
  { label: 'Pix Copia e Cola', opr: 'Pixpixcopiaecola', event: 'COPIA_COLA', screen: 'PixInitial' },
  { label: 'Pix por aproximação', opr: 'PixNfc', event: 'NFC', firebase: 'QUICK_ACCESS_NFC', screen: 'PixNfc' },
];

/** Lets the customer choose a Pix operation first, and log in for it afterwards. */
export async function openPix(logIn: () => void) {
  // With a screen reader there is no list to choose from: the login starts at once, with pixQRCode
  // pending.
  if (AccessibilityUtil.isScreenReaderEnabled()) {
    leaveForPix({ opr: 'pixQRCode' });
    report('PIX||QUICK_ACCESS||ACCESSIBILITY', 'PIX||QUICK_ACCESS||ACCESSIBILITY');
    return logIn();
  }
  report('PIX||QUICK_ACCESS', 'PIX||QUICK_ACCESS');
  // Promise.all keeps the order of ways, so owners[place] belongs to the option at the same place.
  // The filter below relies on this and drops options whose screen has no owner.
  const owners = await Promise.all(ways.map(({ screen }) => findBusinessOwner(screen)));
  const offered = ways.filter((_, place) => owners[place]);
  const way = await choose({ title: 'Pix', options: offered.map((value) => ({ label: value.label, value })) });
  // Without a choice, nothing is left pending and no login starts.
  if (!way) return;
  leaveForPix({ opr: way.opr });
  report(`PIX||QUICK_ACCESS||${way.event}`, way.firebase);
  logIn();
}

/** Scans the code before the login, so that the payment opens right after it. */
export function openPixQrCode(logIn: () => void) {
  report('PIX||QUICK_ACCESS||QRCODE', 'QUICK_ACCESS_QRCODE');
  // The scanner passes on just the code, so logIn is bound to the callback here.
  const fastPixCallback = (qrcode: string) => payAfterLogin(qrcode, logIn);
  const target = { ...screenRecord('QRCode'), targetBundle: BASE_BUNDLE, audiences: ['pf', 'pj'] as ('pf' | 'pj')[] };
  void open(
    { ...target, loginRequired: false, checkAuthorization: false, params: { fastPixCallback } },
    KovNavigation.navigation,
  );
}

/**
 * Leaves the scanned code for the home, then starts the login.
 */
export function payAfterLogin(qrcode: string, logIn: () => void) {
  leaveForPix({ opr: 'pixQRCode', qrcode, origin: '0' });
  report('PIX||QUICK_ACCESS_QRCODE||SUCCESS', 'PIX||QUICK_ACCESS_QRCODE||SUCCESS');
  logIn();
}
