/*
 * Plays the dental company in the sandbox, answering the operations that the app calls. A proposal
 * starts as a draft, collects people, and is signed when it is saved with a payment method; from
 * then on it refuses changes. Signing issues a policy with the same number, and for payments
 * outside the account also a charge, whose payment or expiry later updates the proposal. Proposals
 * are kept in the customer's records and changed in place.
 */
import { capitalizeWithExceptions } from '@/core/text';
import { addressAt } from '@/journeys/address/sandbox';
import { deleteCharge, issueCharge } from '@/payments/checkout/register/sandbox';
import {
  ANY,
  type Answer,
  addressesOf,
  ageOn,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  cents,
  contactTextsOf,
  holderOf,
  knownTo,
  type MenuEntry,
  newCustomer,
  numberFor,
  openAccount,
  type Payer,
  refuse,
} from '@/sandbox';
import { expireUnpaid, issuePolicy, startCover, storedDocument } from '../policies/sandbox';
import { CARD_TEXTS, coveragesOf, DENTAL_ITEMS, DENTAL_PRODUCT } from './catalogue/sandbox';
import { DENTAL } from './constants';
import * as api from './operations';
import { PAYMENT_FORMS } from './payment/payment';
import type { DentalAddress, DentalPerson, DentalPlan, Quotation } from './records';

const { CONTRACT_STATE, BENEFICIARY_CODE, PAYMENT_PERIODS, PARCEL_STATE, PLAN_CODE, EXTERNAL_PARAMS } = DENTAL;
/**
 * The state of a proposal once no payment is awaited.
 */
const HIRED = 4;
/**
 * The last age that is accepted: a child of 12 may join, one of 13 may not.
 */
const OLDEST_CHILD = 12;
const PAID = 1;

/** The company needs an account to receive payments by Pix. */
const companyAccount = (bank: Bank) =>
  bank.records('dental company', () => {
    const owner = newCustomer({ mode: 'PJ', name: 'Ivorel', document: '04123001000346', mci: '700900902' });
    return openAccount({ owner, branch: '1234-5', number: '70419-5' });
  });

interface Proposal {
  /** The policy gets this number too, so no two customers have the same. */
  number: number;
  /**
   * The body of the last save as it came. After the first save it has no numeroCotacao, so readers
   * must take the number from the field above.
   */
  quotation: Quotation;
  /**
   * At most one entry for each codigoTipoBeneficiario, sorted by that code. Each dependant
   * therefore needs a code of its own.
   */
  people: DentalPerson[];
  /** The payment request for the first instalment, if it is paid by Pix. */
  solicitation?: number;
}

/**
 * Callers push to this list and change its proposals directly, so it must be the stored array and
 * not a copy.
 */
const proposalsOf = ({ customer }: Pick<CustomerVisit<unknown>, 'customer'>): Proposal[] =>
  customer.records('dental proposals', () => []);
const isCold = ({ quotation }: Proposal) => quotation.codigoEstadoProposta === CONTRACT_STATE.COLD;
const nextNumber = (bank: Bank) => numberFor(bank, 'dental proposal', 88_000);

/**
 * Searches only the visiting customer's proposals, so somebody else's number gives 404. A missing
 * number becomes NaN, which equals nothing, and gives 404 too.
 */
function find(visit: CustomerVisit<{ numeroCotacao?: number }>): Proposal {
  const proposal = proposalsOf(visit).find(({ number }) => number === Number(visit.body.numeroCotacao));
  if (!proposal) throw refuse(404, 'Proposta não encontrada');
  return proposal;
}

/**
 * Every change to an existing proposal goes through here: saving, signing, and adding or removing
 * people. A second signature therefore gets 409 instead of a second policy.
 */
function findCold(visit: CustomerVisit<{ numeroCotacao?: number }>): Proposal {
  const proposal = find(visit);
  if (!isCold(proposal)) throw refuse(409, 'Esta proposta já foi contratada');
  return proposal;
}

