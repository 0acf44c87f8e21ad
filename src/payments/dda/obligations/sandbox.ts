/*
 * Answers the list request in the sandbox from the slips of the current visit. Slips are first
 * filtered as the request asks, then grouped by due day and turned into the shape that the screens
 * expect. Recognition and state are worked out from the visit on each request, so the lists follow
 * what happened earlier in it.
 */
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { periodOf } from '@/journeys/periods/periods';
import { ANY, answer, dayText, reais } from '@/sandbox';
import { TypePerson } from '../shared/constants';
import { type DdaSlip, listedAmount, numberOf, recognitionOf, situationOf, slipsOf, type Visit } from '../shared/sandbox';
import { ORIGIN_SYSTEM } from '../slip/sandbox';
import { getListPayerObligation, type Obligation, type ObligationFilter } from './operations';

function isWanted(visit: Visit, slip: DdaSlip, filter: ObligationFilter) {
  // With "S" the due date must lie between the two dates, both included, and the month is ignored.
  // Otherwise only the month counts.
  const isInTime =
    filter.isPeriodFilter === 'S'
      ? slip.due >= DateUtil.newDate(filter.initialDate) && slip.due <= DateUtil.newDate(filter.endDate)
      : periodOf(DateUtil.format(slip.due, 'YYYY-MM')).month === filter.yearHeader;
  const asked = [
    [filter.situation, String(situationOf(visit, slip).id)],
    [filter.beneficiaryCnpj, slip.issuer.document],
    [filter.acceptedIndicator, recognitionOf(visit, slip)],
  ];
  // An empty wanted value lets every slip through. With all three empty, only the time decides.
  return isInTime && asked.every(([wanted, found]) => !wanted || wanted === found);
}

/**
 * `id` and `idServiceNumber` hold the same number. An issuer's document of 11 characters marks a
 * person; any other length, or no document, counts as a company.
 */
const obligationOf = (visit: Visit, slip: DdaSlip): Obligation => ({
  id: numberOf(visit.bank, slip),
  typePerson: slip.issuer.document?.length === 11 ? TypePerson.PF : 'J',
  beneficiaryName: slip.issuer.name,
  nameState: situationOf(visit, slip).text,
  documentValue: inReais(reais(listedAmount(slip))),
  idServiceNumber: numberOf(visit.bank, slip),
  originSystem: ORIGIN_SYSTEM,
  linhaDigitavel: slip.typedLine,
});

export const answers = [
  answer(
    getListPayerObligation,
    (visit) => {
      const slips = slipsOf(visit).filter((slip) => isWanted(visit, slip, visit.body));
      // The set keeps the order of first appearance, so groups follow the order of the slips.
      // Slips due on the 5th, 9th and 5th give two groups: the 5th with two slips, then the 9th
      // with one.
      const days = [...new Set(slips.map(({ due }) => dayText(due)))];
      const payerObligationList = days.map((day) => ({
        nameGroup: `Vencimento em ${day}`,
        list: slips.filter(({ due }) => dayText(due) === day).map((slip) => obligationOf(visit, slip)),
      }));
      return { payerObligationList, resultLength: slips.length };
    },
    { fields: { yearHeader: ANY, initialDate: ANY, endDate: ANY } },
  ),
];
