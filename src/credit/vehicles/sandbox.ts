import { BUNDLES } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { inReais } from '@/core/text';
import {
  ANY,
  answer,
  type Bank,
  type BankDocument,
  cents,
  checkArrears,
  drawPdf,
  type FeatureSandbox,
  type MenuEntry,
  newContract,
  numberFor,
  partOf,
  quote,
  reais,
  refuse,
  wireDay,
} from '@/sandbox';
import { trackingOf } from '../shared/events';
import { paySeller } from '../shared/seller/sandbox';
import { hasCredit, isOpen, ProposalStatus as Status } from './constants';
import { financingFacts, lineCodeOf } from './figures';
import {
  analyseCredit,
  findProposal,
  type KeptProposal,
  moveTo,
  optionOf,
  proposalsOf,
  recalculationOf,
  termsOf,
  validityFrom,
} from './follow-up/sandbox';
import * as pve from './operations';
import { checkYear, findVehicle } from './proposal/sandbox';
import type { Conditions, Proposal } from './records';

const COUNTS = [60, 48, 36, 24, 12];
const LEAST = 3000;
const TERMS = [
  'O crédito depende de análise, e as condições valem por 10 dias. ',
  'O veículo fica alienado ao banco até a última parcela. ',
  'O valor financiado é pago diretamente ao vendedor.\n',
];

function check({ clock }: Bank, { financingValue, vehicleValue, firstDueDate }: Conditions) {
  if (financingValue > vehicleValue) throw refuse(422, 'O financiamento é maior que o valor do veículo');
  if (financingValue < LEAST) throw refuse(422, `Financiamos a partir de ${inReais(LEAST)}`);
  const [firstDue, today] = [DateUtil.newDate(firstDueDate), clock.now()];
  if (firstDue < shift(today, 29, 'd') || firstDue > shift(today, 59, 'd'))
    throw refuse(422, 'O primeiro vencimento deve ser de 30 a 59 dias depois de hoje');
}

function listed({ details }: KeptProposal): Proposal {
  const { proposalNumber, statusProposal, simulationNumber, vehicleName, financingValue } = details;
  return { proposalNumber, statusProposal, simulationNumber, vehicleName, financingValue };
}

const pdf = async (bank: Bank, document: Omit<BankDocument, 'issuedAt'>) => ({
  content: await drawPdf({ ...document, issuedAt: bank.clock.now() }),
  mimeType: 'application/pdf',
});

function pdfOf(bank: Bank, proposal: KeptProposal, title: string, text: string) {
  const { details } = proposal;
  const facts = financingFacts(details, recalculationOf(proposal, bank.clock.now()) ?? details.installment, details);
  const blocks = [{ text }, { heading: `${details.vehicleName}, proposta ${details.proposalNumber}` }, { facts }];
  return pdf(bank, { title, amount: inReais(details.financingValue), blocks });
}

