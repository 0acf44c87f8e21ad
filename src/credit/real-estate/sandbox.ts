/*
 * Answers the requests for one proposal's phases and for the customer's list of proposals out of
 * the register, and offers the menu entry for the `RealEstateCredit` screen.
 */
import { answer, FINANCING_LINE, type MenuEntry } from '@/sandbox';
import { getProposalList, listProposals } from './operations';
import { findProposal, newPhases, proposalsOf, situationOf } from './register/sandbox';

export const answers = [
  answer(getProposalList, ({ customer, body: { numeroProposta } }) => {
    // A missing, empty or zero number gets the phases of a new proposal instead of a lookup.
    // Object keys are strings, so below a phase '3' is turned back into the number 3.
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
