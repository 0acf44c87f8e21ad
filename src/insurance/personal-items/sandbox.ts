/*
 * Simulates the insurer for personal items, both for the older screens and for the quote on the
 * platform. The covers and plans below feed both, while cards, accounts and contacts come from the
 * customer, with the phones in a list of their own that starts from the bank's. Both ways of
 * buying issue policies under the same group, which is how the contract list finds them. The
 * quote's start, summary and hiring come from `answersFor`; its payment forms are answered here.
 */
import { KovAccountType } from '@/core/records';
import { flag } from '@/core/text';
import {
  ANY,
  type Answer,
  accountInUse,
  answer,
  type Customer,
  contactTextsOf,
  dayText,
  keepContact,
  knownTo,
  type MenuEntry,
  offeredCards,
  reais,
  refuse,
  writeMoney,
} from '@/sandbox';
import { answersFor } from '../platform/sandbox';
import { debitAccountOf, findPaidPolicy, issuePolicy, payersOf, stateOf, storedDocument } from '../policies/sandbox';
import { keptPoliciesOf } from '../requests/sandbox';
import {
  alterarEmailCliente,
  alterarTelefoneCliente,
  cadastrarEmailCliente,
  cadastrarTelefoneCliente,
  consultarCodigosAssistencia,
  consultarDetalhamento,
  consultarPremio,
  emailCliente,
  hirePersonalItems,
  listarTextoAjuda,
  listContracts,
  listFormCreditPayment,
  planoAssistencia,
  telefoneCliente,
} from './operations';
import { CODE_FORMPAYMENT, itemsQuotes, listQuotePayments } from './quote/operations';
import { type ItemsPhone, PRODUCT, SOLD_HERE } from './records';

const GROUP = 'itensPessoais';
const MONTHS = 12;

/**
 * Amounts are in cents, so 150_000 is R$ 1.500,00. Names have to stay unique, because `wireCovers`
 * finds a cover's code by its name.
 */
const COVERS = [
  {
    code: '01',
    name: 'Roubo de bolsa ou mochila',
    amount: 150_000,
    help: 'Paga a bolsa e o que estava nela, com o boletim de ocorrência.',
  },
  {
    code: '02',
    name: 'Roubo de eletrônicos',
    amount: 250_000,
    help: 'Vale para celular, notebook, tablet e relógio que estavam com você.',
  },
  { code: '03', name: 'Saque sob ameaça', amount: 100_000, help: 'Devolve o que você foi obrigado a sacar ou transferir.' },
  { code: '04', name: 'Novos documentos', amount: 30_000, help: 'Paga as taxas para emitir de novo os documentos roubados.' },
];
const ASSISTANCE = { code: '7', name: 'Assistência em viagem', services: ['Chaveiro', 'Táxi de emergência'] };

/**
 * Prices are monthly and in cents, so 1190 is R$ 11,90. The first plan takes the first two covers,
 * so reordering `COVERS` changes what it includes.
 */
const plans = [
  { id: '1', name: 'Essencial', price: 1190, coverages: COVERS.slice(0, 2) },
  { id: '2', name: 'Completo', price: 1990, coverages: COVERS },
];
/** The older screens only sell this plan. */
const [essential] = plans;

/**
 * New phones are only for this insurer. The bank itself doesn't learn one without its code, because with a phone on file customers prove
 * who they are.
 */
const phonesOf = (customer: Customer) =>
  knownTo(
    customer,
    'personal items insurer, phones',
    contactTextsOf(customer, 'telefone').map(
      (text): ItemsPhone => ({ numeroDiscagemDiretaDistancia: Number(text.slice(0, 2)), numeroTelefone: Number(text.slice(2)) }),
    ),
  );

/**
 * A count of zero means the change was made. A refusal is an ordinary answer too, with a count of
 * one and its reason, rather than a thrown error.
 */
const done = { quantidadeRegistroOcorrencia: 0 };
const refused = (textoMensagemOcorrencia: string) => ({
  quantidadeRegistroOcorrencia: 1,
  listaOcorrencia: [{ textoMensagemOcorrencia }],
});

