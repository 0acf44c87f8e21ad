/*
 * Works out the sandbox's totals of money in and out from the customer's booked lines, overall and
 * for each bank.
 */
import { ANY, answer, reais, sumOf } from '@/sandbox';
import { cashAmong, type Line, linesIn, sideOf } from '../books/sandbox';
import { fetchConsolidatedFinancialMovement } from './operations';

/**
 * Lines for money out are negative, so their sum is taken from 0: -1250 and -750 give 2000 cents,
 * sent as 20 reais.
 */
const movementOf = (lines: Line[]) => ({
  valorTotalEntrada: reais(sumOf(lines.filter((line) => sideOf(line) === 'C'))),
  valorTotalSaida: reais(0 - sumOf(lines.filter((line) => sideOf(line) === 'D'))),
});

/**
 * Lines without a source share one name, so each line belongs to one group and the groups add up
 * to the total.
 */
const bankOf = ({ source }: Line) => source?.institution.name ?? 'Manuais';

export const answers = [
  answer(
    fetchConsolidatedFinancialMovement,
    (visit) => {
      const lines = cashAmong(linesIn(visit, visit.body, visit.body.listaInstituicaoParticipante));
      return {
        ...movementOf(lines),
        listaInstituicao: [...new Set(lines.map(bankOf))].sort().map((nomeInstituicao) => ({
          nomeInstituicao,
          ...movementOf(lines.filter((line) => bankOf(line) === nomeInstituicao)),
        })),
      };
    },
    { fields: { dataInicio: ANY, dataFim: ANY, listaInstituicaoParticipante: ANY } },
  ),
];
