/*
 * Tells the insurer the period of the chosen plan while the plans step is being saved.
 */
import { bankDay } from '@/journeys/source/bankDay';
import { locatorOf, planOf, quotationOf } from '../property/draft';
import { type SaveValidity, yearsOf } from '../property/plans/plans';

/** Business insurance always starts today, and can last for several years. */
export const setValidaty: SaveValidity = async ({ includePlanValidity }, draft) => {
  const plan = planOf(draft);
  // A plan without a periodicity has no period to send.
  if (!plan.periodicity) return;
  // The plural flag follows from this: 1 year sends 0, and 3 years send 1.
  const years = yearsOf(plan, draft.term);
  await includePlanValidity({
    ...locatorOf(draft),
    nomeIdentificadorChassi: quotationOf(draft).textIdentifierChassi,
    quantidadePeriodicidade: years,
    numeroIdentificadorPeriodicidade: plan.periodicity,
    dataInicioPeriodicidade: bankDay(),
    indicadorPlurianual: years > 1 ? 1 : 0,
  });
};
