/*
 * Plays the bank for the sending of a proposal, keeping its state in the proposal itself.
 * `sendProposal` leads to `offerContract`, which puts the contract up for signature; once it is
 * signed, `register` lends the money and ends the proposal as contracted. The hiring phase goes
 * through `analysePhase` twice, before the offer and after the signature, and each callback
 * returns the state that follows. Accepted conditions are kept apart, in a customer record by
 * proposal number.
 */
import {
  answer,
  type Bank,
  type Customer,
  checkArrears,
  currentAccountOf,
  FINANCING_LINE,
  financeHome,
  type LoanTerms,
  overdueInstalments,
  refuse,
  writeMoney,
} from '@/sandbox';
import { FORMALIZACAO_OPERACOES } from '../../signing/operations';
import { awaitSignature } from '../../signing/sandbox';
import { faseList, stateList } from '../constants';
import { analysePhase, findProposal, type KeptProposal, proposalsOf, termsOf } from '../register/sandbox';
import { acceptConditions, type Conditions, findConditions, getTermsAndConditions, sendProposal } from './operations';

/** Several proposals can come from one simulation, and several simulations be about one home. Only one proposal becomes a contract. */
const isFinancedElsewhere = (customer: Customer, { number, simulation }: KeptProposal) =>
  proposalsOf(customer).some(({ ending, phases, ...other }) => {
    // A proposal in analysis already counts, before its loan exists. A cancelled one has another
    // ending, so it no longer blocks the rest.
    const isSigned = ending === 'contracted' || (!ending && phases[faseList.HIRING] === stateList.IN_ANALYSIS);
    // Without a home only a shared simulation can match, so two proposals that both lack a home
    // aren't taken for the same one.
    const isSame = other.simulation === simulation || (simulation.home && other.simulation.home === simulation.home);
    // The proposal itself is left out. If 1 and 2 share a simulation and only 1 is in analysis,
    // the result is true for 2 and false for 1.
    return other.number !== number && isSigned && isSame;
  });

const line = { code: FINANCING_LINE, name: 'Financiamento imobiliário' };

/** Adds the contract to the customer's pending signatures. */
function offerContract(bank: Bank, customer: Customer, proposal: KeptProposal) {
  const { simulation, day, number } = proposal;
  // Worked out once and passed on to `register`, so the loan gets the terms written in the
  // contract even if it is signed on a later day.
  const terms = termsOf(simulation.terms, bank.clock.now(), day);
  proposal.contract = 'unsigned';
  awaitSignature(bank, customer, {
    operationType: FORMALIZACAO_OPERACOES,
    numeroProposta: number,
    line: line.name,
    terms,
    documents: [
      {
        name: 'Contrato de Financiamento Imobiliário',
        lines: [
          `O Kovara paga ${writeMoney(terms.amount)} a quem vende o imóvel, e ${customer.mainHolder.name} devolve esse valor em ${terms.count} parcelas, com juros.`,
          'O imóvel fica em garantia até a última parcela.',
          'Este contrato só vale depois de registrado no cartório.',
        ],
      },
    ],
    requirement:
      'Depois de assinar, o contrato vai para o cartório. O financiamento só começa quando ele estiver registrado, e avisaremos você.',
    onSigned: () => register(bank, customer, proposal, terms),
    // The ending makes `sendProposal` refuse this proposal from now on.
    callOff: () => (proposal.ending = 'cancelled'),
  });
}

/** The loan begins when the signed contract is in the land register. */
function register(bank: Bank, customer: Customer, proposal: KeptProposal, terms: LoanTerms) {
  const { home = 'Imóvel financiado', propertyValue } = proposal.simulation;
  // Taken at signing and kept for the callback, so the loan carries this moment and not that of
  // the registration.
  const signedOn = bank.clock.now();
  // Comes before the contract is marked as signed: if this throws, it is still 'unsigned'.
  checkArrears(customer, signedOn);
  const account = currentAccountOf(customer);
  proposal.contract = 'signed';
  analysePhase(bank, customer, proposal, faseList.HIRING, () => {
    proposal.ending = 'contracted';
    const purchase = { name: home, value: propertyValue };
    const loan = bank.lend({ ...terms, signedOn, account, owner: customer, line, purchase });
    const known = customer.homes.find(({ name }) => name === home);
    // The loan is made either way; a home that isn't among the customer's own has nothing to
    // update.
    if (known) financeHome(bank.clock, known, loan);
    return stateList.COMPLETED;
  });
}

export const answers = [
  answer(findConditions, ({ bank, customer, body }): Conditions => {
    const { number } = findProposal(customer, body.numeroProposta);
    // `acceptConditions` writes to the same record. Its values are spread last into the answer,
    // and without an entry the spread adds nothing.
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
    // Also stops a second sending: once the phase has moved on from in progress, the same request
    // gets a 422.
    if (proposal.ending || proposal.phases[faseList.HIRING] !== stateList.IN_PROGRESS)
      throw refuse(422, 'Complete todas as fases antes de enviar a proposta');
    const known = customer.homes.find(({ name }) => name === proposal.simulation.home);
    if (known?.financing || isFinancedElsewhere(customer, proposal)) throw refuse(422, 'Este imóvel já foi financiado');
    // Checked here and again in `register`, because time passes between sending and signing.
    checkArrears(customer, bank.clock.now());
    analysePhase(bank, customer, proposal, faseList.HIRING, () => {
      offerContract(bank, customer, proposal);
      return stateList.IN_ANALYSIS;
    });
    return body;
  }),
];
