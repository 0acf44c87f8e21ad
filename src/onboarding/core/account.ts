import { KovError } from '@/core/errors';
import type { OpeningClient } from './client';
import { ParameterConstants } from './codes';
import { listRequestAccounts, listTeenAccounts } from './operations';
import { TASKS } from './tasks';
import type { OpeningTask } from './useTask';

/** Passwords belong to an account, so the account must be known before one is sent. Both are empty if the customer gets none. */
export interface NewAccount {
  agencia: number | string;
  conta: number | string;
}

export class MissingAccount extends KovError {
  constructor() {
    super('Estamos com problemas técnicos... Informe novamente seu CPF para continuar a abertura da conta.');
  }
}

/** Whoever only wants a card gets no account. */
export const opensNoAccount = ({ productCode }: OpeningClient, jobCode: number) =>
  jobCode === TASKS.NON_HOLDER_PASSWORD.code || Number(productCode) === ParameterConstants.CREDIT_CARD_PRODUCT_CODE;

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
  try {
    const { agencia, numeroConta } = await newestAccount(task);
    return { agencia, conta: numeroConta };
  } catch (error) {
    if (error instanceof MissingAccount && opensNoAccount(task.client, task.jobCode)) return { agencia: '', conta: '' };
    throw error;
  }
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
