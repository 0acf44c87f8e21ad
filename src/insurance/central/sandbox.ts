/*
 * Answers the requests of the insurance centre from the sandbox bank instead of a server. Most
 * answers look up the customer's policy by the id in the request and turn it into the wire format
 * that the operations expect. `infosOf` lists the facts of a policy for both the policy card and
 * the PDF, so the two agree. What a policy allows is worked out from its state and the bank's
 * clock at each request, and nothing here changes the bank.
 */
import { formatTypedLine } from '@/core/text/bill-code';
import type { CustomerVisit } from '@/sandbox';
import {
  type Answer,
  accountName,
  answer,
  type Bank,
  type Due,
  dayText,
  drawPdf,
  type MenuEntry,
  openDues,
  type Policy,
  paidDues,
  reais,
  writeMoney,
} from '@/sandbox';
import { BONDS_TAB } from '../bonds/records';
import { INSURER } from '../channels/sandbox';
import { dataOf } from '../endorsements/data/sandbox';
import { isUnpaid } from '../endorsements/payment/sandbox';
import { downloadProposalDocument, getClientTaxNumber } from '../kit/operations';
import { writePremiums, writeShare } from '../kit/texts';
import { getPolicyCard, type Info } from '../policies/operations';
import {
  groupsFor,
  INSURANCE_GROUPS,
  isCovered,
  isInsurable,
  isRenewable,
  payableUntil,
  policiesOf,
  stateOf,
  writeHome,
  writeLeastPrice,
} from '../policies/sandbox';
import { findKeptPolicy, keptPoliciesOf } from '../requests/sandbox';
import {
  confirmClientOffer,
  getBankProposal,
  getCadenzoConfigurationParameter,
  getClientOffers,
  getPolicyDetail,
  listContractedAssistances,
  listContractedCoverages,
  listGroupedProposals,
  listGroups,
  type PolicyService,
} from './operations';

/**
 * Isn't in `INSURANCE_GROUPS`, so its id must stay clear of theirs, which count up from 1.
 * `listGroupedProposals` would look for 90 at index 89.
 */
const BONDS = { grupoId: 90, aba: BONDS_TAB, titulo: 'Capitalização', nomeProduto: 'Título de capitalização' };

const info = (titulo: string, descricao: string) => ({ titulo, descricao });
const policyOf = ({ bank, customer, body }: CustomerVisit<{ id: number }>) => findKeptPolicy(bank, customer, body.id);

/** What a card has bought in instalments is on its next invoices, whatever their day is. */
const writeNext = ({ amount, date, purchase }: Due) =>
  `${writeMoney(amount)}, ${purchase ? 'na próxima fatura' : `em ${dayText(date)}`}`;

/**
 * The order of the entries is the order in which the card and the PDF get them. A fact that
 * doesn't apply is spread from an empty array, so it leaves no blank entry.
 */
function infosOf(policy: Policy, now: Date): Info[] {
  const { id, people, starts, ends, premiums, payments, place, property, coverages, protects } = policy;
  const { card, account, day, elsewhere } = payments.payer;
  const slip = unpaidSlipOf(policy);
  // Stays undefined while the first payment is awaited, or if no due is open, and then the entry
  // for the next instalment is left out.
  const [next] = payments.awaitsFirst ? [] : openDues(payments);
  // Less is left for the next claim. What was paid for a loan depends on the loan.
  const paidOut = protects ? [] : coverages.flatMap(({ name, paidOut }) => (paidOut ? [`${name}: ${writeMoney(paidOut)}`] : []));
  // Coverages without a deductible, or with one of 0, are skipped. The others become one line
  // each, under a single heading.
  const deductibles = coverages.flatMap(({ name, deductible }) => (deductible ? [`${name}: ${writeMoney(deductible)}`] : []));
  // For the payment, `elsewhere` wins over the card, and the card over the account. The day is
  // only added for an account with more than one premium, since a single payment has no monthly
  // day.
  return [
    info('Apólice', String(id)),
    ...(people ? [info('Quem usa', people.join(', '))] : []),
    ...(place ? [info('Endereço segurado', writeHome(place))] : []),
    info('Situação', stateOf(policy, now).word),
    ...(policy.awaits ? [] : [info('Vigência', `${dayText(starts)} a ${dayText(ends)}`)]),
    ...(policy.renewedBy ? [info('Renovação', `Já feita, até ${dayText(policy.renewedBy.ends)}`)] : []),
    info('Prêmio', writePremiums(premiums.map(reais))),
    info('Parcelas pagas', `${paidDues(payments).length} de ${premiums.length}`),
    ...(next ? [info('Próxima parcela', writeNext(next))] : []),
    info(
      'Pagamento',
      elsewhere ??
        (card
          ? `Cartão final ${card.ending}`
          : `Conta ${account && accountName(account)}${day && premiums.length > 1 ? `, dia ${day}` : ''}`),
    ),
    ...(policy.awaits === 'pagamento' && !slip ? [info('Pague até', dayText(payableUntil(policy)))] : []),
    ...(slip ? [info('Boleto', formatTypedLine(slip.typedLine)), info('Vencimento', slip.due ? dayText(slip.due) : '')] : []),
    ...(property ? [info('Imóvel', property)] : []),
    ...coverages.flatMap((each) => (each.starts ? [info(each.name, `Só a partir de ${dayText(each.starts)}`)] : [])),
    ...(deductibles.length ? [info('Franquia', deductibles.join('\n'))] : []),
    ...(paidOut.length ? [info('Já pago por sinistros', paidOut.join('\n'))] : []),
    ...(policy.withheld ? [info('Parcelas descontadas da indenização', writeMoney(policy.withheld))] : []),
  ];
}

