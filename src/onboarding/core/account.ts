import { KovError } from '@/core/errors';
import { listRequestAccounts, listTeenAccounts } from './operations';
import type { OpeningTask } from './useTask';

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

/** The account that the request opens. If there are several, it's the last one. */
async function newestAccount({ client, jobCode }: OpeningTask) {
  const ofTask = { numeroProtocoloSolicitacao: client.protocol, codigoTarefa: jobCode };
  const isTeen = client.variant === 'teen';
  const { listaConta } = await (isTeen
    ? listTeenAccounts(ofTask)
    : listRequestAccounts({ ...ofTask, codigoCliente: client.mci }));
  const newest = listaConta?.at(-1);
  const agencia = isTeen ? newest?.codigoDependencia : newest?.codigoUnidadeOrganizacional;
  if (!newest || !agencia) throw new MissingAccount();
  return { ...newest, agencia };
}

export async function findAccount(task: OpeningTask): Promise<NewAccount> {
  const { agencia, numeroConta } = await newestAccount(task);
  return { agencia, conta: numeroConta };
}

const withDigit = (number: number | string, digit?: number | string) => `${number}-${digit ?? ''}`;

/** The same with check digits, for example "1234-5". */
export async function findAccountWithDigits(task: OpeningTask): Promise<Record<'agencia' | 'conta', string>> {
  const account = await newestAccount(task);
  return {
    agencia: withDigit(account.agencia, account.codigoDigitoVerificadorUnidadeOrganizacional),
    conta: withDigit(account.numeroConta, account.codigoDigitoVerificadorConta),
  };
}
