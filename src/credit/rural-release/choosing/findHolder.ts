import { completed } from '@/core/request';
import { isCnpj } from '@/core/text';
import { consultarBeneficiarioCredito } from '../operations';
import type { Beneficiary, CreditedAccount } from '../records';

const PERSON = 1;
const COMPANY = 2;

/**
 * Who holds the account that will receive money, together with the account. The bank may only tell the name, so what the customer has
 * entered is kept. Without a CPF or CNPJ, it has to be the borrower's own account.
 */
export async function findHolder(account: CreditedAccount, document: string): Promise<Beneficiary & CreditedAccount> {
  const asked = { ...account, numeroIdentificadorBeneficiarioCredito: document };
  const holder = await consultarBeneficiarioCredito(asked);
  return completed(holder, { ...asked, codigoTipoBeneficiarioCredito: isCnpj(document) ? COMPANY : PERSON });
}