/** Customers can still pay it after they have closed the result of the sale. */
const unpaidSlipOf = ({ awaits, slip }: Policy) => (awaits === 'pagamento' ? slip : undefined);

/** What the insurer would refuse at the moment. */
function impossibleFor(bank: Bank, policy: Policy): PolicyService[] {
  const { awaits, starts, renews } = policy;
  // A policy that awaits something else, such as the inspection, counts as paid here.
  const isPaid = awaits !== 'pagamento';
  // The type demands an entry for each service, so a new `PolicyService` doesn't compile until its
  // rule is here. Example: a policy with `awaits` set to 'vistoria' allows an inspection and
  // changes, but no claim, even if its start has passed.
  const possible: Record<PolicyService, boolean> = {
    // With a renewal, customers also report what happened before it.
    SINISTRO: !awaits && (starts <= bank.clock.now() || renews !== undefined),
    ALTERACAO: isPaid,
    PAGAMENTO: isPaid && isUnpaid(policy),
    RENOVACAO: isRenewable(bank, policy),
    VISTORIA: awaits === 'vistoria',
  };
  // The app gets the opposite of the table, because `actionsOn` hides an action when its service
  // is in this list.
  return (Object.keys(possible) as PolicyService[]).filter((service) => !possible[service]);
}

/**
 * The text of the state gets its full stop here, and only if the sentence about the renewal
 * follows.
 */
const validityOf = (bank: Bank, policy: Policy) =>
  stateOf(policy, bank.clock.now()).text + (isRenewable(bank, policy) ? '. Já pode ser renovado.' : '');

/**
 * Each entry ties an operation to the function that answers it. An assistance gets its position
 * plus one as `servicoId`, but only while the policy is covered. Otherwise the id is undefined, so
 * the app can't request it.
 */
