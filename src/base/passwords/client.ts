import { credentialsOf, describeNumbers, getLoginParameters, LoginSessionCoordinator } from '@/base/login';
import { KovError } from '@/core/errors';
import type { TargetAccount } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { withCheckDigit } from '@/core/text';
import { KovUser } from '@/core/user';
import type { PasswordType } from './kinds';
import { type AccountChallenge, type ClientParameters, doAccountChallenge } from './operations';

/** Parameters that the password screens pass on to each other. */
export interface PasswordParams {
  /** By default the customer who is logged in, or the account selected at the login. */
  clientParameters?: ClientParameters;
  /** Without it, the first screen asks the bank. */
  accountChallengeInfo?: AccountChallenge;
  passwordType?: PasswordType;
  /** A shorter way to a new password, for people who can't log in. */
  easyPasswordRecovery?: boolean;
  registrationType?: string;
}

function clientInSight(): ClientParameters | undefined {
  const account = KovUser.account ?? LoginSessionCoordinator.selectedAccount;
  return account && credentialsOf(account);
}

/** Starts a session for changing passwords. It tells the bank whose they are and which phone is used. */
export async function startAccountChallenge(
  client?: ClientParameters,
  way?: { accessedByProfile: true },
): Promise<AccountChallenge> {
  if (!client) throw new KovError('Entre na sua conta para continuar.');
  const { deviceId, notificationId } = await getLoginParameters(client, client.mode);
  if (!deviceId) throw new KovError('Não foi possível recuperar as informações do dispositivo');
  return doAccountChallenge({ ...client, ...way, idDispositivo: deviceId, idRegistroNotificacao: notificationId });
}

/**
 * The customer whose passwords are being changed, with the bank's information. It is loaded if the previous screen didn't pass it
 * on.
 */
export function useAccountChallenge({ clientParameters = clientInSight(), accountChallengeInfo }: PasswordParams) {
  const query = useAskedOnce(async () => accountChallengeInfo ?? startAccountChallenge(clientParameters));
  return { clientParameters: clientParameters as ClientParameters, query };
}

export function describeClient(client: ClientParameters): string | undefined {
  if (client.mode === 'PF') return describeNumbers(withCheckDigit(client.agencia), withCheckDigit(client.conta));
  return client.mode === 'PJ' ? `Chave ${client.enterpriseKey}` : undefined;
}

/** The account in the format for a login that only this customer can use. */
export function accountOf(client: ClientParameters): TargetAccount {
  if (client.mode === 'NC') return { cpf: client.cpf };
  if (client.mode === 'PJ') return { enterpriseKey: client.enterpriseKey };
  if (client.mode === 'AAI') return { chaveCliente: client.chave };
  return { branch: withCheckDigit(client.agencia), number: withCheckDigit(client.conta), holder: client.titularidade };
}
