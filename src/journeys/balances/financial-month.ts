import { DateUtil } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { KovRNTesvar } from '@/core/shell';
import { KovUser } from '@/core/user';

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

/** The day of the month, or the given one when the phone can't tell it. */
export async function getFinancialDay(otherwise: number): Promise<number> {
  const { initialDate } = await readPeriod().catch(() => ({}) as FinancialPeriod);
  const day = Number(initialDate?.split('-')[2]);
  return Number.isInteger(day) && day >= 1 && day <= 31 ? day : otherwise;
}

/** The last day of the customer's month, which begins on that day of each month. */
export function financialMonthEnd(firstDay: number, today: Date): Date {
  const month = today.getMonth() + (today.getDate() >= firstDay ? 1 : 0);
  return new Date(today.getFullYear(), month, firstDay - 1);
}

/** The last day of the month that the customer is in. Nothing when it isn't known. */
export async function requestFinancialDate(): Promise<Date | undefined> {
  if (FeatureFlag.isFeatureEnabledRuleException('NAO_CONSULTA_DADOS_V3')) {
    return financialMonthEnd(KovUser.currentClient?.diaInicioMes ?? 1, DateUtil.newDate(KovUser.serverDate));
  }
  const { endDate } = await readPeriod();
  return endDate ? DateUtil.newDate(endDate) : undefined;
}

export async function updateFinancialInitialDate(day: number): Promise<void> {
  await KovRNTesvar.changeUserDate(String(day));
  if (KovUser.currentClient) KovUser.currentClient.diaInicioMes = day;
}