/** Saving a proposal with a payment method signs the contract. */
function hire(visit: CustomerVisit<Quotation>, proposal: Proposal) {
  // Drafts are saved under the same path without a password. Reading it refuses whoever has typed none.
  void visit.password;
  // All refusals come before issue() is called, so a refused signature leaves the proposal a draft
  // that can be corrected and sent again.
  const { bank, customer, body } = visit;
  const { people } = proposal;
  const item = DENTAL_ITEMS.find((each) => each.codigoItemComercializacaoLista === body.codigoItemComercializacaoCotacao);
  // The app must send back the price for one person, exactly as in the catalogue, and not the
  // total.
  if (!item || item.valorPremioDesconto !== body.valorPremio) throw refuse(422, 'O preço deste plano mudou. Comece de novo.');
  // The order of the two codes decides which name each person gets. Either can be undefined.
  const [responsible, holder] = [BENEFICIARY_CODE.RESPONSIBLE, BENEFICIARY_CODE.HOLDER].map((kind) =>
    people.find(({ codigoTipoBeneficiario }) => codigoTipoBeneficiario === kind),
  );
  if (!holder?.numeroCpf) throw refuse(422, 'Falta informar o titular');
  if (!responsible?.codigoEndereco || !responsible.numeroTelefone) throw refuse(422, 'Falta o contato de quem paga');

  // Leaves out the payer's entry only. A customer who pays and is also insured has a second entry
  // as holder, and so is counted once.
  const covered = people.filter((each) => each !== responsible);
  // For example, a holder with two dependants pays three times the price, whoever the payer is.
  const amount = cents(item.valorPremioDesconto) * covered.length;
  // Shared by both ways to pay. A payer with `elsewhere` leaves the policy awaiting its payment; a
  // payer with an account doesn't.
  const issue = (payer: Payer) => {
    const awaits = payer.elsewhere ? 'pagamento' : undefined;
    // The policy keeps the number of its proposal, which customers already know.
    const policy = issuePolicy(bank, customer, {
      ...termsOf(item, amount),
      id: Number(body.numeroCotacao),
      insures: covered.map(({ numeroCpf, textoNome = '' }) => numeroCpf || textoNome),
      people: covered.map(({ textoNome }) => capitalizeWithExceptions(textoNome)),
      payer,
      awaits,
    });
    // Set only after the policy has been issued. This ends the draft, because findCold now refuses
    // it.
    proposal.quotation = { ...body, codigoEstadoProposta: awaits ? CONTRACT_STATE.PENDING_PAYMENT : HIRED };
    return policy;
  };
  // Debits from the account need no charge, so the signature is complete here.
  if (body.codigoFormaPagamentoCotacao === PAYMENT_FORMS.account.codigoFormaPagamento)
    return void issue({ account: visit.account, day: body.diaDebitoCotacao });

  // Only plans paid in advance get past this line, so the charge below covers the whole period in
  // one payment.
  if (item.codigoModalidadePagamento === PAYMENT_PERIODS.MONTHLY) throw refuse(422, 'O plano mensal é pago por débito em conta');
  const policy = issue({ elsewhere: PAYMENT_FORMS.kovPay.nomeFormaPagamento });
  const to = companyAccount(bank);
  const charge = issueCharge(bank, {
    receiver: { ...holderOf(to), account: to },
    name: `Plano dental ${item.textoItemComercializacaoLista}`,
    amount,
    kinds: ['PIX', 'CRT'],
    isSingle: true,
    // Runs when the charge is paid, long after hire() has returned, and uses the proposal and
    // policy from that moment.
    onPaid({ from, purchase }) {
      // If the plan is cancelled, the money goes back to the card.
      if ('card' in from && customer.cards.includes(from.card)) {
        // Only one of the customer's own cards becomes the payer. With Pix, or a card of somebody
        // else, the payer stays as it was issued.
        policy.payments.payer = { card: from.card };
        policy.payments.list[0].purchase = purchase;
      }
      startCover(bank, policy, 'Primeira parcela paga');
      proposal.quotation = { ...body, codigoEstadoProposta: HIRED };
    },
  });
  // getParcelOnSpot gives this number to the app, which opens the checkout with it.
  proposal.solicitation = charge.number;
  // If the payment doesn't come, the charge is removed and the proposal gets the state that the
  // app shows as 'Cancelada por falta de pagamento'.
  expireUnpaid(bank, policy, () => {
    deleteCharge(charge);
    proposal.quotation = { ...body, codigoEstadoProposta: CONTRACT_STATE.CANCELLED_WITH_PENDING_PARCEL };
  });
}

