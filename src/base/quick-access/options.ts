/*
 * Builds the table of shortcuts as plain data, each with an id, a label, an icon and a target. A
 * target names a screen, a bundle, or a screen within a bundle, and the small helpers below keep
 * these forms alike. The order of the rows matters, since the first ones serve as the default.
 */
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, type ScreenFor, screenRecord } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';

/**
 * For shortcuts that name no screen inside the bundle.
 */
const bundle = (targetBundle: string) => ({ type: NavigationTypes.SCREEN, targetBundle });
/**
 * The spread comes first, so the given bundle replaces one from the screen's record.
 */
const inBundle = (targetBundle: string, target: ScreenFor) => ({ ...screenRecord(target), targetBundle });

/**
 * Both investment rows share this id, so a saved "invest" fits either. The two payment rows share
 * only their label and are told apart by their ids.
 */
const invest = { id: 'invest', label: 'Investir', iconName: 'business-graph-line' };

/** All possible shortcuts. Each customer gets those whose screen is for them. The first ones are shown until the customer chooses. */
export const quickAccessOptions: Entry[] = [
  { id: 'pix', label: 'Pix', iconName: 'fin-pix', target: inBundle(BUNDLES.PIX, 'PixInitial') },
  { id: 'payments', label: 'Pagar', iconName: 'barcode', target: screenRecord('PaymentCentral') },
  { id: 'companyPayments', label: 'Pagar', iconName: 'barcode', target: screenRecord('PaymentPJ') },
  { id: 'transfer', label: 'Transferir', iconName: 'data-transfer', target: screenRecord('TransferCentralScreen') },
  { id: 'cards', label: 'Cartões', iconName: 'credit-card', target: screenRecord('CardTimeline') },
  { id: 'statement', label: 'Extrato', iconName: 'item-receive-details', target: bundle(BUNDLES.EXTRATO) },
  { ...invest, target: bundle(BUNDLES.INVESTIMENTO) },
  { ...invest, target: inBundle(BUNDLES.INVESTIMENTO, 'KovCashIndexScene') },
  { id: 'loans', label: 'Empréstimo', iconName: 'money-note-coin', target: bundle(BUNDLES.CREDITO) },
  { id: 'insurance', label: 'Seguros', iconName: 'ui-fave', target: bundle(BUNDLES.SEGUROS) },
  { id: 'qrCode', label: 'Ler QR Code', iconName: 'qr-code-reader', target: inBundle(BUNDLES.PIX, 'PixReadQRCode') },
  { id: 'pendencies', label: 'Pendências', iconName: 'transacao-pendente', target: screenRecord('PendingSignatures') },
  { id: 'help', label: 'Ajuda', iconName: 'ui-chat', target: screenRecord('CustomerServiceListScreen') },
  { id: 'registration', label: 'Cadastro', iconName: 'user-information', target: screenRecord('ProfileMenu') },
  { id: 'settings', label: 'Ajustes', iconName: 'ui-settings', target: screenRecord('GeneralSettings') },
];
