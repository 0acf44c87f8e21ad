import { DateUtil } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { KovRNTesvar } from '@/core/shell';
import { KovUser } from '@/core/user';
import { financialMonth } from './month-bounds';
import { saveFinancialDay } from './operations';

// Customers choose the day on which their month begins, often the day on which they get paid.

interface FinancialPeriod {
  /** "YYYY-MM-DD" */
  initialDate?: string;
  endDate?: string;
}

/** Empty for customers who have never used the finance manager on this phone. */
const readPeriod = () =>
  new Promise<string>((resolve, reject) =>
    KovRNTesvar.getClientData((error, text) => (error || !text ? reject(error) : resolve(text))),
  )
    .then((text): FinancialPeriod => JSON.parse(text) ?? {})
    .catch((): FinancialPeriod => ({}));

/** Whether the bank keeps the first day of the customer's month, and sends it at the login. Otherwise the phone's finance manager does. */
export const isDayKeptByBank = () => FeatureFlag.isFeatureEnabledRuleException('NAO_CONSULTA_DADOS_V3');

/** The day on which the customer's month begins, or `otherwise` if it isn't known. */
export async function getFinancialDay(otherwise: number): Promise<number> {
  const { initialDate } = isDayKeptByBank() ? {} : await readPeriod();
  const day = Number(initialDate?.split('-')[2]);
  return Number.isInteger(day) && day >= 1 && day <= 31 ? day : (KovUser.currentClient?.diaInicioMes ?? otherwise);
}

/** The last day of the customer's current month. */
export async function requestFinancialDate(): Promise<Date> {
  const { endDate } = isDayKeptByBank() ? {} : await readPeriod();
  const now = KovUser.serverNow();
  const told = endDate && DateUtil.newDate(endDate);
  // The phone may still know the month in which the customer last opened the finance manager.
  return told && told > now ? told : financialMonth(await getFinancialDay(1), now).end;
}

export async function updateFinancialInitialDate(day: number): Promise<void> {
  const client = KovUser.currentClient;
  await (isDayKeptByBank() ? saveFinancialDay({ diaInicioMes: day }) : KovRNTesvar.changeUserDate(String(day)));
  if (client) client.diaInicioMes = day;
}
