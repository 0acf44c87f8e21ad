/*
 * Defines where the Pix home can lead: the cards at the top, the sheet of further options and the
 * list below the tabs. A target is either a screen record or a function that receives the
 * navigation, for instance to open a sheet first. The cards are computed from the Situation that
 * the hub passes in. The other entries are constants, so their conditions are functions, which ask
 * for pilots and the type of account when needed and not when the module loads.
 */
import { AccessibilityUtil } from '@/core/device';
import { FeatureFlag, inPilot } from '@/core/features';
import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { type Choice, choose } from '@/journeys/asking/choose';
import { canOpen, type Entry, isOffered, openEntry } from '@/journeys/entries';
import { APPLICATION_FLUX_TYPE, FLUX_NAVIGATION_PARAM_NAME, goToRegistrationFlux, offerRegistration } from '../keys';
import { passesPilot } from '../shared/pilots';
import { pixProfile } from '../shared/profile';
import { OPERATION_TYPE, type OperationType, SCREEN_NAMES } from '../shared/tables';
import { reportOption, reportSheet } from './events';
import { showIntroduction } from './greetings';
import { PIX_OSTREL } from './journeys';

// All destinations of the Pix home.

/** Shows the entries that this customer can use in a sheet. */
async function offer(head: Omit<Choice<Entry>, 'options'>, entries: Entry[], navigation: Navigation) {
  // Reported before the choice, so a sheet that is closed without one counts too.
  reportSheet();
  // Each option carries its whole entry as the value, so the choice can be opened directly,
  // without a search by id.
  const chosen = await choose({ ...head, options: entries.filter(isOffered).map((value) => ({ ...value, value })) });
  if (chosen) openEntry(chosen, navigation);
}

/**
 * False only if the profile spares screen readers and one is switched on.
 */
const offersCamera = () => !(pixProfile().hub.sparesScreenReaders && AccessibilityUtil.isScreenReaderEnabled());

export interface Situation {
  safeMode?: boolean;
  /** The customer is a business that hands out cash. */
  isCashAgent: boolean;
  /** Undefined until it has been loaded. */
  keyCount?: number;
  /**
   * Becomes the badge on the card of the keys.
   */
  keysToDo?: number;
}

/**
 * The first card opens a sheet with two ways to pay, the second goes straight to the camera. Both
 * mentions of the camera spread the same object, so it disappears from the sheet and from the
 * cards together. The safeMode flag travels in the screen records, so the next screen learns of
 * it.
 */
function paying({ safeMode }: Situation): Entry[] {
  const central = screenRecord(SCREEN_NAMES.PIX_PAYMENT_CENTRAL, { safeMode });
  const camera = {
    iconName: 'qr-code-reader',
    visibleWhen: offersCamera,
    target: screenRecord(SCREEN_NAMES.PIX_READ_QRCODE, { safeMode }),
  };
  const ways = [
    { id: 'central', label: 'Transferir para chave ou conta', iconName: 'data-transfer-1', target: central },
    { id: 'code', label: 'Pagar um QR Code', ...camera },
  ];
  const head = { lead: 'PAGAR OU TRANSFERIR', title: 'Como quer fazer este Pix?' };
  return [
    {
      id: 'pay',
      label: 'Pagar ou transferir',
      iconName: 'paperplane',
      target: (navigation) => void offer(head, ways, navigation),
    },
    { id: 'code', label: 'Ler QR Code', ...camera },
  ];
}

const charging = (type?: OperationType) => screenRecord('PixQRCodeGenerate', { type });
/**
 * Several entries spread this one and replace its label, description or target, but keep the id. A
 * change here reaches all of them.
 */
const charge: Entry = { id: 'charge', label: 'Cobrar', iconName: 'banking-money-receive', target: charging() };

/**
 * Offered only to businesses that hand out cash and pass the pilot; see receiving.
 */
const waysToCharge: Entry[] = [
  { ...charge, label: 'Criar cobrança', description: 'Receber com QR Code' },
  {
    id: 'change',
    label: 'Pix Troco',
    description: 'Vender e dar troco em dinheiro',
    iconName: 'coins',
    target: charging(OPERATION_TYPE.REQUEST_CHANGE_QR_CODE),
  },
  {
    id: 'withdrawal',
    label: 'Pix Saque',
    description: 'Oferecer saque no seu caixa',
    iconName: 'money-note',
    target: charging(OPERATION_TYPE.REQUEST_WITHDRAWAL_QR_CODE),
  },
];

/**
 * Picks one card by the kind of customer. Brotal customers request money, cash agents in the pilot
 * choose from a sheet, and everybody else goes directly to the charge.
 */