/**
 * Describes the policy. A monthly plan has twelve premiums of the amount over 12 months; any other
 * has a single premium, and its payment code is used directly as the number of months. A new
 * payment period must therefore have its length as its code.
 */
function termsOf(
  { textoItemComercializacaoLista, codigoItemComercializacaoLista, codigoModalidadePagamento }: DentalPlan,
  amount: number,
) {
  const isMonthly = codigoModalidadePagamento === PAYMENT_PERIODS.MONTHLY;
  return {
    group: 'dental',
    plan: textoItemComercializacaoLista,
    coverages: [],
    assistances: coveragesOf(codigoItemComercializacaoLista).map(({ nomeCobertura }) => nomeCobertura),
    premiums: Array(isMonthly ? 12 : 1).fill(amount),
    months: isMonthly ? 12 : codigoModalidadePagamento,
    insurer: 'Ivorel',
    startsAfter: 1,
  };
}

/**
 * Translates the bank's addresses to the company's field names. Missing texts become empty and a
 * missing city code becomes 0, because DentalAddress requires them all.
 */
const addressesAtCompany = (customer: Customer) =>
  knownTo(
    customer,
    'dental company',
    addressesOf(customer).map(
      (each): DentalAddress => ({
        numeroSequencialEndereco: each.numeroSequencialEndereco,
        textoLocalizacao: each.textoLogradouro,
        textoComplementoLocalizacao: each.textoComplemento,
        textoBairroLocalizacao: each.textoBairro ?? '',
        codigoMunicipioLocalizacao: each.codigoMunicipioEndereco ?? 0,
        textoMunicipioLocalizacao: each.textoMunicipioEndereco ?? '',
        textoUfLocalizacao: each.siglaUf ?? '',
        numeroCepLocalizacao: String(each.numeroCep),
      }),
    ),
  );

/**
 * Values in a request may arrive as text, hence the conversions with Number and String before
 * comparing. In listProposals, drafts are always listed, and signed proposals only if
 * indicadorEmAberto is false.
 */
