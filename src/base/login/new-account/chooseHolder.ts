/*
 * Turns a typed branch and account into credentials for one holder. The holders come from the
 * normal service or, in safe mode, from the safe-mode one, and both lists go through the same
 * selection. A question appears only if the list leaves the choice open. The normal lookup can
 * repeat itself once with a fallback mark before it gives up.
 */
import { AnalyticsCentral } from '@/core/analytics';
import { DeviceRiskSettings } from '@/core/device';
import { KovError } from '@/core/errors';
import { withCheckDigit } from '@/core/text';
import { choose } from '@/journeys/asking/choose';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { type Credentials, withoutHyphen } from '../flow/credentials';
import { getLoginParameters } from '../flow/phone-side';
import { findHolders, type Holder, type PersonalAccount } from '../operations';
import { readSafeModeHolders } from '../safe-mode/safe-mode';

type Account = Omit<PersonalAccount, 'titularidade'>;

/** Joint accounts have several holders with separate passwords. This asks which one wants to log in. `typed` may have hyphens. */
export async function chooseHolder(
  typed: Account,
  safeMode?: boolean,
  wanted?: string | number,
): Promise<Credentials | undefined> {
  // The services and the resulting credentials get the numbers without hyphens: "1234-5" and
  // "45678-9" become "12345" and "456789".
  const account = { agencia: withoutHyphen(typed.agencia), conta: withoutHyphen(typed.conta) };
  const holders = await (safeMode ? readSafeModeHolders(account) : readHolders(account));
  // Must come before the selection, which would otherwise ask a question with no options.
  if (holders.length === 0) throw new KovError('Não encontramos esta conta. Confira a agência e a conta.');
  // A single holder is taken even if another one was wanted. Number makes "2" and 2 equal; a
  // missing wanted becomes NaN, which equals nothing, so the question follows.
  const known = holders.length === 1 ? holders[0] : holders.find(({ titularidade }) => Number(titularidade) === Number(wanted));
  const holder = known ?? (await askWhoEnters(holders));
  // Stays undefined if nobody was chosen, which callers must treat as a cancelled login and not as
  // an error.
  return holder && { mode: 'PF', ...account, titularidade: Number(holder.titularidade) };
}

const askWhoEnters = (holders: Holder[]) =>
  choose({
    title: 'Quem está entrando?',
    options: holders.map((value) => ({
      label: value.nomeCliente,
      description: `${value.titularidade}º titular`,
      value,
    })),
  });

/** If the device-risk services were the reason for a refusal, the bank accepts the same request as a fallback. */
async function readHolders(account: Account, onFallback = false): Promise<Holder[]> {
  const phone = await getLoginParameters(account);
  try {
    // The await is needed here: without it, a rejected request would skip the catch below.
    return await findHolders({ ...account, ...phone, onFallback });
  } catch (error) {
    const failure = error as KovError;
    const { agencia, conta } = account;
    const report = (event: string) =>
      AnalyticsCentral.getInstance().sendFirebaseEvent(event, { agenciaeconta: `${agencia}/${conta}` });

    // This refusal concerns the phone and is never repeated. The message shows the branch with its
    // hyphen again, "12345" as "1234-5".
    if (failure.code === KovError.ERROR_CODES.UNAUTHORIZED) {
      report('ErrorUnauthorized');
      const branch = withCheckDigit(agencia);
      throw new KovError(`Este telefone não pode acessar contas da agência ${branch}. Fale com a agência para liberar o acesso.`);
    }
    const mayBeRisk = isRefusedQuestion(failure) && DeviceRiskSettings.isEnabled() && DeviceRiskSettings.isFallbackEnable();
    // onFallback limits this to one repetition. An error of the second attempt is reported there
    // and passes through here without a second report.
    if (mayBeRisk && !onFallback) return readHolders(account, true);
    report('HoldersError');
    throw error;
  }
}
