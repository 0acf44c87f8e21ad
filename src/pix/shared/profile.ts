import { BASE_BUNDLE, BUNDLES, frontBundle } from '@/core/bundles';
import type { PILOT_CONSTANTS } from './pilots';

type Pilot = keyof typeof PILOT_CONSTANTS;

interface StatementProfile {
  /** The newer listing of a month needs this pilot. Absent: it is for everybody. */
  listPilot?: Pilot;
  /** A Pix that waits for a signature says so, and can't be opened. */
  knowsSignatures: boolean;
  /** Rows tell the fee, and the state in words of their own. A screen reader gets them as one sentence. */
  hasClassicRows: boolean;
  /** How a detail learns of a contest: by the newer consult under its pilot, always by the older one, or not at all. */
  med: 'by pilot' | 'older' | 'none';
  /** Without this pilot a sent Pix doesn't tell of its charge, comment and schedule. Absent: it always does. */
  sentDetailsPilot?: Pilot;
  /** Details come from the older service, and tell amount, day and comment whatever the pilots say. */
  hasPlainDetails: boolean;
}

interface HubProfile {
  /** The subject under which a pasted code is reported. */
  pasteEvent: 'PASTE_KEY_FROM_MEMORY' | 'MORE_OPTIONS';
  /** Whoever listens to the screen isn't offered the camera. */
  sparesScreenReaders: boolean;
  /** It reports no sheets, takes every kind of account, explains Pix in a sheet, and has limits only behind their switch. */
  isFirstForm: boolean;
}

/** Payments begin in three bundles, and all use the same screens. What each does in its own way stands here. */
interface PixProfile {
  /** The pilot that moves the query for a payee to its newer address. */
  payeePilot: Pilot;
  /** The newer query tells the identifier of the payment to come in a field of its own. */
  payeeReservesPayment: boolean;
  /** The pilot under which identifiers for all days come from one service. */
  endToEndPilot?: Pilot;
  /** Recent payees, the consult and the receipt come from the services that were there first. */
  hasOlderServices: boolean;
  /** Without this pilot a typed payment account goes by its older code. Absent: it never does. */
  accountKindsPilot?: Pilot;
  /** Change and withdrawal need this pilot. Absent: they are for everybody. */
  cashPilot?: Pilot;
  /** Issuing a code for change or a withdrawal needs this pilot. */
  cashChargePilot?: Pilot;
  /** Choosing a charge's expiry, and changing a charge, need this pilot. */
  dynamicChargePilot?: Pilot;
  /** A charge is priced for another day by the older decoding, whose version this pilot chooses. */
  pricingPilot?: Pilot;
  /** The bank is told how the screen was touched, which shows a phone under remote control. */
  tellsTouch: boolean;
  normalisesComment: boolean;
  /** In place of the usual questions for the amount. */
  valueTitle?: string;
  /** A dependant's request has its own question only under this pilot. */
  dependantPilot?: Pilot;
  /** The received charges greet the customer with a sheet. */
  explainsReceivedRequests: boolean;
  hasContextOffer: boolean;
  paysByCard: boolean;
  /** The bank pays at once, and the customer pays it back. */
  paysInInstalments: boolean;
  /** After its showings the highlight of instalments goes altogether, not only its hint. */
  highlightEnds: boolean;
  /** Analytics learn the amount together with the chosen plan. */
  reportsLoanAmount: boolean;
  repeats: boolean;
  /** Without one, whoever leaves a payment comes back to where it began. */
  hasHub: boolean;
  /** The result of a payment is headed as a summary, and names the way that it was begun. */
  hasSummaryResult: boolean;
  statement: StatementProfile;
  /** The change of the night window opens with the editors' explanation, and asks for its choices only when they are wanted. */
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

/** Among the parameters that the Pix bundle is opened with. It holds until the bundle closes. */
export interface Host {
  /** The bundle whose own payment this is. Absent: the Pix area's. */
  begunIn?: string;
}

export const pixProfile = (): PixProfile => hosts.get((frontBundle()?.params as Host | undefined)?.begunIn ?? '') ?? pix;
