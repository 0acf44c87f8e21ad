import { formatCnpj, formatCpf, isValidCnpj, isValidCpf, OWN_BANK } from '@/core/text';
import { accountElsewhereOf, type Bank, findBusiness, isHeldBy, refuse } from '@/sandbox';
import type { SellerAccount } from './seller';

/** Sellers whom the sandbox doesn't know are called by their document, so that nobody has two names. */
export function sellerNamed(bank: Bank, document: string) {
  const known = bank.findParty(document) ?? findBusiness(document);
  if (known) return { name: known.name };
  if (isValidCnpj(document)) return { name: `CNPJ ${formatCnpj(document)}` };
  if (isValidCpf(document)) return { name: `CPF ${formatCpf(document)}` };
  throw refuse(404, 'Vendedor não encontrado');
}

type Named = Pick<SellerAccount, 'bankCode' | 'agency' | 'account'>;

export const findSellerAccount = (bank: Bank, { bankCode, agency: branch, account: number }: Named) =>
  OWN_BANK.is(bankCode) ? bank.findAccount({ branch, number }) : undefined;

/** At this branch, no bank finds an account. */
const UNKNOWN_BRANCH = '9999';

/**
 * Whether the money would reach the seller. Other banks only notice a wrong branch; an account here has to exist and to belong to whoever
 * has this CPF or CNPJ.
 */
export function reachesSeller(bank: Bank, seller: Named & Pick<SellerAccount, 'document'>): boolean {
  if (seller.agency === UNKNOWN_BRANCH) return false;
  if (!OWN_BANK.is(seller.bankCode)) return true;
  const account = findSellerAccount(bank, seller);
  return account !== undefined && isHeldBy(account, seller.document);
}

/** Pays the seller, whose account can be at another bank. If they aren't a customer here, nobody sees the money arrive. */
export function paySeller(
  bank: Bank,
  seller: Omit<SellerAccount, 'bankName'> | undefined,
  sale: { amount: number; description: string; counterpart: string; reference?: string },
) {
  if (!seller) return;
  const { bankCode, account: number, document } = seller;
  const isHere = OWN_BANK.is(bankCode);
  const to = isHere ? findSellerAccount(bank, seller) : accountElsewhereOf(bank, document, { bank: bankCode, number });
  if (to) bank.move({ to, ...sale });
}
