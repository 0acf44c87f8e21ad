import { DateUtil } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { KovRNTesvar } from '@/core/shell';
import { KovUser } from '@/core/user';
import { financialMonth } from './month-bounds';
import { saveFinancialDay } from './operations';

// The customer's month begins on a day of their own choice: often the one on which the salary comes.

interface FinancialPeriod {
  /** "YYYY-MM-DD" */
  initialDate?: string;
  endDate?: string;
}

const readPeriod = () =>
  new Promise<FinancialPeriod>((resolve, reject) =>
    KovRNTesvar.getClientData((error, text) => {
      if (error || !text) return reject(new Error(String(error ?? 'There is no financial period')));
      try {
        resolve(JSON.parse(text) ?? {});
      } catch (unreadable) {
        reject(unreadable);
      }
    }),
  );

/** The bank itself keeps the day and tells it at the login. Otherwise the phone's finance manager does. */
export const isDayKeptByBank = () => FeatureFlag.isFeatureEnabledRuleException('NAO_CONSULTA_DADOS_V3');

/** Its day, or the given one when that can't be told. */
export async function getFinancialDay(otherwise: number): Promise<number> {
  if (isDayKeptByBank()) return KovUser.currentClient?.diaInicioMes ?? otherwise;
  const { initialDate } = await readPeriod().catch((): FinancialPeriod => ({}));
  const day = Number(initialDate?.split('-')[2]);
  return Number.isInteger(day) && day >= 1 && day <= 31 ? day : otherwise;
}

/** The last day of the customer's present month. Nothing when it isn't known. */
export async function requestFinancialDate(): Promise<Date | undefined> {
  if (isDayKeptByBank()) {
    return financialMonth(KovUser.currentClient?.diaInicioMes ?? 1, KovUser.serverNow()).end;
  }
  const { endDate } = await readPeriod();
  return endDate ? DateUtil.newDate(endDate) : undefined;
}

export async function updateFinancialInitialDate(day: number): Promise<void> {
  const client = KovUser.currentClient;
  await (isDayKeptByBank() ? saveFinancialDay({ diaInicioMes: day }) : KovRNTesvar.changeUserDate(String(day)));
  if (client) client.diaInicioMes = day;
}
