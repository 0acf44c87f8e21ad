import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { OpeningState } from './operations';

/** The bank's code for the holder of a company's account. */
export const COMPANY_HOLDER = 10;

/** Adds the company's new account to the login screen of this phone. */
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
