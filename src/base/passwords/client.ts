import { useQuery } from '@tanstack/react-query';
import { credentialsOf, describeNumbers, getLoginParameters, LoginSessionCoordinator } from '@/base/login';
import { KovError } from '@/core/errors';
import type { TargetAccount } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import type { PasswordType } from './kinds';
import { type AccountChallenge, type ClientParameters, doAccountChallenge } from './operations';

/** What the screens of the passwords hand on to each other. */
export interface PasswordParams {
  /** Absent: the customer who is logged in, or the one whose account the login shows. */
  clientParameters?: ClientParameters;
  /** Absent: the first screen asks the bank. */
  accountChallengeInfo?: AccountChallenge;
  passwordType?: PasswordType;
  /** Who can't log in gets a new password in fewer steps. */
  easyPasswordRecovery?: boolean;
  registrationType?: string;
}

function clientInSight(): ClientParameters | undefined {
  const account = KovUser.account ?? LoginSessionCoordinator.selectedAccount;
  return account && credentialsOf(account);
}

/** Tells the bank whose passwords are to be changed, and from which phone. */
export async function startAccountChallenge(
  client?: ClientParameters,
  way?: { accessedByProfile: true },
): Promise<AccountChallenge> {
  if (!client) throw new KovError('Entre na sua conta para continuar.');
  const { deviceId, notificationId } = await getLoginParameters(client, client.mode);
  if (!deviceId) throw new KovError('Não foi possível recuperar as informações do dispositivo');
  return doAccountChallenge({ ...client, ...way, idDispositivo: deviceId, idRegistroNotificacao: notificationId });
}

/** The customer that a screen works for, with what the bank has said already or says now. */
export function useAccountChallenge({ clientParameters = clientInSight(), accountChallengeInfo }: PasswordParams) {
  const query = useQuery(
    {
      queryKey: ['account challenge', clientParameters],
      queryFn: () => startAccountChallenge(clientParameters),
      initialData: accountChallengeInfo,
      staleTime: Number.POSITIVE_INFINITY,
      gcTime: 0, // it holds for one visit
    },
    queryClient,
  );
  return { clientParameters: clientParameters as ClientParameters, query };
}

const write = StringUtil.adjustBranchOrAccountDigitVerifier;

export function describeClient(client: ClientParameters): string | undefined {
  if (client.mode === 'PF') return describeNumbers(write(client.agencia), write(client.conta));
  return client.mode === 'PJ' ? `Chave ${client.enterpriseKey}` : undefined;
}

/** The account as a login takes it that is for this customer alone. */
export function accountOf(client: ClientParameters): TargetAccount | undefined {
  if (client.mode === 'NC') return { cpf: client.cpf };
  if (client.mode !== 'PF') return undefined;
  return { branch: write(client.agencia), number: write(client.conta), holder: client.titularidade };
}