export const answers: Answer[] = [
  answer(listGroups, ({ customer }) => {
    // The id is the position in the full `INSURANCE_GROUPS`, not among the customer's own groups,
    // because `listGroupedProposals` subtracts 1 and looks there. If a customer only has the first
    // and third group, their ids are 1 and 3. `indexOf` compares by identity, so `groupsFor` has
    // to return the same objects, not copies.
    const groups = groupsFor(customer).map((group) => ({
      grupoId: INSURANCE_GROUPS.indexOf(group) + 1,
      aba: group.tab,
      titulo: group.title,
      nomeProduto: group.product,
      textoPreco: writeLeastPrice(group, customer),
    }));
    return { grupos: isInsurable(customer) ? [...groups, BONDS] : groups };
  }),
  answer(listGroupedProposals, ({ body, bank, customer }) => ({
    propostas: keptPoliciesOf(bank, customer)
      .filter(({ group }) => group === INSURANCE_GROUPS[body.grupoId - 1]?.tab)
      .map((policy) => ({
        propostaId: policy.id,
        ...info(`${policy.product} ${policy.plan}`, validityOf(bank, policy)),
      })),
  })),
  answer(getPolicyDetail, (visit) => {
    const policy = policyOf(visit);
    // `getPolicyDetail` only reads the first element of the list, whose title becomes
    // `apoliceTitulo`.
    return { proposta: { apoliceId: policy.id, detalheApolice: [{ titulo: `Plano ${policy.plan}` }] } };
  }),
  answer(getPolicyCard, (visit) => {
    const policy = policyOf(visit);
    // Not every policy has beneficiaries. Without names, the card has no entry for them.
    const named = policy.beneficiaries?.map(({ nomeBeneficiarioContrato: name }) => name) ?? [];
    // Names and e-mail are added here and not in `infosOf`, because the PDF shows the
    // beneficiaries in a block of their own, with their shares.
    return {
      nomeProduto: policy.product,
      nomeProponente: policy.holder.name,
      infos: [
        ...infosOf(policy, visit.bank.clock.now()),
        ...(named.length ? [info('Beneficiários', named.join(', '))] : []),
        info('E-mail', dataOf(visit.customer, policy).listEmails[0].email ?? ''),
      ],
    };
  }),
  answer(listContractedCoverages, (visit) => {
    const policy = policyOf(visit);
    // A policy counts as ended from the very moment in `ends`. The app then keeps only the lasting
    // actions, less those whose service is listed as unavailable.
    return {
      coberturas: policy.coverages.map(({ name, amount }) => ({ nome: name, valor: reais(amount) })),
      indicadorEncerrado: policy.ends <= visit.bank.clock.now(),
      servicosIndisponiveis: impossibleFor(visit.bank, policy),
    };
  }),
  answer(listContractedAssistances, (visit) => ({
    assistencias: policyOf(visit).assistances.map((nome, place) => ({
      nome,
      servicoId: isCovered(policyOf(visit), visit.bank.clock.now()) ? place + 1 : undefined,
    })),
  })),
  answer(getBankProposal, ({ body, bank, customer }) => {
    // The `key` of this request is the id of the policy, as `id` and `propostaId` are in the
    // others.
    const { plan, beneficiaries } = findKeptPolicy(bank, customer, body.key);
    return { textoPlanoContrato: plan, listaBeneficiario: beneficiaries };
  }),

  answer(downloadProposalDocument, async ({ body, bank, customer }) => {
    const policy = findKeptPolicy(bank, customer, body.propostaId);
    // Only these two types of document exist here. The name found is used for both the title and
    // the file name.
    const name = new Map([
      ['APOLICE', 'Apólice'],
      ['PROPOSTA', 'Proposta'],
    ]).get(body.tipo ?? '');
    // Returned before anything is drawn, so a missing or different type gets an answer with
    // `erros` and no attachment.
    if (!name) return { erros: { messagem: 'Documento não encontrado' } };
    const { coverages, assistances, beneficiaries = [] } = policy;
    // Set only while the policy awaits its payment, so the bar code disappears from the PDF once
    // that is over.
    const slip = unpaidSlipOf(policy);
    const shares = beneficiaries.map((each) => ({
      label: each.nomeBeneficiarioContrato,
      value: writeShare(each.percentualParticipacaoBeneficiarioContrato),
    }));
    // The facts are the same as on the card, with the policyholder first. They are renamed from
    // `titulo` and `descricao` to the `label` and `value` that the blocks take. The headings for
    // the slip and the beneficiaries are only added together with their content.
    const conteudo = await drawPdf({
      title: `${name}: ${policy.product} ${policy.plan}`,
      issuedAt: policy.starts,
      blocks: [
        {
          facts: [info('Contratante', policy.holder.name), ...infosOf(policy, bank.clock.now())].map(({ titulo, descricao }) => ({
            label: titulo,
            value: descricao,
          })),
        },
        { heading: 'Coberturas' },
        { facts: coverages.map((each) => ({ label: each.name, value: writeMoney(each.amount) })) },
        { heading: 'Assistências' },
        { text: assistances.join(', ') },
        ...(slip ? [{ heading: 'Boleto' }, { bars: slip.barCode }] : []),
        ...(shares.length ? [{ heading: 'Beneficiários' }, { facts: shares }] : []),
      ],
    });
    // The file is named after type and policy, so policy 12 gives "Apólice 12.pdf".
    return { anexo: { conteudo, tipoConteudo: 'base64', mimetype: 'application/pdf', nome: `${name} ${policy.id}.pdf` } };
  }),

  answer(getClientOffers, ({ bank, customer }) => {
    const isInsured = policiesOf(bank, customer).some(({ group }) => group === 'vida');
    // All three must hold: the customer can be insured, has no life insurance among the policies
    // found and hasn't objected to offers.
    const isOffered = isInsurable(customer) && !isInsured && !customer.hasObjectedToOffers;
    // Both fields are JSON text, since `getClientOffers` parses each of them. Without an offer the
    // request still succeeds, and only the missing `tela` tells that there is nothing to open.
    return {
      textoOferta: JSON.stringify(info('Seguro de vida com 5% de desconto', 'No pagamento anual à vista')),
      textoParametroOferta: JSON.stringify(isOffered ? { tela: 'LifePlansScreen' } : {}),
    };
  }),
  answer(confirmClientOffer, () => ({ indicadorSucesso: 'S' })),
  answer(getCadenzoConfigurationParameter, () => ({ valorParametro: INSURER.phone })),
  // A company's user has a number of their own, with which the app asks for the user's CPF.
  answer(getClientTaxNumber, ({ body, asker, customer }) => ({
    cpfCgc: Number(customer.users.find(({ mci }) => mci === body.key)?.cpf ?? asker.document),
  })),
];

/**
 * The entry opens the screen by the name under which `centralScreens` registers it, so both have
 * to change together.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 10,
    text: 'Meus seguros',
    description: 'Apólices, coberturas e pagamento',
    screen: 'InsuranceCentral',
  },
];
