import {
  answer,
  type Customer,
  checkArrears,
  currentAccountOf,
  FINANCING_LINE,
  financeHome,
  overdueInstalments,
  refuse,
} from '@/sandbox';
import { faseList, stateList } from '../constants';
import { analysePhase, findProposal, type KeptProposal, proposalsOf, termsOf } from '../register/sandbox';
import { acceptConditions, type Conditions, findConditions, getTermsAndConditions, sendProposal } from './operations';

/** Several proposals can come from one simulation, and several simulations be about one home. Only one proposal becomes a contract. */
const isFinancedElsewhere = (customer: Customer, { number, simulation }: KeptProposal) =>
  proposalsOf(customer).some(({ ending, phases, ...other }) => {
    const isSigned = ending === 'contracted' || (!ending && phases[faseList.HIRING] === stateList.IN_ANALYSIS);
    const isSame = other.simulation === simulation || (simulation.home && other.simulation.home === simulation.home);
    return other.number !== number && isSigned && isSame;
  });

export const answers = [
  answer(findConditions, ({ bank, customer, body }): Conditions => {
    const { number } = findProposal(customer, body.numeroProposta);
    const accepted = customer.records('home loan conditions', (): Record<number, Conditions> => ({}));
    return {
      existeCondicaoCheque: customer.accounts.some(({ balance }) => balance < 0),
      textoAceiteCheque: 'Aceito cobrir o cheque especial antes de assinar o contrato',
      existeCondicaoVencidos: customer.loans.some((loan) => overdueInstalments(loan, bank.clock.now()).length > 0),
      textoAceiteObgVencidas: 'Aceito pagar as parcelas vencidas antes de assinar o contrato',
      ...accepted[number],
    };
  }),
  answer(acceptConditions, ({ customer, body: { numeroProposta, ...accepted } }) => {
    customer.records('home loan conditions', (): Record<number, Conditions> => ({}))[Number(numeroProposta)] = accepted;
  }),
  answer(getTermsAndConditions, ({ body }) => {
    if (body.codigoLinhaCredito !== FINANCING_LINE) throw refuse(404, 'Linha de crédito não encontrada');
    return {
      listaTermos: [
        { texto: 'Conheço a taxa, o prazo e o custo total da minha simulação.' },
        { texto: 'O imóvel fica em garantia até a última parcela.' },
        { texto: 'O contrato só vale depois de registrado no cartório.' },
      ],
    };
  }),
  answer(sendProposal, ({ bank, customer, body }) => {
    const proposal = findProposal(customer, body.numeroProposta);
    if (proposal.ending || proposal.phases[faseList.HIRING] !== stateList.IN_PROGRESS)
      throw refuse(422, 'Complete todas as fases antes de enviar a proposta');
    const { home = 'Imóvel financiado', propertyValue } = proposal.simulation;
    const known = customer.homes.find(({ name }) => name === home);
    if (known?.financing || isFinancedElsewhere(customer, proposal)) throw refuse(422, 'Este imóvel já foi financiado');
    const signedOn = bank.clock.now();
    checkArrears(customer, signedOn);
    const terms = { ...termsOf(proposal, signedOn), signedOn, account: currentAccountOf(customer) };
    analysePhase(bank, customer, proposal, faseList.HIRING, () => {
      proposal.ending = 'contracted';
      const line = { code: FINANCING_LINE, name: 'Financiamento imobiliário' };
      const loan = bank.lend({
        ...terms,
        owner: customer,
        line,
        purchase: { name: home, value: propertyValue },
      });
      if (known) financeHome(bank.clock, known, loan);
      return stateList.COMPLETED;
    });
    return body;
  }),
];
