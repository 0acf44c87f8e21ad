import type { AccountMode } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { KovLoginParameters, KovRNPlatform, KovRNUtils, type LoginParameters } from '@/core/shell';

// What a login needs of the shell around the application.

/** The shell keeps the keys of persons, companies and customers without an account apart. */
let context: 'PF' | 'PJ' | 'NC' = 'PF';
export const toPF = async () => {
  context = 'PF';
};
export const toPJ = async () => {
  context = 'PJ';
};
export const toNC = async () => {
  context = 'NC';
};

/** The proof that the login comes from this phone. Without one the login goes on, and the bank decides. */
export async function getLoginParameters(who: object, mode: AccountMode = 'PF'): Promise<Partial<LoginParameters>> {
  await (mode === 'PJ' ? toPJ : mode === 'NC' ? toNC : toPF)();
  return (await KovLoginParameters.getParameterLogin({ ...who, contexto: context })) || {};
}

/** The account with which the application stores test the application has a context of its own. */
export function changeContextHM(account?: { agencia: string; conta: string }): void {
  const named = FeatureFlag.getFeatureValue('LOJA_APPLE_ANDROID');
  if (!account || !named) return;
  const [branch, number] = named.split('/').map((text) => text.replace('-', ''));
  if (branch === account.agencia && number === account.conta) KovRNUtils.forceChangeContextHM();
  else if (KovRNPlatform.getPlatform() === 'android') KovRNUtils.clearContextHM();
}
