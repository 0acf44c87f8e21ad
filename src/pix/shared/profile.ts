import { BASE_BUNDLE, BUNDLES, frontBundle } from '@/core/bundles';
import type { PILOT_CONSTANTS } from './pilots';

type Pilot = keyof typeof PILOT_CONSTANTS;

interface StatementProfile {
  /** Needed for the newer list of a month. Without a pilot, everybody has it. */
  listPilot?: Pilot;
  /** Payments that wait for a signature say so, and can't be opened. */
  knowsSignatures: boolean;
  /** Rows contain the fee and have other texts for the state. Screen readers read them as a sentence. */
  hasClassicRows: boolean;
  /**
   * How the details find out about a dispute: with the newer operation for customers in the pilot, always with the older one, or
   * never.
   */
  med: 'by pilot' | 'older' | 'none';
  /** Needed for charge, comment and schedule in the details of a payment. Without a pilot, they are always shown. */
  sentDetailsPilot?: Pilot;
  /** Uses the older service for details, and always shows amount, date and comment. */
  hasPlainDetails: boolean;
}

interface HubProfile {
  /** Topic for reporting a pasted code to analytics. */
  pasteEvent: 'PASTE_KEY_FROM_MEMORY' | 'MORE_OPTIONS';
  /** Hides the camera if a screen reader is on. */
  sparesScreenReaders: boolean;
  /**
   * The first version of the home. It reports no sheets, accepts every type of account, explains Pix in a sheet, and only has
   * limits if they are switched on.
   */
  isFirstForm: boolean;
}

/** Payments can start in three bundles, which all use the same screens. This describes how they differ. */
interface PixProfile {
  /** With this pilot, recipients are looked up at the newer address. */
  payeePilot: Pilot;
  /** The newer look-up has a separate member for the identifier of the payment. */
  payeeReservesPayment: boolean;
  /** With this pilot, one service reserves the identifiers for all dates. */
  endToEndPilot?: Pilot;
  /** Uses the older services for recent recipients, checks and receipts. */
  hasOlderServices: boolean;
  /** Without this pilot, payment accounts use their old code. If it is absent, they never do. */
  accountKindsPilot?: Pilot;
  /** Needed for change and withdrawals. Without a pilot, everybody can use them. */
  cashPilot?: Pilot;
  /** Needed for creating codes for change and withdrawals. */
  cashChargePilot?: Pilot;
  /** Needed for changing a charge and for choosing its expiry. */
  dynamicChargePilot?: Pilot;
  /** Without this pilot, the older service calculates what a charge costs on the day of the payment. */
  pricingPilot?: Pilot;
  /** Sends how the screen was touched, which helps to detect a remote-controlled phone. */
  tellsTouch: boolean;
  normalisesComment: boolean;
  /** Replaces the standard questions for the amount. */
  valueTitle?: string;
  /** With this pilot, requests by dependants have their own question. */
  dependantPilot?: Pilot;
  /** Shows an explanation on the screen of received charges. */
  explainsReceivedRequests: boolean;
  hasContextOffer: boolean;
  paysByCard: boolean;
  /** Offers instalments: the bank pays immediately, and the customer repays it. */
  paysInInstalments: boolean;
  /** After a number of times, the whole highlight of instalments disappears and not only its hint. */
  highlightEnds: boolean;
  /** Reports the amount to analytics together with the chosen plan. */
  reportsLoanAmount: boolean;
  /** The result of a payment in instalments calls it a transfer. */
  callsLoanTransfer: boolean;
  repeats: boolean;
  /** Without a Pix home, customers return to where the payment started. */
  hasHub: boolean;
  /** The result is called a summary, and shows how the payment was started. */
  hasSummaryResult: boolean;
  statement: StatementProfile;
  /** The screen for the night period starts with an explanation, and loads the options only when they are needed. */
  explainsNightFirst: boolean;
  hub: HubProfile;
}

const pix: PixProfile = {
  payeePilot: 'PIX_DICT_ESTATISTICA',
  payeeReservesPayment: true,
  endToEndPilot: 'PIX_END_TO_END',
  hasOlderServices: false,
  tellsTouch: true,
  normalisesComment: true,
  explainsReceivedRequests: true,
  hasContextOffer: true,
  paysByCard: true,
  paysInInstalments: true,
  highlightEnds: false,
  reportsLoanAmount: true,
  callsLoanTransfer: false,
  repeats: true,
  hasHub: true,
  hasSummaryResult: false,
  statement: { knowsSignatures: true, hasClassicRows: false, med: 'by pilot', hasPlainDetails: false },
  explainsNightFirst: false,
  hub: { pasteEvent: 'PASTE_KEY_FROM_MEMORY', sparesScreenReaders: false, isFirstForm: false },
};

const insurance: PixProfile = {
  ...pix,
  payeePilot: 'PIX_QUERY_BACEN_TELEMETRIA',
  payeeReservesPayment: false,
  hasOlderServices: true,
  dependantPilot: 'PIX_COBRANCAS_RECEBIDAS',
  explainsReceivedRequests: false,
  paysByCard: false,
  highlightEnds: true,
  reportsLoanAmount: false,
  callsLoanTransfer: true,
  repeats: false,
  hub: { pasteEvent: 'MORE_OPTIONS', sparesScreenReaders: true, isFirstForm: false },
  statement: {
    ...pix.statement,
    listPilot: 'PIX_LISTA_MOVIMENTACOES',
    knowsSignatures: false,
    med: 'older',
    sentDetailsPilot: 'PIX_DETALHES_TRANSACOES',
  },
};

const base: PixProfile = {
  ...insurance,
  payeePilot: 'PIX_CONSULTA_DICT',
  endToEndPilot: undefined,
  accountKindsPilot: 'PIX_DOMINIO_TIPO_CONTA',
  cashPilot: 'PIX_SAQUE',
  cashChargePilot: 'PIX_GERAR_SAQUE_TROCO',
  dynamicChargePilot: 'PIX_QRCODE_DINAMICO',
  pricingPilot: 'PIX_FIX_DECODIFICA',
  tellsTouch: false,
  normalisesComment: false,
  valueTitle: 'Qual é o valor e para quando é a transferência?',
  hasContextOffer: false,
  paysInInstalments: false,
  hasHub: false,
  hasSummaryResult: true,
  statement: { ...insurance.statement, hasClassicRows: true, med: 'none', hasPlainDetails: true },
  explainsNightFirst: true,
  hub: { ...insurance.hub, isFirstForm: true },
};

const hosts = new Map([
  [BUNDLES.SEGUROS, insurance],
  [BASE_BUNDLE, base],
]);

/** A parameter for opening the Pix bundle. It is valid until the bundle closes. */
export interface Host {
  /** The bundle whose profile applies, by default that of the Pix area. */
  begunIn?: string;
}

export const pixProfile = (): PixProfile => hosts.get((frontBundle()?.params as Host | undefined)?.begunIn ?? '') ?? pix;
