import { BASE_BUNDLE, BUNDLES, KovApplicationContext } from '@/core/bundles';
import type { PILOT_CONSTANTS } from './pilots';

/** Three bundles show the payment screens. What they do in their own way stands here. */
interface PixProfile {
  /** The pilot that moves the query for a payee to its newer address. */
  payeePilot: keyof typeof PILOT_CONSTANTS;
  /** The newer query has reserved the identifier of the payment to come. */
  payeeReservesPayment: boolean;
  /** Besides the account's balance: a credit card, and repeating the payment. */
  paysByCard: boolean;
  /** The bank pays at once, and the customer pays it back. */
  paysInInstalments: boolean;
  repeats: boolean;
}

const profiles = {
  pix: {
    payeePilot: 'PIX_DICT_ESTATISTICA',
    payeeReservesPayment: true,
    paysByCard: true,
    paysInInstalments: true,
    repeats: true,
  },
  insurance: {
    payeePilot: 'PIX_QUERY_BACEN_TELEMETRIA',
    payeeReservesPayment: false,
    paysByCard: false,
    paysInInstalments: true,
    repeats: false,
  },
  base: {
    payeePilot: 'PIX_CONSULTA_DICT',
    payeeReservesPayment: false,
    paysByCard: false,
    paysInInstalments: false,
    repeats: false,
  },
} satisfies Record<string, PixProfile>;

const hosts: Record<string, PixProfile> = { [BUNDLES.SEGUROS]: profiles.insurance, [BASE_BUNDLE]: profiles.base };

/** Of the bundle in front. */
export const pixProfile = (): PixProfile => hosts[KovApplicationContext.currentBundle] ?? profiles.pix;