export const answers: Answer[] = [
  answer(api.listPlans, () => ({ listaPlano: DENTAL_ITEMS })),
  answer(api.listPlanCoverages, ({ body }) => ({ listaCobertura: coveragesOf(Number(body.codigoItemComercializacaoLista)) }), {
    fields: { codigoProduto: ANY, codigoModalidade: ANY },
  }),
  answer(api.listParamsByGroup, ({ body }) => ({
    listaParametro: body.group === EXTERNAL_PARAMS.KOVS_CADENZO_DENTAL_GROUP ? CARD_TEXTS : [],
  })),

  answer(api.listProposals, (visit) => ({
    listaProposta: proposalsOf(visit).flatMap((proposal) =>
      isCold(proposal) || String(visit.body.indicadorEmAberto) === 'false'
        ? { numeroCotacaoLista: proposal.number, codigoEstadoPropostaLista: proposal.quotation.codigoEstadoProposta ?? 0 }
        : [],
    ),
  })),
  answer(api.getClientProposal, (visit) => {
    const { quotation } = find(visit);
    // The policy is found by the proposal's number, which hire() gave it. A draft has none, so its
    // quotation is returned unchanged.
    const policy = visit.customer.policies.find(({ id }) => id === Number(visit.body.numeroCotacao));
    // The customer may have moved the debits to a card since.
    return policy?.payments.payer.card ? { ...quotation, textoFormaPagamentoCotacao: 'Cartão de crédito' } : quotation;
  }),
  answer(
    api.saveProposal,
    (visit) => {
      const { body, bank } = visit;
      // Without a number, each save opens another draft. The answer is empty, so createProposal
      // has to find the number through listProposals.
      if (!body.numeroCotacao) return void proposalsOf(visit).push({ number: nextNumber(bank), quotation: body, people: [] });
      const proposal = findCold(visit);
      // The payment method alone tells a signature from a draft. A draft replaces the earlier
      // quotation completely, so fields that the app doesn't send again are lost.
      if (body.codigoFormaPagamentoCotacao) hire(visit, proposal);
      else proposal.quotation = body;
    },
    {
      fields: {
        codigoItemComercializacaoCotacao: ANY,
        codigoProdutoCotacao: DENTAL_PRODUCT.codigoProduto,
        codigoClassificacaoProduto: DENTAL.CLASSIFICATION_PRODUCT_CODE,
        codigoModalidadeCotacao: DENTAL_PRODUCT.codigoModalidade,
        codigoModalidadePagamentoCotacao: ANY,
        codigoEstadoProposta: CONTRACT_STATE.COLD,
        dataCotacao: ANY,
      },
    },
  ),
  answer(api.getParcelOnSpot, (visit) => {
    const { solicitation, quotation } = find(visit);
    // The number is given only while the payment is awaited. In every other state the answer is
    // PAID without a number, so the app's isPending is false.
    const isPending = solicitation && quotation.codigoEstadoProposta === CONTRACT_STATE.PENDING_PAYMENT;
    return isPending
      ? { codigoEstadoParcela: PARCEL_STATE.PENDING_KOVPAY, numeroSolicitacaoParcela: solicitation }
      : { codigoEstadoParcela: PAID };
  }),

  answer(api.listBeneficiaryByProposal, (visit) => ({ listaBeneficiario: find(visit).people })),
  answer(
    api.saveBeneficiary,
    (visit) => {
      // The proposal's number only serves to find the proposal and isn't stored with the person.
      const { numeroCotacao: _, ...person } = visit.body;
      const proposal = findCold(visit);
      // The payer isn't insured, so an adult can pay for a children's plan.
      const isCovered = person.codigoTipoBeneficiario !== BENEFICIARY_CODE.RESPONSIBLE;
      // Variants of a plan have codes that differ by multiples of 100: the Junior code plus 100
      // matches, plus 101 doesn't.
      const isJunior = ((proposal.quotation.codigoItemComercializacaoCotacao ?? 0) - PLAN_CODE.Junior) % 100 === 0;
      // Birth dates are accepted with slashes or dots, and compared with the sandbox's clock
      // instead of the device's.
      if (isCovered && isJunior && ageOn(visit.bank.clock.now(), person.dataNascimento?.replaceAll('/', '.')) > OLDEST_CHILD)
        throw refuse(422, `O plano Júnior é para crianças de até ${OLDEST_CHILD} anos`);
      // Each person has a number of their own.
      const numeroMci = 700_000_000 + ((person.numeroCpf ?? 0) % 100_000_000);
      // The number is derived from the CPF: 12345678901 leaves 45678901 and gives 745678901.
      // Whoever changes the CPF must therefore drop the old numeroMci. Sending none is fine.
      if (person.numeroMci && person.numeroMci !== numeroMci) throw refuse(422, 'Este número é de outra pessoa');
      const others = proposal.people.filter((each) => each.codigoTipoBeneficiario !== person.codigoTipoBeneficiario);
      // Saving the same kind again replaces that person, so repeating a request adds nobody.
      proposal.people = [...others, { ...person, numeroMci }];
      // Keeps the order independent of the order in which people were entered.
      proposal.people.sort((one, other) => one.codigoTipoBeneficiario - other.codigoTipoBeneficiario);
    },
    {
      fields: {
        textoTipoBeneficiario: ANY,
        textoNome: ANY,
        textoNomeMae: ANY,
        numeroCpf: ANY,
        codigoSexo: ANY,
        dataNascimento: ANY,
      },
    },
  ),
  answer(api.deleteBeneficiary, (visit) => {
    const proposal = findCold(visit);
    // Removing a kind that isn't there changes nothing and isn't refused.
    proposal.people = proposal.people.filter((each) => each.codigoTipoBeneficiario !== visit.body.codigoTipoBeneficiario);
  }),

  answer(api.getClientDetais, ({ asker, bank, user }) => ({
    numeroCpfCliente: Number(asker.document),
    // Missing for Bento, so that the question can be seen.
    codigoSexo:
      asker.document === bank.customers.bento.users[0].cpf ? undefined : /a$/.test(asker.name.split(' ')[0]) ? 'F' : 'M',
    dataNascimentoCliente: user.birthDate ?? '',
    nomeCliente: asker.name.toUpperCase(),
    nomeMae: user.mother?.toUpperCase() ?? '',
  })),
  answer(api.listPhones, ({ customer }) => ({
    listaTelefone: contactTextsOf(customer, 'telefone').map((text) => ({
      numeroDdd: Number(text.slice(0, 2)),
      numeroTelefone: Number(text.slice(2)),
    })),
  })),
  answer(api.listEmails, ({ customer }) => ({
    listaEmail: contactTextsOf(customer, 'email').map((textoEmail) => ({ textoEmail })),
  })),
  answer(api.listAddresses, ({ customer }) => ({ listaEndereco: addressesAtCompany(customer).all })),
  answer(
    api.saveAddress,
    ({ body, customer }) => {
      // The new number comes last, so it wins over one in the body.
      const added = addressesAtCompany(customer).add((numeroSequencialEndereco) => ({ ...body, numeroSequencialEndereco }));
      return { numeroSequencialEndereco: added.numeroSequencialEndereco };
    },
    {
      fields: {
        numeroCepPesquisa: 0,
        codigoTipoEndereco: 9,
        numeroSequenciaEnderecoAlteracao: 0,
        textoReferenciaLocalizacao: '',
        codigoMunicipioLocalizacao: ANY,
      },
    },
  ),
  answer(api.getAddressByZipCode, ({ body }) => {
    // The texts are padded with spaces, and the complement consists of nothing else, so the app
    // must trim them before use.
    const { textoLogradouro, textoBairro, textoMunicipioEndereco, codigoMunicipio, siglaUf } = addressAt(body.cep);
    return {
      saida: {
        nmLgr: `${textoLogradouro}   `,
        txCmptNmLgr: '   ',
        nmBai: `${textoBairro} `,
        cdMun: codigoMunicipio,
        nmMun: `${textoMunicipioEndereco} `,
        sgUf: siglaUf,
      },
    };
  }),

  storedDocument('plano-dental/condicoes-gerais.pdf', 'Condições gerais: plano dental', [
    'O plano vale por doze meses, ou por vinte e quatro no pagamento bienal, e cobre o titular e os dependentes da proposta.',
    'O plano começa no dia seguinte ao do primeiro pagamento. A urgência pode ser usada desde então. As outras coberturas seguem as carências da ANS.',
    'A contratação pode ser desfeita em até 7 dias.',
  ]),
];

export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 60,
    text: 'Plano dental',
    description: 'Para você, a família ou de presente',
    screen: 'DentalPlanQuote',
    kinds: ['PF', 'NC'],
  },
];

/**
 * The keys must be the same as in the settings of showRegistration, which looks them up by name.
 */
export const parameters = {
  IVOREL_REGISTRO_ANS: '41.900-7',
  IVOREL_REGISTRO_CRO: '10.422',
  IVOREL_RESPONSAVEL_TECNICO: 'Dra. Helena Antunes',
  IVOREL_RESPONSAVEL_TECNICO_CRO: '88.015',
};
