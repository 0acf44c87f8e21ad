import type { PilotInput } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { DateUtil } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { findPilots } from '../operations';
import { type Credentials, storedAccount, withoutHyphen } from './credentials';

// Pilots are features that are only available to some customers.

const DAYS_IN_CACHE = 2;

const fetchedAt = new KovAsyncStorage('@APF_RULES');

function report(action: string, error?: Error) {
  const events = AnalyticsCentral.getInstance();
  events.sendFirebaseEvent(action, error && { erro: error.message });
  events.sendPiwikEvent('APF_RULES', action, error?.message ?? action);
}

/** Whether the stored list of pilots has expired. */
export async function APFRulesInDiskAreOld(key: string, now = KovUser.serverNow()): Promise<boolean> {
  try {
    const limit = DateUtil.newDate((await fetchedAt.get(key)) ?? '');
    limit.setDate(limit.getDate() + Number(FeatureFlag.getFeatureValue('APF_DAYS_IN_CACHE') || DAYS_IN_CACHE));
    return !(now.getTime() < limit.setHours(0, 0, 0, 0)); // written this way because it must also be true for an invalid date
  } catch (error) {
    report('verifyApfRulesData_error', error as Error);
    return true;
  }
}

async function setAPFRulesDateInDisk(key: string) {
  try {
    await fetchedAt.put(key, DateUtil.format(KovUser.serverNow(), 'YYYY-MM-DD'));
    AnalyticsCentral.getInstance().sendFirebaseEvent('setAPFRulesDateInDisk_success');
  } catch (error) {
    report('setAPFRulesDateInDisk_error', error as Error);
  }
}

/** Uses the stored list if it hasn't expired or the bank doesn't answer. */
export async function getPilotAppsList(
  who: Credentials,
  given: NonNullable<Parameters<typeof findPilots>[0]>,
): Promise<PilotInput[]> {
  const { chavePJ, titularidade } = given;
  const dependenciaOrigem = withoutHyphen(given.dependenciaOrigem);
  const numeroContratoOrigem = withoutHyphen(given.numeroContratoOrigem);
  // Customers without an account may have no numbers, and several of them can use the same phone.
  const owner = who.mode === 'NC' ? who.cpf : (chavePJ ?? [dependenciaOrigem, numeroContratoOrigem, titularidade].join('_'));
  const key = `APF_${owner}`;
  const stored = storedAccount(who)?.pilotList ?? [];
  if (stored.length && !(await APFRulesInDiskAreOld(key))) return stored;
  try {
    const pilots = await findPilots({ ...given, dependenciaOrigem, numeroContratoOrigem });
    void setAPFRulesDateInDisk(key);
    return pilots;
  } catch (error) {
    report('getApfRules_error', error as Error);
    if (!stored.length) {
      report('rulesNotFound', error as Error);
      throw error;
    }
    report('getAsyncStorageApfRules_success');
    return stored;
  }
}
