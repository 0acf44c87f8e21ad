import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { calculateModElevenDigit } from '@/core/text/account-number';
import type { OpeningClient } from './client';
import { ParameterConstants } from './codes';
import { listRequestAccounts, listYouthAccounts, type RequestAccount } from './operations';
import { TASKS } from './tasks';
import type { OpeningTask } from './useTask';

/** Passwords belong to an account, so the account must be known before one is sent. Both are empty if the customer gets none. */
export interface NewAccount {
  agencia: number | string;
  conta: number | string;
}

export class MissingAccount extends KovError {
  constructor() {
    super('Estamos com problemas técnicos... Informe novamente seu CPF para continuar a abertura da conta.', {
      nothingDone: true,
    });
  }
}

/** Whoever only wants a card gets no account. */
export const opensNoAccount = ({ productCode }: OpeningClient, jobCode: number) =>
  jobCode === TASKS.NON_HOLDER_PASSWORD.code || Number(productCode) === ParameterConstants.CREDIT_CARD_PRODUCT_CODE;

/** The account that the request opens. If there are several, it's the last one. */
async function newestAccount({ client, jobCode }: OpeningTask) {
  const ofTask = { numeroProtocoloSolicitacao: client.protocol, codigoTarefa: jobCode };
  const isYouth = client.variant === 'youth';
  const { listaConta } = await (isYouth
    ? listYouthAccounts(ofTask)
    : listRequestAccounts({ ...ofTask, codigoCliente: client.mci }));
  const newest = listaConta?.at(-1);
  const agencia = isYouth ? newest?.codigoDependencia : newest?.codigoUnidadeOrganizacional;
  if (!newest || !agencia) throw new MissingAccount();
  return { ...newest, agencia };
}

export async function findAccount(task: OpeningTask): Promise<NewAccount> {
  const found = newestAccount(task).then(({ agencia, numeroConta: conta }) => {
    if (!conta) throw new MissingAccount();
    return { agencia, conta };
  });
  return opensNoAccount(task.client, task.jobCode) ? ((await optional(found)) ?? { agencia: '', conta: '' }) : found;
}

/** For example "1234-5". Not all services send the check digits. */
const joined = (number: number, digit = calculateModElevenDigit(number)) => `${number}-${digit}`;

export const withCheckDigits = (agencia: number, account: RequestAccount) => ({
  agencia: joined(agencia, account.codigoDigitoVerificadorUnidadeOrganizacional),
  conta: joined(account.numeroConta, account.codigoDigitoVerificadorConta),
});

/** The phone stores this account for its login, so both numbers must be known. */
export async function findAccountWithDigits(task: OpeningTask) {
  const account = await newestAccount(task);
  if (!account.numeroConta) throw new KovError('O número da sua conta ainda não está disponível.');
  return withCheckDigits(account.agencia, account);
}
