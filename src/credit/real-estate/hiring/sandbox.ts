import { inReais } from '@/core/text';
import { ANY, answer, cents, partOf, quote, writeMoney } from '@/sandbox';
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
      const propertyValue = valorImovel ? cents(valorImovel) : kept.propertyValue;
      const amount = valorSolicitado ? cents(valorSolicitado) : kept.terms.amount;
      checkAmount(amount, propertyValue);

      const today = bank.clock.now();
      const terms = termsOf(termsFor(amount, prazo || kept.terms.count, kept.propertyType), today, proposal?.day);
      const { financed, tax, total } = quote(terms, today);
      const figures = figuresOf(terms, today);
      const expenses = COSTS.valuation + COSTS.registration;
      const share = (part: number) => formatStringToPercent(partOf(10_000, part, financed) / 100);
      return {
        valorSolicitado: writeMoney(amount),
        valorImovel: writeMoney(propertyValue),
        tipoImovel: kept.propertyType,
        prazo: terms.count,
        valorParcela: inReais(figures.valorParcela),
        taxaJuros: yearly(figures.percentualJuroAnual),
        cet: yearly(figures.percentualCustoEfetivoTotalAnual),
        valorLiberado: writeMoney(amount),
        percValorLiberado: share(amount),
        despesasVinculadas: writeMoney(expenses),
        percDespesasVinculadas: share(expenses),
        listaDespesa: [
          { nomeDespesa: 'Avaliação do imóvel', valorDespesa: writeMoney(COSTS.valuation) },
          { nomeDespesa: 'Registro do contrato', valorDespesa: writeMoney(COSTS.registration) },
        ],
        iof: writeMoney(tax),
        iofSeguros: writeMoney(0),
        valorSeguro: writeMoney(insuranceOf(terms)),
        valorTotalEmprestimo: writeMoney(financed),
        percTotalEmprestimo: '100%',
        somatorioParcelasCet: writeMoney(total),
      };
    },
    { fields: { numeroSimulacao: ANY } },
  ),
];
