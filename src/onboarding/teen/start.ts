import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { withCaptcha } from '../core/captcha';
import { KovClientManager, type OpeningClient } from '../core/client';
import { ParameterConstants } from '../core/codes';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { clientNameOperation } from '../core/operations';
import { createClient, findOwnCpf, isInPilot, resumeRequest, verifyReturn } from '../entry/enter';

const findClientName = clientNameOperation(withCaptcha);
const BEGINNING = { variant: 'teen', initialRoute: 'TeenStart' } as const;
const NOT_OFFERED = 'A Conta Brotal ainda não está disponível para este CPF.';

/** What whoever opens the bundle may know of a request already. */
type TeenParams = Pick<OpeningClient, 'cpf' | 'mci' | 'protocol' | 'imageProtocol' | 'productTitle' | 'productCode'>;

async function loggedInAdult() {
  const cpf = await findOwnCpf();
  if (!(await isInPilot(cpf))) throw new KovError(NOT_OFFERED);
  const { branch, branch_digit, number, number_digit } = KovUser.account?.accountPF ?? {};
  const [agency, agencyDigit, account, accountDigit] = [branch, branch_digit, number, number_digit].map((each) =>
    each?.toString(),
  );
  return { cpf, mci: Number(KovUser.currentClient?.mci), agency, agencyDigit, account, accountDigit };
}

/** Fills the record before the bundle's first screen: with the request that was named, or the adult who is logged in, or nobody. */
export async function init({ cpf, mci, protocol, imageProtocol, productTitle, productCode }: TeenParams = {}): Promise<void> {
  KovClientManager.begin(BEGINNING);
  if (protocol) KovClientManager.update({ cpf, mci, protocol, imageProtocol, productTitle, productCode });
  else if (KovUser.isUserLoggedIn()) KovClientManager.update(await loggedInAdult());
}

/** Only for the greeting, so the start goes on without it. */
export async function getClientName(): Promise<void> {
  const { mci } = KovClientManager.getClient();
  if (mci) KovClientManager.update({ name: await findClientName({ mci }) });
}

export interface Teen {
  cpf: string;
  name: string;
  guardianCpf: string;
}

/** Begins the teenager's request, or takes it up again. Of the adult only the account stays in the record. */
export async function enterTeen({ cpf, name, guardianCpf }: Teen, navigation: Navigation): Promise<void> {
  const { agency, agencyDigit, account, accountDigit } = KovClientManager.getClient();
  const productCode = ParameterConstants.TEEN_ACCOUNT_PRODUCT_CODE;
  if (!(await isInPilot(cpf))) throw new KovError(NOT_OFFERED);
  const check = await verifyReturn(cpf, productCode);
  KovClientManager.begin({ ...BEGINNING, cpf, agency, agencyDigit, account, accountDigit });
  if (check.indicadorRetorno === 'S') return resumeRequest(check, cpf, navigation);
  await createClient({ name, productCode, guardianCpf });
  await OnboardingJobManager.navigateToNextScreen(navigation);
}
