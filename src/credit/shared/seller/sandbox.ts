import { isValidCnpj, isValidCpf, OWN_BANK } from '@/core/text';
import { type Bank, refuse } from '@/sandbox';
import type { SellerAccount } from './seller';

/** Who banks here is known by name. */
export function sellerNamed(bank: Bank, document: string) {
  const customer = Object.values(bank.customers).find((each) => each.document === document);
  if (customer) return { name: customer.name };
  if (isValidCnpj(document)) return { name: 'Horizonte Veículos Ltda' };
  if (isValidCpf(document)) return { name: 'Caio Lemos Duarte' };
  throw refuse(404, 'Vendedor não encontrado');
}

type Named = Pick<SellerAccount, 'bankCode' | 'agency' | 'account'>;

/** The account at this bank. Sellers give their branch without its digit. */
export const findSellerAccount = (bank: Bank, { bankCode, agency, account }: Named) =>
  bankCode === Number(OWN_BANK.code)
    ? Object.values(bank.customers)
        .flatMap(({ accounts }) => accounts)
        .find(({ branch, number }) => [branch, branch.split('-')[0]].includes(agency) && number === account)
    : undefined;

/** Only a seller who banks here shows what has arrived. */
export function paySeller(
  bank: Bank,
  seller: Named | undefined,
  sale: { amount: number; description: string; counterpart: string },
) {
  const to = seller && findSellerAccount(bank, seller);
  if (to) bank.move({ to, ...sale });
}
