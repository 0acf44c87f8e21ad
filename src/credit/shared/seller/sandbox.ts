import { isValidCnpj, isValidCpf, OWN_BANK } from '@/core/text';
import { type Bank, refuse } from '@/sandbox';
import type { SellerAccount } from './seller';

export function sellerNamed(document: string) {
  if (isValidCnpj(document)) return { name: 'Horizonte Veículos Ltda' };
  if (isValidCpf(document)) return { name: 'Caio Lemos Duarte' };
  throw refuse(404, 'Vendedor não encontrado');
}

/** Only a seller who banks here shows what has arrived. */
export function paySeller(
  bank: Bank,
  seller: Pick<SellerAccount, 'bankCode' | 'agency' | 'account'> | undefined,
  sale: { amount: number; description: string; counterpart: string },
) {
  const to = seller?.bankCode === Number(OWN_BANK.code) && bank.findAccount(seller.agency, seller.account);
  if (to) bank.move({ to, ...sale });
}