/**
 * Joins both numbers without a separator, as in the bank's contact texts: 11 and 987654321 give
 * `11987654321`. Since they are numbers, a leading zero in either part is lost and the key no
 * longer equals the bank's text.
 */
const phoneKey = ({ numeroDiscagemDiretaDistancia, numeroTelefone }: ItemsPhone) =>
  `${numeroDiscagemDiretaDistancia}${numeroTelefone}`;

const KNOWN = 'Este contato já está cadastrado.';
const GONE = 'Não encontramos o contato que você quer alterar.';

/** These screens change the addresses that the bank itself has on file. */
function keepEmail(customer: Customer, added: string, former?: string) {
  // Addresses are compared as exact texts, so a different case counts as another address.
  const known = contactTextsOf(customer, 'email');
  // Comes before the check of the former address, so changing an address to itself is refused as
  // already known.
  if (known.includes(added)) return refused(KNOWN);
  // Only a change passes a former address. An addition leaves it undefined and skips this check.
  if (former !== undefined && !known.includes(former)) return refused(GONE);
  keepContact(customer, 'email', added, { former });
  return done;
}

/**
 * Serves additions and changes. Changing a phone that only the insurer has overwrites its entry,
 * but changing one that the bank also has adds the new phone next to it, so the list grows by one.
 */
function keepPhone(customer: Customer, { numeroDiscagemDiretaDistancia, numeroTelefone }: ItemsPhone, former?: ItemsPhone) {
  const { all, add } = phonesOf(customer);
  // Takes just the two numbers, because the request's body is passed in whole and may also hold
  // `telefoneAnterior`, which mustn't end up in the list.
  const added = { numeroDiscagemDiretaDistancia, numeroTelefone };
  const find = (phone: ItemsPhone) => all.find((each) => phoneKey(each) === phoneKey(phone));
  if (find(added)) return refused(KNOWN);
  // This is the entry of `all` itself and not a copy, so the assignment below alters it in place.
  const changed = former && find(former);
  if (former && !changed) return refused(GONE);
  // What the bank has on file stays there.
  if (changed && !contactTextsOf(customer, 'telefone').includes(phoneKey(changed))) Object.assign(changed, added);
  else add(() => added);
  return done;
}

/**
 * Numbers the covers by their place, from one, and converts cents to reais. It also serves the
 * covers of stored policies, where a name that isn't in `COVERS` gets an empty code.
 */
const wireCovers = (coverages: { name: string; amount: number }[]) =>
  coverages.map(({ name, amount }, place) => ({
    codigoCobertura: COVERS.find((cover) => cover.name === name)?.code ?? '',
    textoCobertura: name,
    numeroApresentacaoTelaCobertura: place + 1,
    valorMinimoImportanciaSegurado: reais(amount),
  }));

