import { KovUser } from '@/core/user';
import { type Bank, mainBanks } from '@/journeys/bank-account';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

const ORDER = ['999', '237', '104', '341', '033'];

/** The banks that the insurer offers first, this one before the others. */
export const refundBanks: OptionSection[] = mainBanks.map((section) => ({
  ...section,
  opcoes: [...section.opcoes].sort((one, other) => ORDER.indexOf(one.valor) - ORDER.indexOf(other.valor)),
}));

/** Until the customer says otherwise the money comes to the account in use. */
export const accountInUse = () => ({
  banco: refundBanks[0].opcoes[0] as Bank,
  agencia: KovUser.agencia,
  conta: KovUser.conta,
});
