import { KovUser } from '@/core/user';
import { ACCOUNT_KINDS, type AccountValues, type Bank, mainBanks } from '@/journeys/bank-account';
import type { OptionSection } from '@/ui-kit/choice/option-sections';

const ORDER = ['999', '237', '104', '341', '033'];

/** The insurer's main banks, with this bank at the top. */
export const refundBanks: OptionSection[] = mainBanks.map((section) => ({
  ...section,
  opcoes: [...section.opcoes].sort((one, other) => ORDER.indexOf(one.valor) - ORDER.indexOf(other.valor)),
}));

/** By default, the money is returned to the account in use. Undefined if the customer has none at this bank. */
export function accountInUse(): AccountValues | undefined {
  const { agencia, conta } = KovUser;
  const tipoConta = KovUser.isContaPoupanca() ? ACCOUNT_KINDS.poupanca : ACCOUNT_KINDS.contaCorrente;
  return conta ? { banco: refundBanks[0].opcoes[0] as Bank, tipoConta, agencia, conta } : undefined;
}
