/*
 * Answers the requests for scheduled entries in the sandbox. The totals are computed from the
 * customer's planned lines, once for all of them and once for each side of the split between this
 * bank and others. The info card and its counter share one record per customer, so closing the
 * card there affects later answers.
 */
import { ANY, answer, type Customer, reais, sumOf } from '@/sandbox';
import { type Line, plannedIn } from '../books/sandbox';
import { KOVARA } from '../books/sources/sandbox';
import { type Nature, yesNo } from '../shared/gateway';
import { fetchConsolidatedFutureEventsMultiBank, fetchInfoCardParams, incrementVisualizationCounter } from './operations';

/**
 * Amounts go out without a sign, and `natureOf` carries the direction. A sum below zero gives its
 * absolute value here and 'D' there, while a sum of exactly zero counts as 'C'.
 */
const amountOf = (lines: Line[]) => reais(Math.abs(sumOf(lines)));
const natureOf = (lines: Line[]): Nature => (sumOf(lines) < 0 ? 'D' : 'C');

/** The card is shown until the customer has closed or followed it twice. */
const cardOf = (customer: Customer) => customer.records('finance info card', () => ({ seen: 0 }));

export const answers = [
  answer(
    fetchConsolidatedFutureEventsMultiBank,
    (visit) => {
      const { startDate: dataInicio, endDate: dataFim, listaInstituicaoParticipante } = visit.body;
      const all = plannedIn(visit, { dataInicio, dataFim }, listaInstituicaoParticipante);
      const here = all.filter(({ source }) => source?.institution === KOVARA);
      // Whatever isn't in `here` lands in this group, including lines without a source, so the two
      // counts add up to the total count.
      const elsewhere = all.filter((line) => !here.includes(line));
      return {
        quantidadeTransacao: all.length,
        valorTransacao: amountOf(all),
        codigoNaturezaContabilTransacao: natureOf(all),
        quantidadeTransacaoKovara: here.length,
        valorTransacaoKovara: amountOf(here),
        codigoNaturezaContabilTransacaoKovara: natureOf(here),
        quantidadeTransacaoOpenFinance: elsewhere.length,
        valorTransacaoOpenFinance: amountOf(elsewhere),
        codigoNaturezaContabilTransacaoOpenFinance: natureOf(elsewhere),
      };
    },
    { fields: { startDate: ANY, endDate: ANY, listaInstituicaoParticipante: ANY } },
  ),
  answer(fetchInfoCardParams, ({ customer }) => ({
    indicadorExibicao: yesNo(cardOf(customer).seen < 2),
    nomeIcone: 'lightbulb',
    textoTitulo: 'Planeje seus gastos',
    textoMensagem: 'Defina metas por categoria e veja quanto ainda cabe no mês.',
    textoTituloLink: 'Ver planejamento',
    textoLinkServico: 'NAVIGATE',
    textoLinkEncaminhamento: 'Planning',
  })),
  answer(incrementVisualizationCounter, ({ customer }) => {
    // The card is shown at 0 and 1, and the second call brings this to 2, which hides it.
    cardOf(customer).seen += 1;
  }),
];