export const answers: Answer[] = [
  answer(
    consultarPremio,
    () => ({ valorParcelaMensal: reais(essential.price), listaCobertura: wireCovers(essential.coverages) }),
    {
      fields: { dataReferenciaCalculo: ANY },
    },
  ),
  answer(planoAssistencia, () => ({ dadoRp: { mtPlnAst: [{ mtCdPlnAst: ASSISTANCE.code, mtTxDcrPlnAst: ASSISTANCE.name }] } }), {
    fields: { ...PRODUCT, dataPesquisa: ANY },
  }),
  answer(consultarCodigosAssistencia, () => ({
    listaAssistencia: ASSISTANCE.services.map((textoAssistencia) => ({ codigoPlano: ASSISTANCE.code, textoAssistencia })),
  })),
  answer(
    listarTextoAjuda,
    ({ body: { codigoIdentificadorAjuda: id } }) => {
      // An identifier is a prefix followed by a code: `PLC007` is the assistance and `BLC002` the
      // second cover. One that matches neither is refused with a 404.
      if (id === `PLC00${ASSISTANCE.code}`) return { textoAjuda: 'Ajuda você a voltar para casa, em qualquer cidade do Brasil.' };
      const cover = COVERS.find(({ code }) => id === `BLC0${code}`);
      if (!cover) throw refuse(404, 'Texto de ajuda não encontrado');
      return { textoAjuda: cover.help };
    },
    { fields: { ...PRODUCT, ...SOLD_HERE } },
  ),

  answer(
    listFormCreditPayment,
    ({ bank, asker, customer }) => {
      // The full number is sent beside the masked one because hiring finds the card by
      // `numeroPlastico`. The expiry is December four years after the clock's year, so the cards
      // don't expire as time passes.
      const listaCartao = offeredCards({ bank, customer }).map(({ brand, ending, number }) => ({
        numeroPlasticoMascara: `**** ${ending}`,
        numeroPlastico: number,
        codigoBandeira: 1,
        textoBandeira: brand,
        nomeClientePlastico: asker.name,
        mesValidadePlastico: 12,
        anoValidadePlastico: bank.clock.now().getFullYear() + 4,
      }));
      return { quantidadeCartao: listaCartao.length, listaCartao };
    },
    { fields: { ...PRODUCT, codigoCliente: ANY, codigoCanalVenda: SOLD_HERE.codigoCanalVenda, dataSolicitacao: ANY } },
  ),

  answer(
    telefoneCliente,
    ({ customer }) => {
      // The preferred phone is the one whose key equals the customer's current phone. If that
      // phone isn't in the list, no entry is marked.
      const { all: phones } = phonesOf(customer);
      const listaTelefone = phones.map((phone) => ({
        ...phone,
        indicadorTelefonePreferencial: flag(phoneKey(phone) === customer.phone),
      }));
      return { quantidadeRegistroLista: phones.length, listaTelefone };
    },
    { fields: { numeroDiscagemDiretaDistanciaContinuidade: 0, numeroTelefoneContinuidade: 0 } },
  ),
  answer(
    emailCliente,
    ({ customer }) => {
      // Reads the same contacts that `keepEmail` changes, so there is no separate list as there is
      // for phones.
      const emails = contactTextsOf(customer, 'email');
      const listaEmail = emails.map((textoEmail) => ({
        textoEmail,
        indicadorEmailPreferencial: flag(textoEmail === customer.email),
      }));
      return { quantidadeRegistro: emails.length, listaEmail };
    },
    { fields: { codigoCpfOperador: 0, codigoContexto: 0, codigoOrigem: 0, timestampAtualizacaoConsultar: '' } },
  ),
  answer(cadastrarEmailCliente, ({ customer, body }) => keepEmail(customer, body.textoEmail), {
    fields: {
      codigoCpfOperador: 0,
      codigoDependenciaOperador: 0,
      codigoOrigemCadastramento: 105,
      quantidadeRegistroEmail: 1,
      quantidadeRegistroPermissao: 1,
      codigoSequencial: 0,
      indicadorEmailPreferencial: 'S',
      codigoPermissao: 1,
      indicadorPermissaoAtiva: 'S',
    },
  }),
  answer(alterarEmailCliente, ({ customer, body }) => keepEmail(customer, body.textoEmail, body.textoEmailAnterior)),
  answer(cadastrarTelefoneCliente, ({ customer, body }) => keepPhone(customer, body)),
  answer(alterarTelefoneCliente, ({ customer, body }) => keepPhone(customer, body, body.telefoneAnterior)),

  answer(
    hirePersonalItems,
    ({ bank, customer, asker, body }) => {
      // The card number decides how the order is paid, not `codigoFormaPagamento`. A number that
      // matches none of the customer's cards falls through to the account.
      const card = payersOf(customer).cards.find(({ number }) => number === body.numeroPlastico);
      const account = accountInUse(customer);
      // Without a card the account in use pays, unless it is a savings account or there is none,
      // which leaves `payer` falsy.
      const payer = card ? { card } : account && account.type !== KovAccountType.POUPANCA && { account, day: body.diaDebito };
      // A debit also needs its day, so a missing day or a zero is refused just like a missing
      // payer. A card needs none.
      if (!payer || !(card || body.diaDebito)) throw refuse(422, 'Forma de pagamento inválida');
      // The order names no plan, so this is the first plan with twelve premiums of 1190 cents. The
      // person asking is the insured, while the policy is issued for the customer.
      const { id } = issuePolicy(bank, customer, {
        group: GROUP,
        insures: [asker.document],
        plan: essential.name,
        coverages: essential.coverages,
        assistances: ASSISTANCE.services,
        premiums: Array(MONTHS).fill(essential.price),
        payer,
        contact: {
          email: body.textoEmail,
          phone: body.telefone && `${body.telefone.numeroDiscagemDiretaDistancia}${body.telefone.numeroTelefone}`,
        },
      });
      // The policy's own id serves as the contract number, which the contract list repeats and the
      // detail uses to look it up.
      return { numeroContrato: id };
    },
    { fields: { ...PRODUCT, codigoCliente: ANY, codigoFormaPagamento: ANY, telefone: ANY, textoEmail: ANY } },
  ),
  answer(listContracts, ({ bank, asker, customer }) => ({
    listaContrato: keptPoliciesOf(bank, customer)
      .filter(({ group }) => group === GROUP)
      .map(({ id }) => ({ numeroContrato: id, listaNumeroVersaoEndosso: '01', codigoPessoa: asker.mci })),
  })),
  answer(
    consultarDetalhamento,
    ({ bank, customer, body }) => {
      // The first premium can stand for the monthly price, because both ways of buying fill all
      // twelve with the same amount.
      const policy = findPaidPolicy(bank, customer, body.numeroContratacaoSeguro);
      const { starts, ends, premiums, coverages } = policy;
      return {
        textoSituacao: stateOf(policy, bank.clock.now()).word,
        dataInicioVigencia: dayText(starts),
        dataFimVigencia: dayText(ends),
        valorParcelaMensal: reais(premiums[0]),
        listaCobertura: wireCovers(coverages),
      };
    },
    { fields: { ...PRODUCT, numeroVersaoEndosso: 1, codigoPessoaContrato: ANY } },
  ),
  storedDocument(
    'condicoes-gerais-produto/1239/condicoes-gerais-itens-pessoais.pdf',
    'Condições gerais: itens pessoais',
    COVERS.map(({ name, help }) => `${name}: ${help}`),
  ),

  ...answersFor({
    quotes: itemsQuotes,
    group: GROUP,
    plans,
    assistances: ASSISTANCE.services,
    conditions: 'CG_ITENS_PESSOAIS',
    // Without a `cardId` the account is debited. One that matches no card gives an undefined card
    // instead of falling back to the account, so the hiring is refused rather than paid from a
    // source the customer didn't choose.
    payerOf(customer, cardId) {
      const { cards } = payersOf(customer);
      return cardId ? { card: cards.find(({ id }) => id === cardId) } : { account: debitAccountOf(customer) };
    },
  }),
  answer(listQuotePayments, ({ bank, customer, body }) => {
    // Card items carry the card's `id` and not its number, since `payerOf` compares `idCartao`
    // with it. The instalment follows the plan in the request, 1190 or 1990 cents, and is zero if
    // no plan matches.
    const { accounts } = payersOf(customer);
    return {
      formasPagamento: [
        {
          codigoFormaPagamento: CODE_FORMPAYMENT.account,
          titulo: 'Débito em conta',
          itens: accounts.map(({ branch, number }) => ({ id: number, titulo: `${branch} / ${number}` })),
        },
        {
          codigoFormaPagamento: CODE_FORMPAYMENT.card,
          titulo: 'Cartão de crédito',
          itens: offeredCards({ bank, customer }).map(({ id, name, ending }) => ({ id, titulo: `${name}, final ${ending}` })),
        },
      ],
      valorParcela: writeMoney(plans.find(({ id }) => id === body.plano)?.price ?? 0),
    };
  }),
];

export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 60,
    text: 'Itens pessoais',
    description: 'Bolsa, celular e documentos protegidos',
    screen: 'PersonalItemsInsurance',
    kinds: ['PF', 'NC'],
  },
];
