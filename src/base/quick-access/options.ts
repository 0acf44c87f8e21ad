import { modeOf } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, type ScreenFor, screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';

const bundle = (targetBundle: string) => ({ type: NavigationTypes.SCREEN, targetBundle });
/** Screens that spend money need a released device. */
const paying = (target: ScreenFor, targetBundle?: string) => ({
  ...screenRecord(target),
  targetBundle,
  checkAuthorization: true,
});

const isPerson = () => !KovUser.isPJ();
const hasAccount = () => ['PF', 'PJ'].includes(modeOf(KovUser.account));

/** All possible shortcuts. The first ones are shown until the customer chooses. */
export const quickAccessOptions: Entry[] = [
  { id: 'pix', label: 'Pix', iconName: 'fin-pix', visibleWhen: hasAccount, target: paying('PixInitial', BUNDLES.PIX) },
  { id: 'payments', label: 'Pagar', iconName: 'barcode', visibleWhen: isPerson, target: paying('PaymentCentral') },
  { id: 'companyPayments', label: 'Pagar', iconName: 'barcode', visibleWhen: KovUser.isPJ, target: paying('PaymentPJ') },
  { id: 'transfer', label: 'Transferir', iconName: 'data-transfer', target: paying('TransferCentralScreen') },
  { id: 'cards', label: 'Cartões', iconName: 'credit-card', target: screenRecord('CardTimeline') },
  {
    id: 'statement',
    label: 'Extrato',
    iconName: 'item-receive-details',
    visibleWhen: () => modeOf(KovUser.account) !== 'NC',
    target: bundle(BUNDLES.EXTRATO),
  },
  { id: 'invest', label: 'Investir', iconName: 'business-graph-line', target: bundle(BUNDLES.INVESTIMENTO) },
  { id: 'loans', label: 'Empréstimo', iconName: 'money-note-coin', target: bundle(BUNDLES.CREDITO) },
  { id: 'insurance', label: 'Seguros', iconName: 'ui-fave', target: bundle(BUNDLES.SEGUROS) },
  {
    id: 'qrCode',
    label: 'Ler QR Code',
    iconName: 'qr-code-reader',
    visibleWhen: hasAccount,
    target: paying('PixReadQRCode', BUNDLES.PIX),
  },
  {
    id: 'pendencies',
    label: 'Pendências',
    iconName: 'transacao-pendente',
    visibleWhen: hasAccount,
    target: screenRecord('PendingSignatures'),
  },
  { id: 'help', label: 'Ajuda', iconName: 'ui-chat', target: screenRecord('CustomerServiceListScreen') },
  {
    id: 'registration',
    label: 'Cadastro',
    iconName: 'user-information',
    visibleWhen: () => ['PF', 'NC'].includes(modeOf(KovUser.account)),
    target: screenRecord('ProfileMenu'),
  },
  { id: 'settings', label: 'Ajustes', iconName: 'ui-settings', target: screenRecord('GeneralSettings') },
];
