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

/**
 * Some customers have this day stored at the bank, which sends it at the login. For others it is in the phone's finance manager.
 */
export const isDayKeptByBank = () => FeatureFlag.isFeatureEnabledRuleException('NAO_CONSULTA_DADOS_V3');

/** The day on which the customer's month begins, or `otherwise` if it isn't known. */
export async function getFinancialDay(otherwise: number): Promise<number> {
  if (isDayKeptByBank()) return KovUser.currentClient?.diaInicioMes ?? otherwise;
  const { initialDate } = await readPeriod().catch((): FinancialPeriod => ({}));
  const day = Number(initialDate?.split('-')[2]);
  return Number.isInteger(day) && day >= 1 && day <= 31 ? day : otherwise;
}

/** The last day of the customer's current month. Undefined if it isn't known. */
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
