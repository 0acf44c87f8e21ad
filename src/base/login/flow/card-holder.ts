import { BUNDLES, KovApplicationContext } from '@/core/bundles';
import { StringUtil } from '@/core/text';
import { CARD_CHANNELS, type PersonalAccount } from '../operations';

// Who comes for a card logs in inside the card centre, which the bank knows as a channel of its own.

const DEFAULT_TITULARITY = 1;

const isInCardCentre = () => KovApplicationContext.isCurrentBundle(BUNDLES.CARTAO);
const removeFinalDigits = StringUtil.getBranchOrAccountWithNoDigitVerifier;

/** What a login by CPF carries besides. */
export const channelByCpf = () => (isInCardCentre() ? { canal: CARD_CHANNELS.NO_ACCOUNT_HOLDER } : {});

/** The card centre's channel takes branch and account without their check digits. */
export const inChannel = ({ agencia, conta, titularidade }: PersonalAccount) =>
  isInCardCentre()
    ? {
        canal: CARD_CHANNELS.ACCOUNT_HOLDER,
        agencia: removeFinalDigits(agencia),
        conta: removeFinalDigits(conta),
        titularidade: titularidade || DEFAULT_TITULARITY,
      }
    : { agencia, conta, titularidade };
