import { BUNDLES, KovApplicationContext } from '@/core/bundles';
import { withoutCheckDigit } from '@/core/text';
import { CARD_CHANNELS, type PersonalAccount } from '../operations';

// Customers who only want to see their cards log in inside the card area, which the bank treats as a separate channel.

const DEFAULT_TITULARITY = 1;

const isInCardCentre = () => KovApplicationContext.isCurrentBundle(BUNDLES.CARTAO);

/** Additional members for a login by CPF. */
export const channelByCpf = () => (isInCardCentre() ? { canal: CARD_CHANNELS.NO_ACCOUNT_HOLDER } : {});

/** In this channel, branch and account are sent without check digits. */
export const inChannel = ({ agencia, conta, titularidade }: PersonalAccount) =>
  isInCardCentre()
    ? {
        canal: CARD_CHANNELS.ACCOUNT_HOLDER,
        agencia: withoutCheckDigit(agencia),
        conta: withoutCheckDigit(conta),
        titularidade: titularidade || DEFAULT_TITULARITY,
      }
    : { agencia, conta, titularidade };
