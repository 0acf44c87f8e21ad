import { BASE_BUNDLE, BUNDLES, frontBundle } from '@/core/bundles';
import type { PILOT_CONSTANTS } from './pilots';

type Pilot = keyof typeof PILOT_CONSTANTS;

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
  /** Change and withdrawal need this pilot. Absent: they are for everybody. */
  cashPilot?: Pilot;
  /** A charge is priced for another day by the older decoding, whose version this pilot chooses. */
  pricingPilot?: Pilot;
  /** The bank is told how the screen was touched, which shows a phone under remote control. */
  tellsTouch: boolean;
  normalisesComment: boolean;
  /** In place of the usual questions for the amount. */
  valueTitle?: string;
  /** A dependant's request has its own question only under this pilot. */
  dependantPilot?: Pilot;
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
}

const pix: PixProfile = {
  payeePilot: 'PIX_DICT_ESTATISTICA',
  payeeReservesPayment: true,
  endToEndPilot: 'PIX_END_TO_END',
  hasOlderServices: false,
  tellsTouch: true,
  normalisesComment: true,
  hasContextOffer: true,
  paysByCard: true,
  paysInInstalments: true,
  highlightEnds: false,
  reportsLoanAmount: true,
  repeats: true,
  hasHub: true,
};

const insurance: PixProfile = {
  ...pix,
  payeePilot: 'PIX_QUERY_BACEN_TELEMETRIA',
  payeeReservesPayment: false,
  hasOlderServices: true,
  dependantPilot: 'PIX_COBRANCAS_RECEBIDAS',
  paysByCard: false,
  highlightEnds: true,
  reportsLoanAmount: false,
  repeats: false,
};

const base: PixProfile = {
  ...insurance,
  payeePilot: 'PIX_CONSULTA_DICT',
  endToEndPilot: undefined,
  cashPilot: 'PIX_SAQUE',
  pricingPilot: 'PIX_FIX_DECODIFICA',
  tellsTouch: false,
  normalisesComment: false,
  valueTitle: 'Qual é o valor e para quando é a transferência?',
  hasContextOffer: false,
  paysInInstalments: false,
  hasHub: false,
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
