import { answer, FINANCING_LINE, type MenuEntry, reais } from '@/sandbox';
import { figuresOf } from '../contracts/sandbox';
import { getProposalList, getSimulationList, listProposals } from './operations';
import { findProposal, newPhases, proposalsOf, simulationsOf, situationOf } from './register/sandbox';

export const answers = [
  answer(getProposalList, ({ customer, body: { numeroProposta } }) => {
    const phases = Number(numeroProposta) ? findProposal(customer, numeroProposta).phases : newPhases();
    const listaFase = Object.entries(phases).map(([phase, state]) => ({ codigoFase: Number(phase), codigoEstadoFase: state }));
    return { quantidadeFase: listaFase.length, listaFase };
  }),
  answer(listProposals, ({ customer }) => ({
    listaPropostas: proposalsOf(customer).map((proposal) => ({
      numeroProposta: proposal.number,
      situacao: situationOf(proposal),
      numeroSimulacao: proposal.simulation.number,
      codigoLinhaCredito: FINANCING_LINE,
    })),
  })),
  answer(getSimulationList, ({ bank, customer }) => ({
    listaSimulacoes: simulationsOf(customer).map(({ number, terms }) => {
      const figures = figuresOf(terms, bank.clock.now());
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
];

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 45,
    text: 'Crédito imobiliário',
    description: 'Simular, financiar e acompanhar seu imóvel',
    screen: 'RealEstateCredit',
    kinds: ['PF'],
  },
];
