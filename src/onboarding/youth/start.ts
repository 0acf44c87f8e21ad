import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { KovClientManager, type OpeningClient } from '../core/client';
import { ParameterConstants } from '../core/codes';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { createClient, findOwnCpf, isInPilot, resumeRequest, verifyReturn } from '../entry/enter';

const BEGINNING = { variant: 'youth', initialRoute: 'YouthStart' } as const;

/** Asking again would bring the same answer, so it counts as a refusal. */
async function requirePilot(cpf: string) {
  if (await isInPilot(cpf)) return;
  throw new KovError('A Conta Brotal ainda não está disponível para este CPF.', { nothingDone: true });
}

/** What the bundle's parameters may contain about an existing request. */
type YouthParams = Pick<OpeningClient, 'cpf' | 'mci' | 'protocol' | 'imageProtocol' | 'productTitle' | 'productCode'>;

async function loggedInAdult() {
  const cpf = await findOwnCpf();
  await requirePilot(cpf);
  const { branch, branch_digit, number, number_digit } = KovUser.account?.accountPF ?? {};
  const [agency, agencyDigit, account, accountDigit] = [branch, branch_digit, number, number_digit].map((each) =>
    each?.toString(),
  );
  return { cpf, mci: Number(KovUser.personMci), agency, agencyDigit, account, accountDigit };
}

/**
 * Loads the data that the bundle's first screen needs: those of the request in the parameters, of the adult who is logged in, or
 * none.
 */
export async function init({ cpf, mci, protocol, imageProtocol, productTitle, productCode }: YouthParams = {}): Promise<void> {
  KovClientManager.begin(BEGINNING);
  if (protocol) KovClientManager.update({ cpf, mci, protocol, imageProtocol, productTitle, productCode });
  else if (KovUser.isUserLoggedIn()) await KovClientManager.updateWith(loggedInAdult());
}

export interface Youth {
  cpf: string;
  name: string;
  guardianCpf: string;
}

/** Starts or continues the young customer's request. Of the adult's data, only the account is kept. */
export async function enterYouth({ cpf, name, guardianCpf }: Youth, navigation: Navigation): Promise<void> {
  const { agency, agencyDigit, account, accountDigit } = KovClientManager.getClient();
  const productCode = ParameterConstants.YOUTH_ACCOUNT_PRODUCT_CODE;
  await requirePilot(cpf);
  const check = await verifyReturn(cpf, productCode);
  KovClientManager.begin({ ...BEGINNING, cpf, agency, agencyDigit, account, accountDigit });
  if (isYes(check.indicadorRetorno)) return resumeRequest(check, cpf, navigation);
  await createClient({ name, productCode, guardianCpf });
  await OnboardingJobManager.navigateToNextScreen(navigation);
}
