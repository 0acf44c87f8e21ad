/*
 * Builds a company's record from the state of an account opening, stores it and loads the clients
 * again.
 */
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { OpeningState } from './operations';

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
    conta: { dependenciaOrigem: state.codigoDependenciaConta, numeroContratoOrigem: state.numeroConta, titularidade: 10 },
  };
  await accounts.insertOrUpdateClientPJ(company, false);
  // Has to wait for the write, or the list could be loaded without the new company. If the write
  // fails, this is skipped.
  await accounts.loadClients();
}
