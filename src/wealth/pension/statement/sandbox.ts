/*
 * Answers the statement request with the entries of the simulated plan for one year.
 */
import { addUp, answer, dayText, reais } from '@/sandbox';
import { ofPerson, planIn } from '../shared/sandbox';
import { movimentListRequest } from './operations';

export const answers = [
  answer(
    movimentListRequest,
    (visit) => {
      // For a reallocation, only the positive parts are added, because what leaves one fund would
      // cancel what enters another: −300 and 300 count as 300, not 0.
      const movements = planIn(visit)
        .entries.filter(({ date }) => date.getFullYear() === Number(visit.body.periodo))
        .map(({ date, text, kind, parts }) => ({
          data: dayText(date),
          descricao: text,
          valor: reais(addUp(kind === 'reallocation' ? parts.filter((part) => part > 0) : parts)),
        }));
      // An empty year is answered with the text "200", which movimentListRequest reads as an empty
      // list. The reversal works on the new array, so the plan's own entries keep their order.
      return movements.length > 0 ? movements.reverse() : '200';
    },
    ofPerson,
  ),
];
