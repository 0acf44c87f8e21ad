import type { NewAccount } from '../../core/account';
import type { OpeningTask } from '../../core/useTask';
import { includePassword } from './operations';

export function sendPassword({ client, identity }: OpeningTask, account: NewAccount, servico: number, senha: string) {
  const whose = client.variant === 'teen' ? identity : { cpf: client.cpf, mci: client.mci, ...account };
  return includePassword({ ...whose, senha, cartao: '', titular: '', dataNasc: '', servico });
}
