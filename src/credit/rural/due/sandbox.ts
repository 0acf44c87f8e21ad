/*
 * Plays the bank's side of the repayment date. `windowOf` sets the range both for the schedule it
 * offers and for checking the customer's choice. The accepted date is kept on the proposal, and
 * the answers for risk and charges refuse to go on until it is there.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { answer, refuse, wireDay } from '@/sandbox';
import { ProposalState } from '../codes';
import { findProposal, type KeptProposal } from '../register/sandbox';
import { DONE } from '../sandbox';
import * as due from './operations';

/** The possible dates of repayment: for crops up to a few months after the harvest, for livestock within two years. */
function windowOf({ item, planting }: KeptProposal, today: Date): [Date, Date] {
  // Without planting data the range starts six months from today. For livestock the 18 months
  // below are added to those 6, which makes the 24 of the two years.
  const first = planting ? DateUtil.newDate(planting.dataFimColheita) : shift(today, 6, 'M');
  return [first, shift(first, item.isLivestock ? 18 : 4, 'M')];
}

/** Risk and charges can't be calculated without the date of repayment. */
function needDue({ due }: KeptProposal) {
  // Only checks; the callers store no risk or charges.
  if (!due) throw refuse(422, 'Informe antes a data de pagamento');
}

export const answers = [
  answer(due.requestGetSchedules, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta);
    const [first, last] = windowOf(proposal, bank.clock.now());
    // The 15th of the month after the range begins, so it never falls after the 28th. A harvest
    // that ends on 20 March suggests 15 April; December rolls over into January.
    const usual = new Date(first.getFullYear(), first.getMonth() + 1, 15);
    return {
      dataReposicao: wireDay(proposal.due ?? usual),
      dataMinimoReposicao: wireDay(first),
      dataMaximoReposicao: wireDay(last),
      numeroSequencialOpcaoReposicao: 1,
    };
  }),
  answer(due.requestEditSchedules, ({ bank, customer, body }) => {
    const proposal = findProposal(bank, customer, body.numeroProposta, ProposalState.FILLING_IN);
    const day = DateUtil.newDate(body.dataReposicao);
    // Writing and reading the bounds again drops their time of day. Otherwise a range that starts
    // from the clock at noon could refuse its own first day.
    const [first, last] = windowOf(proposal, bank.clock.now()).map((bound) => DateUtil.newDate(wireDay(bound)));
    // Put as a negation so that an unreadable date is refused too, because comparisons with it are
    // false.
    if (!(day >= first && day <= last) || day.getDate() > 28) throw refuse(422, 'Escolha outra data de pagamento');
    proposal.due = day;
    return DONE;
  }),
  answer(due.requestIncludeRiskCalculation, ({ bank, customer, body }) => {
    needDue(findProposal(bank, customer, body.numeroProposta));
    return DONE;
  }),
  answer(due.requestIncludeCharges, ({ bank, customer, body }) => {
    needDue(findProposal(bank, customer, body.numeroProposta));
    return DONE;
  }),
];
