import { KovBundleNavigation } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { type Navigation, unchecked } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import {
  detailEnrollmentRequest,
  type EnrolmentDetail,
  enrollmentRequest,
  type Plan,
  type Position,
  planBalanceRequest,
} from './operations';

export type Registration = { numeroMatricula: string; dataSaida: string } & EnrolmentDetail & Plan;

/** If the plans can't be loaded, an alert closes the area, unless the customer `mustStay`. Then the screen has to show the error. */
export function usePlans(mustStay = false) {
  const plans = useAnswer(enrollmentRequest);
  useErrorAlert(mustStay ? null : plans.error, { leave: KovBundleNavigation.closeBundle });
  return mustStay ? plans : { ...plans, error: null };
}

export async function registrationOf(plan: Plan): Promise<Registration> {
  const detail = await detailEnrollmentRequest({ matricula: plan.textoMatricula });
  return { numeroMatricula: plan.textoMatricula, dataSaida: detail.textoDataSaida, ...detail, ...plan };
}

/** Null if the customer has no such plan. */
export const findPlan = async (matricula: string): Promise<Plan | null> =>
  (await enrollmentRequest()).find(({ textoMatricula }) => textoMatricula === matricula) ?? null;

export async function requestPlan(matricula: string): Promise<Plan> {
  const plan = await findPlan(matricula);
  if (!plan) throw new KovError('Este plano não está disponível no app.', { nothingDone: true });
  return plan;
}

export const requestEnrollment = async (matricula: string) => registrationOf(await requestPlan(matricula));

/** Loads a plan and opens a screen with it and `more`. If loading fails, the customer sees an error and stays. */
export async function openPlan(plan: Plan, screen: string, navigation: Navigation, more?: object) {
  const registration = await run(() => registrationOf(plan));
  if (registration) unchecked(navigation).navigate(screen, { ...more, registration });
}

export const holderOf = (plan: Plan) => plan.nomeApelidoPlano || plan.nomeParticipante;

/** Customers may have the same plan for themselves and for each of their children. */
export const fullNameOf = ({ textoNomePlano, nomeParticipante }: Plan) => `${textoNomePlano} de ${nomeParticipante}`;

/** The part of a plan that is in one fund, in cents. */
export interface Slice {
  id: number;
  name: string;
  value: Cents;
}

const centsOf = (amount: number | string = 0) => Money.cents(Number(amount) || 0);

/** The entry with id 0 isn't a fund. Funds without amounts are left out, because customers would read that they are empty. */
export const slicesOf = (positions: Position[]): Slice[] =>
  positions
    .filter(({ id, ...own }) => Number(id) !== 0 && (own.lancamentosParticipante ?? own.lancamentosEmpresa) !== undefined)
    .map(({ id, nome, ...own }) => ({
      id,
      name: nome,
      value: Money.sum([centsOf(own.lancamentosParticipante), centsOf(own.lancamentosEmpresa)]),
    }));

/** What a plan is worth. Its funds tell more recent amounts than the list of plans, but not every plan has funds. */
export const worthOf = ({ total }: Pick<Plan, 'total'>, funds: Slice[] = []): Cents =>
  funds.length > 0 ? Money.sum(funds.map(({ value }) => value)) : Money.cents(total);

/** What a plan is worth now. */
export const requestWorth = async (matricula: string) =>
  worthOf(await requestPlan(matricula), await currentWalletRequest(matricula));

/** Covers the plan's whole duration. */
export const currentWalletRequest = async (matricula: string) =>
  slicesOf(
    await planBalanceRequest({
      matricula,
      dataInicio: '1900-01-01',
      dataFim: DateUtil.format(KovUser.serverNow(), 'YYYY-MM-DD'),
    }),
  );