export const answers = [
  answer(pve.postSimulation, ({ bank, customer, body }) => {
    checkArrears(customer, bank.clock.now());
    check(bank, body);
    return {
      simulationNumber: numberFor(bank, 'vehicle simulation', 0),
      list: COUNTS.map((count) => optionOf(body, count, bank.clock.now())),
    };
  }),
  answer(pve.getCustomerlValidate, ({ customer }) => ({ statusOk: customer.mode === 'PF' && !!customer.registration.income })),
  answer(
    pve.postProposal,
    ({ bank, customer, body: { vehicle, debits, installmentAmount, ...asked } }) => {
      check(bank, asked);
      checkYear(bank, asked.isNewVehicle, vehicle);
      const proposals = proposalsOf(customer);
      if (proposals.some(({ details }) => details.simulationNumber === asked.simulationNumber)) {
        throw refuse(422, 'Esta simulação já virou proposta');
      }
      const today = bank.clock.now();
      const { vehicleName, labelUF } = findVehicle(vehicle);
      const details = {
        ...asked,
        vehicleName,
        labelUF,
        serviceValue: 0,
        valueExpense: 0,
        tariffValue: 0,
        safeValue: 0,
        proposalNumber: Number(newContract()),
        statusProposal: Status.CREDIT_ANALYSIS,
        installment: optionOf(asked, installmentAmount, today),
      };
      const proposal = { details, vehicle, debits, status: [], validity: validityFrom(today), arrived: new Set<string>() };
      proposals.unshift(proposal);
      analyseCredit(bank, customer, proposal);
      return listed(proposal);
    },
    { fields: { simulationNumber: ANY, vehicle: ANY, installmentAmount: ANY, debits: ANY } },
  ),
  answer(pve.getListProposals, ({ customer }) => ({ list: proposalsOf(customer).map(listed) })),
  answer(pve.getDetailsProposal, ({ bank, customer, body }) => {
    const proposal = findProposal(customer, body.proposalNumber);
    const { status, details, seller } = proposal;
    return { status, details, seller, recalculation: recalculationOf(proposal, bank.clock.now()) };
  }),
  answer(pve.getProposalValidity, ({ customer, body }) => ({
    validity: wireDay(findProposal(customer, body.proposalNumber).validity),
  })),
  answer(pve.getListParcels, ({ bank, customer, body }) => {
    const proposal = findProposal(customer, body.proposalNumber);
    const { details } = proposal;
    const { number, value } = recalculationOf(proposal, bank.clock.now()) ?? details.installment;
    const { dues } = quote(termsOf(details, number), bank.clock.now());
    return {
      deadLineDate: details.firstDueDate,
      listParcels: dues.map((due, passed) => ({ number: passed + 1, dueDate: wireDay(due), value })),
    };
  }),
  answer(
    pve.postInformationCET,
    ({ body }) => {
      const parts = Object.entries({
        'Valor liberado': body.releasedValue,
        IOF: body.taxValue,
        Tarifas: body.tariffValue,
        Seguro: body.safeValue,
        Serviços: body.serviceValue,
        Despesas: body.valueExpense,
      }).filter(([, value]) => value > 0);
      const total = parts.reduce((sum, [, value]) => sum + cents(value), 0);
      return {
        totalFinanced: reais(total),
        totalInstallments: reais(cents(body.installmentValue) * body.installmentAmount),
        components: parts.map(([description, value]) => ({
          description,
          value,
          percentage: partOf(10_000, cents(value), total) / 100,
        })),
      };
    },
    {
      fields: {
        releasedValue: ANY,
        serviceValue: ANY,
        valueExpense: ANY,
        tariffValue: ANY,
        safeValue: ANY,
        taxValue: ANY,
        installmentValue: ANY,
        installmentAmount: ANY,
        cet: ANY,
      },
    },
  ),
  answer(pve.putCancelProposal, ({ bank, customer, body }) => {
    const proposal = findProposal(customer, body.proposalNumber);
    const { statusProposal } = proposal.details;
    if (isOpen(statusProposal)) moveTo(bank, proposal, Status.CANCELLED);
    else if (statusProposal !== Status.CANCELLED) throw refuse(422, 'Esta proposta não pode mais ser cancelada');
  }),
  // The money goes directly to the seller, not through the customer's account.
  answer(pve.postContract, ({ bank, asker, customer, account, body }) => {
    const proposal = findProposal(customer, body.proposalNumber, Status.READY);
    const { details, debits } = proposal;
    const recalculation = recalculationOf(proposal, bank.clock.now());
    const { number, value } = recalculation ?? details.installment;
    if (value !== body.installmentValue) throw refuse(422, 'O valor da parcela mudou. Confira e assine de novo');
    const line = { code: lineCodeOf(details), name: details.isNewVehicle ? 'Crédito Veículo' : 'Crédito Veículo Usado' };
    const contract = String(details.proposalNumber);
    const purchase = { name: details.vehicleName, value: cents(details.vehicleValue) };
    bank.lend({ ...termsOf(details, number), owner: customer, account, debits, line, contract, purchase });
    const sale = {
      amount: cents(details.financingValue),
      description: 'Venda de veículo financiado',
      counterpart: asker.name,
    };
    paySeller(bank, proposal.seller, sale);
    moveTo(bank, proposal, Status.CONTRACTED, { installment: recalculation ?? details.installment });
    return listed(proposal);
  }),
  answer(pve.getApprovalLetter, ({ bank, asker, customer, body }) => {
    const proposal = findProposal(customer, body.proposalNumber);
    if (!hasCredit(proposal.details.statusProposal)) throw refuse(422, 'Esta proposta não tem crédito aprovado');
    const text = `${asker.name} tem crédito aprovado para um veículo a emplacar em ${body.ufLabel}.`;
    return pdfOf(bank, proposal, 'Carta de aprovação de crédito', text);
  }),
  answer(pve.getSpecificClauses, ({ bank, asker, customer, body }) => {
    const text = `${asker.name} financia o veículo abaixo, e o dá em garantia.`;
    return pdfOf(bank, findProposal(customer, body.proposalNumber), 'Cláusulas específicas', text);
  }),
  answer(pve.getGeneralClauses, ({ bank }) =>
    pdf(bank, { title: 'Cláusulas gerais do crédito veículo', blocks: TERMS.map((text) => ({ text: text.trim() })) }),
  ),
  answer(pve.getTextTermosConditions, () => ({ texto: TERMS })),
];

export const operations: FeatureSandbox['operations'] = [
  {
    opr: 'propostasVeiculo',
    rn: true,
    target: 'VehicleCreditAccompanyProposal',
    targetBundle: BUNDLES.CREDITO,
    loginRequired: true,
  },
];

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 40,
    text: 'Financiar veículo',
    description: 'Simular e acompanhar propostas',
    screen: 'VehicleFinancing',
    params: trackingOf(),
    kinds: ['PF'],
  },
];
