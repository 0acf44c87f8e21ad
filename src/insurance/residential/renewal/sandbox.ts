/*
 * Plays the insurer's side of a home renewal: opening a quotation from a policy, listing reasons
 * against it and signing it. The first answer stores a quotation that points to the old policy,
 * and the other two find it again from the request. Both use the same rule for the theft cover, so
 * the date announced to the customer is the one written into the new policy.
 */
import { shift } from '@/core/date/shift';
import { ANY, type Answer, answer, dayText, refuse } from '@/sandbox';
import { findPolicy, isRenewable } from '../../policies/sandbox';
import { hireQuotation, wireQuotation } from '../../property/answers/sandbox';
import { coversOf, openQuotation, planBy, type Quoted, quotedBy } from '../../property/register/sandbox';
import { HOME_CATALOGUE, VACATION } from '../catalogue/sandbox';
import { consultRefusals, effectuateRenewal, includeRenewal } from './operations';

/**
 * Must equal the id that the catalogue builds from the property name, Q- plus obTipoDeUtilizacao.
 * Otherwise the reply isn't found and no home counts as a holiday home.
 */
const USE = 'Q-obTipoDeUtilizacao';

/** Nobody may insure an empty holiday home against theft once something is already missing. */
function theftCoverOf(quoted: Quoted) {
  // Quotations that renew nothing have no delay.
  if (!quoted.renews) return undefined;
  const isVacation = quoted.replies?.get(USE)?.option === VACATION;
  // Reads the covers of the chosen plan as quoted, so a theft cover that the customer has
  // deselected causes no delay.
  const covers = coversOf(HOME_CATALOGUE, quoted, planBy(HOME_CATALOGUE, quoted.planId));
  const theft = covers.find(({ id, isSelected }) => isSelected && id === 'ROUBO');
  // The delay counts from the end of the old policy: if it ends on 10 March, theft is covered from
  // 9 April.
  return isVacation && theft ? { name: theft.name, starts: shift(quoted.renews.ends, 30, 'd') } : undefined;
}

export const answers: Answer[] = [
  answer(includeRenewal, ({ body, bank, customer }) => {
    const policy = findPolicy(bank, customer, body.numeroApolice);
    // Comes before the general check, so that the customer learns that a renewal already exists
    // and where to find it.
    if (policy.renewedBy) {
      throw refuse(422, 'Esta apólice já foi renovada', { providencia: 'A nova já está em “Meus seguros”.' });
    }
    if (!isRenewable(bank, policy)) throw refuse(422, 'Esta apólice ainda não pode ser renovada');
    const { covers, plans } = HOME_CATALOGUE;
    // If the policy's plan is no longer in the catalogue, the second plan, Conforto, is taken.
    const plan = plans.find(({ name }) => name === policy.plan) ?? plans[1];
    const insured = covers.map(({ id, name, least }) => {
      // Covers are matched by name, because the policy's coverages are compared with the
      // catalogue's names and not its ids.
      const amount = policy.coverages.find((each) => each.name === name)?.amount;
      // A cover missing from the policy is offered unselected at its lowest amount: without glass
      // cover, VIDROS starts at 50_000 and isSelected is false. One that is present keeps its
      // amount.
      return [id, { amount: amount ?? least, isSelected: amount !== undefined }] as const;
    });
    // The covers are stored under the id of the policy's plan only. The use starts as option 1,
    // Moradia, until the customer answers.
    const quoted = openQuotation(customer, {
      renews: policy,
      replies: new Map([[USE, { option: 1 }]]),
      planId: plan.id,
      covers: { [plan.id]: Object.fromEntries(insured) },
    });
    // The plan name comes from the policy itself, so the customer sees the current name even if
    // another plan was taken for the quotation.
    return {
      ...wireQuotation(HOME_CATALOGUE, quoted),
      nomePlanoAtual: policy.plan,
      dataFimVigencia: dayText(policy.ends),
    };
  }),
  answer(consultRefusals, (visit) => {
    const quoted = quotedBy(visit);
    const { renews } = quoted;
    // One missed instalment is enough to block. The list then holds only this reason, because the
    // theft cover doesn't matter until it is settled.
    if (renews?.payments.list.some(({ isMissed }) => isMissed))
      return {
        listaRecusa: [{ numeroIdentificadorImpedimento: 1, nomeMotivoRecusa: 'Há parcelas em aberto na apólice atual.' }],
      };
    const theft = theftCoverOf(quoted);
    const about = 'Em imóvel de veraneio, a cobertura de roubo começa 30 dias depois da renovação';
    // This reason has no impediment number, so the customer can accept it.
    return { listaRecusa: theft ? [{ nomeMotivoRecusa: `${about}, em ${dayText(theft.starts)}.` }] : [] };
  }),
  answer(
    effectuateRenewal,
    (visit) => {
      const { bank, customer } = visit;
      const quoted = quotedBy(visit);
      // The policy may have been renewed on another phone since.
      if (quoted.renews?.renewedBy) throw refuse(409, 'Esta apólice já foi renovada');
      // The state may also have changed since the quotation was opened, so the condition from the
      // start is checked again before a policy is issued.
      if (quoted.renews && !isRenewable(bank, quoted.renews)) throw refuse(409, 'Esta apólice não pode mais ser renovada');
      const policy = hireQuotation(HOME_CATALOGUE, quoted, bank, customer);
      const theft = theftCoverOf(quoted);
      // Must follow hireQuotation, which creates the coverages changed here. Without a delayed
      // theft cover the name compared with is undefined, so no coverage changes.
      for (const coverage of policy.coverages) if (coverage.name === theft?.name) coverage.starts = theft.starts;
      return { numeroProposta: policy.id };
    },
    { fields: { textoLocalizarCotacao: ANY, numeroVersaoCotacao: 1, sequencialEnderecoCliente: ANY } },
  ),
];
