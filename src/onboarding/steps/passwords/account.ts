import { KovError } from '@/core/errors';
import type { OpeningTask } from '../../core/useTask';
import { includePassword, listRequestAccounts, listTeenAccounts } from './operations';

/** Passwords belong to an account, so the account must be known before one is sent. */
export interface NewAccount {
  agencia: number | string;
  conta: number | string;
}

export class MissingAccount extends KovError {
  constructor() {
    super('Estamos com problemas técnicos... Informe novamente seu CPF para continuar a abertura da conta.');
  }
}

export async function findAccount({ client, jobCode }: OpeningTask): Promise<NewAccount> {
  const ofTask = { numeroProtocoloSolicitacao: client.protocol, codigoTarefa: jobCode };
  const isTeen = client.variant === 'teen';
  const { listaConta } = await (isTeen
    ? listTeenAccounts(ofTask)
    : listRequestAccounts({ ...ofTask, codigoCliente: client.mci }));
  const newest = listaConta?.at(-1);
  const agencia = isTeen ? newest?.codigoDependencia : newest?.codigoUnidadeOrganizacional;
  if (!newest || !agencia) throw new MissingAccount();
  return { agencia, conta: newest.numeroConta };
}

export function sendPassword({ client, identity }: OpeningTask, account: NewAccount, servico: number, senha: string) {
  const whose = client.variant === 'teen' ? identity : { cpf: client.cpf, mci: client.mci, ...account };
  return includePassword({ ...whose, senha, cartao: '', titular: '', dataNasc: '', servico });
}
