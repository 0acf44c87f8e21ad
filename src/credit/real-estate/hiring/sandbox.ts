import { inReais, Money } from '@/core/text';
import { ANY, answer, partOf, quote, writeReais } from '@/sandbox';
import { figuresOf } from '../../contracts/sandbox';
import { yearly } from '../../shared/figures';
import { formatStringToPercent } from '../../shared/format';
import { COSTS, checkAmount, findProposal, findSimulation, insuranceOf, termsFor, termsOf } from '../register/sandbox';
import { getSimulationValues } from './operations';

export const answers = [
  answer(
    getSimulationValues,
    ({ bank, customer, body }) => {
      const { numeroProposta, numeroSimulacao, valorImovel, valorSolicitado, prazo } = body;
      const proposal = Number(numeroProposta) ? findProposal(customer, numeroProposta) : undefined;
      const kept = proposal?.simulation ?? findSimulation(customer, numeroSimulacao);
      const propertyValue = valorImovel ? Money.cents(valorImovel) : kept.propertyValue;
      const amount = valorSolicitado ? Money.cents(valorSolicitado) : kept.terms.amount;
      checkAmount(amount, propertyValue);

      const today = bank.clock.now();
      const terms = termsOf(termsFor(amount, prazo || kept.terms.count, kept.propertyType), today, proposal?.day);
      const { financed, tax, total } = quote(terms, today);
      const figures = figuresOf(terms, today);
      const expenses = COSTS.valuation + COSTS.registration;
      const share = (part: number) => formatStringToPercent(partOf(10_000, part, financed) / 100);
      return {
        valorSolicitado: writeReais(amount),
        valorImovel: writeReais(propertyValue),
        tipoImovel: kept.propertyType,
        prazo: terms.count,
        valorParcela: inReais(figures.valorParcela),
        taxaJuros: yearly(figures.percentualJuroAnual),
        cet: yearly(figures.percentualCustoEfetivoTotalAnual),
        valorLiberado: writeReais(amount),
        percValorLiberado: share(amount),
        despesasVinculadas: writeReais(expenses),
        percDespesasVinculadas: share(expenses),
        listaDespesa: [
          { nomeDespesa: 'Avaliação do imóvel', valorDespesa: writeReais(COSTS.valuation) },
          { nomeDespesa: 'Registro do contrato', valorDespesa: writeReais(COSTS.registration) },
        ],
        iof: writeReais(tax),
        iofSeguros: writeReais(0),
        valorSeguro: writeReais(insuranceOf(terms)),
        valorTotalEmprestimo: writeReais(financed),
        percTotalEmprestimo: '100%',
        somatorioParcelasCet: writeReais(total),
      };
    },
    { fields: { numeroSimulacao: ANY } },
  ),
];
