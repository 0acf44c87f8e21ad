import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { OpeningState } from './operations';

/** The bank's number for who holds a company's account. */
export const COMPANY_HOLDER = 10;

/** Lets this device offer the company's new account at the login. */
export async function addAccount(state: OpeningState, chavePJ: string): Promise<void> {
  const company = {
    enterpriseKey: chavePJ,
    chavePJ,
    nomeUsuario: state.nomeClientePessoaFisica,
    mciPf: state.codigoClientePessoaFisica,
    mciPj: state.codigoClientePessoaJuridica,
    canal: 'QEL_PJ',
    tipoConta: 1,
    conta: {
      dependenciaOrigem: state.codigoDependenciaConta,
      numeroContratoOrigem: state.numeroConta,
      titularidade: COMPANY_HOLDER,
    },
  };
  await accounts.insertOrUpdateClientPJ(company, false);
  await accounts.loadClients();
}
