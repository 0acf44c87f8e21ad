import { consultarBeneficiarioCredito } from '../operations';
import type { Beneficiary, CreditedAccount } from '../records';

/** Who holds the account that will receive money, together with the account. Without a CPF or CNPJ, it has to be the borrower's own one. */
export async function findHolder(account: CreditedAccount, document: string): Promise<Beneficiary & CreditedAccount> {
  const holder = await consultarBeneficiarioCredito({ ...account, numeroIdentificadorBeneficiarioCredito: document });
  return { ...account, ...holder };
}
