import type { NewAccount } from '../../core/account';
import type { OpeningTask } from '../../core/useTask';
import { includePassword, SERVICE } from './operations';

/** In their own bundle, young customers sign without naming their account. The bank only creates a password for a named account. */
export function sendPassword({ client, identity }: OpeningTask, account: NewAccount, servico: number, senha: string) {
  const isNamed = client.variant !== 'youth' || servico !== SERVICE.SIGN;
  const whose = isNamed ? { cpf: client.cpf, mci: client.mci, ...account } : identity;
  return includePassword({ ...whose, senha, cartao: '', titular: '', dataNasc: '', servico });
}