function receiving({ isCashAgent, keyCount }: Situation): Entry {
  if (KovUser.isBrotal()) {
    const offerKey = (navigation: Navigation) => {
      reportSheet();
      void offerRegistration('requestMoney', navigation);
    };
    // Compares with 0 exactly, because an undefined count means that it isn't loaded yet. With 0
    // keys the customer is offered a registration; with undefined or 3 the request screen opens.
    return { ...charge, label: 'Pedir dinheiro', target: keyCount === 0 ? offerKey : screenRecord('PixRequestMoney') };
  }
  // Both conditions are needed: a cash agent outside the pilot gets the plain charge without a
  // sheet.
  if (!isCashAgent || !passesPilot(pixProfile().cashChargePilot)) return charge;
  return { ...charge, target: (navigation) => void offer({ title: 'Como quer receber?' }, waysToCharge, navigation) };
}

const keys: Entry = { id: 'keys', label: 'Minhas chaves Pix', iconName: 'user-key', target: screenRecord('DictKeyManagement') };

/** The most important functions. In safe mode only payments are possible. */
export const getCardList = (situation: Situation): Entry[] =>
  situation.safeMode
    ? paying(situation)
    : [...paying(situation), receiving(situation), { ...keys, label: 'Minhas chaves', badge: situation.keysToDo }];

/**
 * Used in the sheet and, with a description added, below the tabs. The spread keeps the condition
 * and the event the same in both places.
 */
const limits: Entry = {
  id: 'limits',
  label: 'Meus limites Pix',
  iconName: 'file-dollar-1',
  // Visible to everybody unless the profile has isFirstForm. In that case the feature must be
  // enabled and the customer must not be a company.
  visibleWhen: () => !pixProfile().hub.isFirstForm || (FeatureFlag.isFeatureEnabled('LIMITES_PIX') && !KovUser.isPJ()),
  event: () => reportOption('MY_LIMITS'),
  target: screenRecord('ConsultLimits', { [FLUX_NAVIGATION_PARAM_NAME]: APPLICATION_FLUX_TYPE.PORTABILITY }),
};

const automatic: Entry = {
  id: 'automatic',
  label: 'Pix Automático',
  iconName: 'calendar-sync',
  // Needs the pilot and a profile without isFirstForm, so the sheet and the list below the tabs
  // leave it out together.
  visibleWhen: () => !pixProfile().hub.isFirstForm && inPilot('PIX_RECURRENT_BUSINESS_PAYMENT'),
  event: () => reportOption('PAX'),
  target: PIX_OSTREL.automatic,
};

const portability: Entry = {
  id: 'portability',
  label: 'Solicitar portabilidade de chave',
  iconName: 'hotel-luggage',
  target: (navigation) => goToRegistrationFlux(navigation, APPLICATION_FLUX_TYPE.PORTABILITY),
};

/**
 * All four are passed in, and offer removes those that this customer can't use.
 */
export const showMoreOptions = (navigation: Navigation) =>
  offer({ title: 'Mais opções' }, [limits, keys, portability, automatic], navigation);

/** All other functions, below the tabs. */
export const furtherEntries: Entry[] = [
  { ...charge, description: 'Receber com QR Code', visibleWhen: () => KovUser.isBrotal() },
  {
    id: 'received',
    label: 'Cobranças recebidas',
    description: 'O que pediram para você pagar',
    iconName: 'banking-bill-receive',
    visibleWhen: () => inPilot('PIX_COBRANCAS_RECEBIDAS'),
    target: screenRecord('PixReceivedRequests'),
  },
  {
    id: 'periodic',
    label: 'Pix periódicos',
    description: 'Agendados que se repetem',
    iconName: 'banking-transfer-reccuring',
    visibleWhen: () => !KovUser.isPJ(),
    target: screenRecord('PixPeriodicTransactions'),
  },
  { ...automatic, description: 'Contas que se pagam sozinhas' },
  { ...limits, description: 'Quanto enviar de dia e à noite' },
  {
    id: 'nfc',
    label: 'Pix por aproximação',
    description: 'Pagar na maquininha',
    iconName: 'mobile-phone',
    target: screenRecord('PixNfc'),
  },
];

export function onPressPixKnowMore(navigation: Navigation) {
  // Tried in this order. If the pilot is on but the page of questions can't be opened, the last
  // branch still shows the app's own answers.
  if (pixProfile().hub.isFirstForm) showIntroduction();
  else if (inPilot('PIX_OSTREL_FAQ') && canOpen(PIX_OSTREL.questions)) void open(PIX_OSTREL.questions, navigation);
  else navigation.navigate('PixKnowMore');
}
