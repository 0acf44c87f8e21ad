import { inReais } from '@/core/text';
import { ANY, answer, type Bank, cents, checkArrears, reais, refuse, writeMoney } from '@/sandbox';
import { figuresOf } from '../../contracts/sandbox';
import { yearly } from '../../shared/figures';
import { checkAmount, type KeptSimulation, keepSimulation, simulationsOf, termsFor, termsOf } from '../register/sandbox';
import { getSimulationList, hireSelectedSujestion, listSuggestions } from './operations';

/** The difference in months between the suggestions. */
const SHORTER = [0, 60, 120];
const SHORTEST = 120;

/** A suggestion that has no number until the customer chooses it. */
interface Suggested extends Omit<KeptSimulation, 'number'> {
  number?: number;
}
const suggestionsOf = (bank: Bank) => bank.records('home loan suggestions', (): Suggested[] => []);

export const answers = [
  answer(getSimulationList, ({ bank, customer }) => ({
    listaSimulacoes: simulationsOf(customer).map(({ number, terms }) => {
      const figures = figuresOf(termsOf(terms, bank.clock.now()), bank.clock.now());
      return {
        number,
        value: reais(terms.amount),
        months: terms.count,
        firstParcel: figures.valorParcela,
        rate: figures.percentualJuroAnual,
        cet: figures.percentualCustoEfetivoTotalAnual,
      };
    }),
  })),
  answer(
    listSuggestions,
    ({ bank, customer, body: { valorImovel, valorSolicitado, prazo, tipoImovel } }) => {
      checkArrears(customer, bank.clock.now());
      const [propertyValue, financedValue] = [valorImovel, valorSolicitado].map((text) => cents(text));
      checkAmount(financedValue, propertyValue);
      const counts = SHORTER.map((months) => prazo - months).filter((count) => count >= SHORTEST);
      return {
        listaSugestoes: counts.map((count) => {
          const terms = termsFor(financedValue, count, tipoImovel);
          const code = suggestionsOf(bank).push({ terms, propertyValue, propertyType: tipoImovel });
          const figures = figuresOf(termsOf(terms, bank.clock.now()), bank.clock.now());
          return {
            codigoSugestao: String(code),
            valorFinanciado: writeMoney(financedValue),
            quantidadeParcelas: count,
            valorPrimeiraParcela: inReais(figures.valorParcela),
            custoEfetivoTotal: yearly(figures.percentualCustoEfetivoTotalAnual),
            taxaJuros: yearly(figures.percentualJuroAnual),
          };
        }),
      };
    },
    { fields: { valorImovel: ANY, valorSolicitado: ANY, prazo: ANY, tipoImovel: ANY, siglaUf: ANY, codigoMunicipio: ANY } },
  ),
  answer(hireSelectedSujestion, ({ bank, customer, body }) => {
    const suggested = suggestionsOf(bank)[Number(body.code) - 1];
    if (!suggested) throw refuse(404, 'Esta opção não vale mais. Simule de novo');
    suggested.number ??= keepSimulation(bank, customer, suggested).number;
    return { numeroSimulacao: suggested.number };
  }),
];
