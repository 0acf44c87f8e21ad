import { keyedBy, orFailure, useAnswer } from '@/core/query';
import { type Cents, isYes, Money } from '@/core/text';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { CreditLineCodes, PayrollCovenants } from '../../lines/codes';
import { traitsOf } from '../../lines/registry';
import type { Deadline } from '../../shared/figures';
import { getContratationSummary } from '../back-end/classic';
import { validateArmyInsurance } from '../back-end/operations';
import type { Simulation } from '../back-end/port';
import { type Draft, lineOf, proposalOf, wishOf } from '../draft';

const ofWish = <T>(ask: (draft: Draft) => Promise<T>) => keyedBy((draft: Draft) => [draft.id, wishOf(draft)], ask);

/** The terms that are shown first. */
export const simulate = ofWish((draft) => draft.backEnd.simulate(draft, true));
export const simulateAllTerms = ofWish((draft) => draft.backEnd.simulate(draft, false));

/** If the customer has chosen only a day, the bank's summary shows the month. After an error the customer can still go on. */
export function useFirstMonth(draft: Draft, simulation?: Simulation) {
  const deadline = simulation?.listaPrazo?.at(-1);
  const isAsked = !draft.firstDue && deadline !== undefined;
  const { data, error } = useAnswer(loadFirstMonth, { ...draft, deadline }, { enabled: isAsked });
  useErrorAlert(error);
  return data ?? '-';
}
const loadFirstMonth = ofWish(async (draft) => {
  const { dataVencimentoPrimeiroParcela: day } = await getContratationSummary({ ...draft, insurance: undefined });
  return day?.slice(3).replace('.', '/') ?? '-';
});

/** The amount in cents, if the bank would lend a different one than requested. */
export const recalculated = ({ indicadorRecalculoValorFinanciado, valorTotalFinanciado }: Simulation = {}) =>
  isYes(indicadorRecalculoValorFinanciado) && valorTotalFinanciado ? Money.cents(valorTotalFinanciado) : undefined;

/** Soldiers can only be insured under the army's own rules. */
async function isInsurable(draft: Draft): Promise<boolean> {
  if (!traitsOf(draft.line).isInsurable) return false;
  const { codigoLinhaCredito, numeroConvenio } = lineOf(draft);
  const isOfArmy =
    codigoLinhaCredito === CreditLineCodes.CREDITO_CONSIGNADO && numeroConvenio === PayrollCovenants.CREDITO_CONSIGNADO_EXERCITO;
  return !isOfArmy || isYes((await validateArmyInsurance(proposalOf(draft))).indicadorPermissaoSeguro);
}

const findPlans = async (draft: Draft) => ((await isInsurable(draft)) ? draft.backEnd.plans(draft) : []);

/** What other loans cost stays the same, so a new amount only changes what is left for the customer. */
const receivedOf = ({ received, amount: former }: Draft, amount: Cents) =>
  received === undefined ? {} : { received: Money.max(0, Money.sum([received, Money.minus(amount, former)])) };

/** The draft's fields for the chosen term, with the insurance plans available for it, or why the bank doesn't name any. */
export async function withTerm(draft: Draft, simulation: Simulation, deadline: Deadline) {
  const amount = recalculated(simulation) ?? draft.amount;
  const chosen = { deadline, token: simulation.token, amount, ...receivedOf(draft, amount) };
  const { data: plans, failure } = await orFailure(findPlans({ ...draft, ...chosen, insurance: undefined }));
  return { changes: { ...chosen, plans }, failure };
}
