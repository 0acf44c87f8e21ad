import { Money } from '@/core/text';
import { traitsOf } from '../../lines/registry';
import type { Deadline } from '../../shared/figures';
import { getContratationSummary } from '../back-end/classic';
import type { Simulation } from '../back-end/port';
import { type Draft, wishOf } from '../draft';

export const simulationQuery = (draft: Draft, isShort: boolean) => ({
  queryKey: ['credit proposal', draft.id, 'terms', isShort, wishOf(draft)],
  queryFn: () => draft.backEnd.simulate(draft, isShort),
  staleTime: 60_000,
});

/** Where the customer has chosen only a day, the bank tells the month with a summary. */
export const firstMonthQuery = (draft: Draft, simulation?: Simulation) => ({
  queryKey: ['credit proposal', draft.id, 'first month', wishOf(draft)],
  queryFn: async () => {
    const summary = await getContratationSummary({ ...draft, insurance: undefined, deadline: simulation?.listaPrazo?.at(-1) });
    return summary.dataVencimentoPrimeiroParcela?.slice(3).replace('.', '/') ?? '-';
  },
  enabled: !draft.firstDue && Boolean(simulation?.listaPrazo?.length),
});

/** In cents, where the bank would lend another amount than was asked for. */
export const recalculated = ({ indicadorRecalculoValorFinanciado, valorTotalFinanciado }: Simulation = {}) =>
  indicadorRecalculoValorFinanciado === 'S' && valorTotalFinanciado ? Money.cents(valorTotalFinanciado) : undefined;

/** What the draft takes from the chosen term, and the insurances that go with it. */
export async function withTerm(draft: Draft, simulation: Simulation, deadline: Deadline): Promise<Partial<Draft>> {
  const chosen = { deadline, token: simulation.token, amount: recalculated(simulation) ?? draft.amount, insurance: undefined };
  return { ...chosen, plans: traitsOf(draft.line).isInsurable ? await draft.backEnd.plans({ ...draft, ...chosen }) : [] };
}
