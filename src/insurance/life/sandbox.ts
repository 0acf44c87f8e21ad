/*
 * Plays the insurer's system for life insurance in the sandbox: each answer pairs an operation
 * with a function that builds its reply from the catalogue and the customer's data. A quote is
 * priced and stored first, then marked as declared once the health replies are complete, and only
 * then can it be hired, which issues the policy. Quotes, phones, e-mails and addresses are kept
 * per customer, so later requests see what earlier ones added. Amounts are calculated in cents and
 * converted to reais in the replies.
 */
import {
  ANY,
  type Answer,
  addressesOf,
  ageOn,
  answer,
  type Customer,
  cents,
  contactTextsOf,
  knownTo,
  type MenuEntry,
  offeredCards,
  type Payer,
  reais,
  refuse,
} from '@/sandbox';
import { canPayBy, issuePolicy, payersOf, storedDocument, wireAccount } from '../policies/sandbox';
import { contractOf, savingsOf } from '../property/answers/sandbox';
import { checkKinship } from '../quote/beneficiaries/sandbox';
import {
  CALCULATOR_QUESTIONNAIRE,
  HEALTH_QUESTIONNAIRE,
  LIFE_ASSISTANCES,
  LIFE_COVERAGES,
  LIFE_PLANS,
  PREMIUM_SERVICE,
  PROFESSIONS,
} from './catalogue/sandbox';
import {
  addAddress,
  addEmail,
  addPhone,
  createLifeQuote,
  getCalculatorQuestions,
  getCartoesService,
  getConstaCorrenteService,
  getConstaPoupancaService,
  getInfoClient,
  getInfoCoverage,
  getListNQuestions,
  getListQuestions,
  getPremiumServiceCoverage,
  getTextHelpToppings,
  hireLife,
  listAddresses,
  listEmails,
  listPaymentMethods,
  listPhones,
  listProfessions,
  sendCalculatorReplies,
  sendHealthReplies,
  updatePlans,
} from './operations';
import { LIFE_PAYMENT_CODES, type QuoteKey, type WirePayment } from './records';

const MODALITY = 1237;
/**
 * Shared by the operations that refer to an existing quote, whatever its number and version.
 */
const QUOTED = { numeroCotacaoSeguro: ANY, numeroVersaoCotacao: ANY };

/** The plan's price for the wanted amount, or for the nearest possible one. */
function priced(plan: (typeof LIFE_PLANS)[number], wanted = 10_000_000) {
  // The default of 10,000,000 cents is 100,000 reais. An amount beyond a limit is moved to that
  // limit, not refused, and createLifeQuote relies on this to detect it.
  const capital = Math.min(Math.max(wanted, plan.least), plan.most);
  // The rate is the monthly price in millionths of the capital. With a rate of 250, a capital of
  // 10,000,000 cents costs 2,500 cents a month.
  const monthly = Math.round((capital * plan.rate) / 1_000_000);
  // Covers that start at a higher set stay in the list with 0. At 100,000 reais, a cover of 50
  // percent from set 5 is worth 50,000 in set 5 and 0 in set 4.
  const coverages = LIFE_COVERAGES.map((each) => ({
    ...each,
    amount: each.from <= plan.set ? Math.round((capital * each.percent) / 100) : 0,
  }));
  // Paying for a year at once takes 5 percent off: 2,500 cents a month become 28,500 instead of
  // 30,000.
  return { plan, capital, monthly, atOnce: Math.round(monthly * 12 * 0.95), coverages };
}

type Priced = ReturnType<typeof priced>;
/**
 * Quotes are pushed onto this list and later marked in place, so the code depends on getting the
 * same array back for the same customer.
 */
const quotesOf = (customer: Customer) => customer.interim('life quotes', (): (Priced & { isDeclared?: boolean })[] => []);

/**
 * Quote numbers start at 1 and are places in the list: push returns the new length, so the first
 * quote gets number 1 and sits at index 0. Entries must therefore never be removed or reordered.
 * The version isn't looked at.
 */
function findQuote(customer: Customer, { numeroCotacaoSeguro }: QuoteKey) {
  const found = quotesOf(customer)[numeroCotacaoSeguro - 1];
  if (!found) throw refuse(404, 'Cotação não encontrada');
  return found;
}

const wireCoverages = ({ coverages }: Priced) =>
  coverages.map(({ code, name, amount }) => ({
    codigoCobertura: code,
    textoNomeCobertura: name,
    valorImportanciaCobertura: reais(amount),
  }));

/**
 * The first two characters of the stored text are the area code and the rest is the number. Hiring
 * joins them again in the same order.
 */
const phonesOf = (customer: Customer) =>
  knownTo(
    customer,
    'life insurer, phones',
    contactTextsOf(customer, 'telefone').map((text) => ({
      numeroDdd: Number(text.slice(0, 2)),
      numeroTelefone: Number(text.slice(2)),
    })),
  );

const emailsOf = (customer: Customer) =>
  knownTo(
    customer,
    'life insurer, e-mails',
    contactTextsOf(customer, 'email').map((textoEmail) => ({ textoEmail })),
  );

/**
 * Keeps the bank's sequence numbers, by which hiring finds the address. Street and complement are
 * joined with a comma, which is left out if either is missing.
 */
const addressesAt = (customer: Customer) =>
  knownTo(
    customer,
    'life insurer, addresses',
    addressesOf(customer).map((each) => ({
      numeroSequencial: each.numeroSequencialEndereco,
      textoLogradouro: [each.textoLogradouro, each.textoComplemento].filter(Boolean).join(', '),
      textoBairro: each.textoBairro ?? '',
      textoMunicipio: each.textoMunicipioEndereco ?? '',
      textoUnidadeFederativa: each.siglaUf ?? '',
      numeroCep: Number(each.numeroCep),
    })),
  );

/**
 * Looks for a match in all three groups, then lets the payment code decide which one counts. A
 * code whose account or card isn't found ends in the refusal, just like an unknown code.
 */
function payerOf(customer: Customer, payment: WirePayment): Payer {
  const { accounts, cards, savings } = payersOf(customer);
  const account = accounts.find((each) => wireAccount(each).mtNrCc === payment.numberAccount);
  const card = cards.find(({ number }) => number === payment.numberCreditCard);
  const saved = savings.find((each) => contractOf(each) === payment.numeroContratoOperacao);
  const { codeFormOfPayment: code, diaDebito: day } = payment;
  // The account may be undefined here; a card is enough. The debit day is passed on for accounts
  // and savings only.
  if (code === LIFE_PAYMENT_CODES.card && card) return { card, account };
  if (code === LIFE_PAYMENT_CODES.account && account) return { account, day };
  if (code === LIFE_PAYMENT_CODES.savings && saved) return { account: saved, day };
  throw refuse(422, 'Forma de pagamento inválida');
}

export const answers: Answer[] = [
  answer(getInfoClient, ({ asker }) => ({
    codigoItemModalidade: MODALITY,
    codigoTipoPerfil: 2,
    listaDadoTitular: [{ codigoClienteTitular: Number(asker.mci) }],
  })),
  answer(updatePlans, ({ body }) => ({
    listaPlano: LIFE_PLANS.map((plan) => {
      // Without an amount the default in priced applies. An amount of 0 is passed on as 0 and
      // raised to the plan's minimum.
      const offer = priced(plan, body.valorCapital && cents(body.valorCapital));
      return {
        codigoPlano: plan.set,
        codigoConjunto: plan.set,
        textoPlano: plan.name,
        textoResumo: plan.text,
        valorCapital: reais(offer.capital),
        valorCapitalMinimo: reais(plan.least),
        valorCapitalMaximo: reais(plan.most),
        valorPremioMensal: reais(offer.monthly),
        listaCobertura: wireCoverages(offer),
        listaAssistencia: LIFE_ASSISTANCES.map(({ id, name, from }) => ({
          codigoIdentificadorAjuda: id,
          textoAssistencia: name,
          haveInThisPlan: from <= plan.set,
        })),
      };
    }),
  })),
  answer(createLifeQuote, ({ body, asker, customer, user, bank }) => {
    // The plan code is the set number, as sent by updatePlans.
    const plan = LIFE_PLANS.find(({ set }) => set === body.codigoPlano);
    const offer = plan && priced(plan, cents(body.valorCapital));
    // priced moves an amount outside the limits, so a difference reveals it. With a maximum of
    // 200,000 reais, a request for 250,000 comes back as 200,000 and is refused. An unknown plan
    // has no offer and gets the same refusal.
    if (!offer || offer.capital !== cents(body.valorCapital)) throw refuse(422, 'Valor fora dos limites do plano');
    // The age is worked out from the bank's clock, not the device's date.
    const holder = { codigoPessoaTitular: Number(asker.mci), numeroIdadeTitular: ageOn(bank.clock.now(), user.birthDate) };
    return {
      ...holder,
      codigoItemModalidade: MODALITY,
      numeroCotacaoSeguro: quotesOf(customer).push(offer),
      numeroVersaoCotacao: 1,
      codigoConjunto: offer.plan.set,
    };
  }),
  answer(
    getTextHelpToppings,
    ({ body: { codigoIdentificadorAjuda: wanted } }) => {
      // Assistances are tried first, by their id. Otherwise the id must be CLV and five digits,
      // the form made by coverageHelpId: CLV00012 finds the cover with code 12.
      const found =
        LIFE_ASSISTANCES.find(({ id }) => id === wanted) ??
        LIFE_COVERAGES.find(({ code }) => /^CLV\d{5}$/.test(wanted) && Number(wanted.slice(3)) === code);
      if (!found) throw refuse(404, 'Texto de ajuda não encontrado');
      return { textoAjuda: found.help };
    },
    { fields: { codigoItemModalidade: MODALITY } },
  ),
  answer(getPremiumServiceCoverage, () => PREMIUM_SERVICE, {
    fields: { ...QUOTED, codigoItemModalidade: MODALITY, codigoPessoaCotacao: ANY },
  }),
  answer(
    getInfoCoverage,
    ({ body, customer }) => {
      // First and later instalments are equal, because the offer has one monthly price.
      const offer = findQuote(customer, body);
      return {
        valorParcelaEntrada: reais(offer.monthly),
        valorOutroParcela: reais(offer.monthly),
        valorPremioBrutoAnual: reais(offer.atOnce),
        indicadorDescontoAplicado: 'S',
      };
    },
    { fields: { ...QUOTED, codigoItemModalidade: MODALITY, codigoPessoaTitular: ANY, numeroIdadeTitular: ANY } },
  ),

  answer(getListNQuestions, () => ({ listaQuestionario: [{ numeroQuestionario: HEALTH_QUESTIONNAIRE.numeroQuestionario }] })),
  answer(getListQuestions, () => HEALTH_QUESTIONNAIRE),
  answer(
    sendHealthReplies,
    ({ body, customer }) => {
      const replies = readReplies(body.listaResposta);
      // Every question at the top level needs a reply, and an empty text counts as none.
      if (!HEALTH_QUESTIONNAIRE.listaQuestao.every(({ numeroQuestao }) => replies.get(numeroQuestao)))
        throw refuse(422, 'Declaração de saúde incompleta');
      // Set only after the check above. hireLife refuses a quote without this mark.
      findQuote(customer, body).isDeclared = true;
      return { indicadorSucesso: 'S' };
    },
    { fields: { ...QUOTED, numeroQuestionario: HEALTH_QUESTIONNAIRE.numeroQuestionario } },
  ),
  answer(getCalculatorQuestions, () => CALCULATOR_QUESTIONNAIRE),
  answer(
    sendCalculatorReplies,
    ({ body }) => {
      const replies = readReplies(body.listaQuestao);
      // Takes each run of digits in the reply to question 3 as an age, so "4, 10" gives 4 and 10.
      // No reply gives an empty list.
      const ages = replies.get(3)?.match(/\d+/g)?.map(Number) ?? [];
      // A third of the years left until 21, rounded up, for the age that needs most, but at least
      // 2. Ages 4 and 10 give 6 and 4, so 6 years. Ages above 21 give nothing positive, and the
      // minimum holds.
      const years = Math.max(2, ...ages.map((age) => Math.ceil((21 - age) / 3)));
      // A year's income for each of these years, plus the debts, which count as 0 if not given.
      // With 5,000 a month, 6 years and debts of 2,500 this is 362,500, which is then rounded up
      // to 363,000.
      const needed = Number(replies.get(1)) * 12 * years + Number(replies.get(5) ?? 0);
      return {
        valorCapitalSugerido: Math.ceil(needed / 1000) * 1000,
        textoExplicacao: `Mantém a sua renda por ${years} anos e quita o que você deve.`,
      };
    },
    { fields: { codigoPerfil: ANY } },
  ),
  answer(listProfessions, () => ({
    listaProfissao: PROFESSIONS.map((textoProfissao, place) => ({ codigoProfissao: place + 1, textoProfissao })),
  })),

  answer(listPhones, ({ customer }) => ({ listaTelefone: phonesOf(customer).all })),
  answer(listEmails, ({ customer }) => ({ listaEmail: emailsOf(customer).all })),
  answer(listAddresses, ({ customer }) => ({ listaEndereco: addressesAt(customer).all })),
  answer(addPhone, ({ body, customer }) => {
    // add takes a function that builds the entry. Phones and e-mails ignore its argument, while
    // addresses take it as their sequence number.
    phonesOf(customer).add(() => body);
    return {};
  }),
  answer(addEmail, ({ body, customer }) => {
    emailsOf(customer).add(() => body);
    return {};
  }),
  answer(addAddress, ({ body, customer }) => addressesAt(customer).add((numeroSequencial) => ({ ...body, numeroSequencial }))),

  answer(listPaymentMethods, (visit) => ({
    listaDado: [
      { listaTextoFormaPagamento: 'Débito em poupança', listaCodigoFormaPagamento: 14, ordemDeApresentacao: 3 },
      { listaTextoFormaPagamento: 'Débito em conta', listaCodigoFormaPagamento: 1, ordemDeApresentacao: 1 },
      { listaTextoFormaPagamento: 'Cartão de crédito', listaCodigoFormaPagamento: 2, ordemDeApresentacao: 2 },
    ].filter(({ listaCodigoFormaPagamento }) => canPayBy(visit, listaCodigoFormaPagamento)),
  })),
  answer(getConstaCorrenteService, ({ customer }) => {
    // payerOf compares account numbers in this same wire form, so a number taken from this list is
    // found again.
    const mtReg = payersOf(customer).accounts.map(wireAccount);
    return { dadosRpst: { qtReg: mtReg.length, mtReg } };
  }),
  answer(
    getCartoesService,
    ({ customer, bank }) => {
      // The brand name ends in two spaces, so a screen has to trim it. Its code is the place in
      // the list plus one: VISA is 1, and a brand not listed gets 0. Cards expire in December,
      // four years after the bank's current year.
      const listaCartao = offeredCards({ bank, customer }).map(({ brand, ending, number }) => ({
        textoBandeira: `${brand}  `,
        numeroPlasticoMascara: `**** ${ending}`,
        numeroPlastico: number,
        codigoBandeira: ['VISA', 'MASTERCARD', 'ELO', 'AMEX'].indexOf(brand) + 1,
        mesValidadePlastico: 12,
        anoValidadePlastico: bank.clock.now().getFullYear() + 4,
      }));
      return { quantidadeCartao: listaCartao.length, listaCartao };
    },
    { fields: { codigoItemModalidade: MODALITY } },
  ),
  answer(
    getConstaPoupancaService,
    ({ customer }) => {
      const listaTabela = savingsOf(customer);
      return { quantidadeOcorrencias: listaTabela.length, listaTabela };
    },
    { fields: { codigoPessoaContratoOperacao: ANY } },
  ),

  answer(
    hireLife,
    ({ body, customer, bank }) => {
      // Every check, including the search for the payer, runs before issuePolicy is called, so a
      // refused request issues no policy.
      const offer = findQuote(customer, body);
      if (!offer.isDeclared) throw refuse(422, 'Falta a declaração de saúde');
      // Adds whole hundredths of a percent, because sums of decimal fractions can miss 100
      // slightly. 33.33, 33.33 and 33.34 become 3,333, 3,333 and 3,334, exactly 10,000. An empty
      // list adds up to 0 and is refused.
      const shares = body.listaBeneficiario.reduce(
        (sum, each) => sum + Math.round(each.percentualParticipacaoBeneficiarioContrato * 100),
        0,
      );
      if (shares !== 10_000) throw refuse(422, 'Os percentuais dos beneficiários devem somar 100');
      for (const each of body.listaBeneficiario)
        checkKinship(each.codigoParentesco, each.codigoNivelParentescoBeneficiarioContrato);
      if (!addressesAt(customer).all.some(({ numeroSequencial }) => numeroSequencial === body.numeroSequencialEndereco))
        throw refuse(422, 'Endereço não encontrado');
      const { set, name } = offer.plan;
      // Covers with an amount of 0 aren't part of the plan and are left out. Type "A" gives one
      // premium for the year, any other type twelve monthly ones.
      const { id } = issuePolicy(bank, customer, {
        group: 'vida',
        quote: offer,
        plan: name,
        coverages: offer.coverages.filter(({ amount }) => amount > 0),
        assistances: LIFE_ASSISTANCES.filter(({ from }) => from <= set).map((each) => each.name),
        beneficiaries: body.listaBeneficiario,
        premiums: body.paymentType.codigoTipoParcelamento === 'A' ? [offer.atOnce] : Array(12).fill(offer.monthly),
        payer: payerOf(customer, body.paymentType),
        contact: { email: body.textoEmail, phone: `${body.telefone.numeroDdd}${body.telefone.numeroTelefone}` },
      });
      return { propostaId: id, indicadorCancelamentoPermitido: 'S' };
    },
    {
      fields: {
        ...QUOTED,
        codigoProfissao: ANY,
        telefone: ANY,
        textoEmail: ANY,
      },
    },
  ),

  storedDocument(
    'condicoes-gerais-produto/1237/condicoes-gerais-vida.pdf',
    'Condições gerais: seguro de vida',
    LIFE_COVERAGES.map(({ name, percent }) => `${name}: até ${percent}% do valor contratado.`),
  ),
  storedDocument(
    'manual-assistencia/{code}/{file}',
    'Manual de assistências',
    LIFE_ASSISTANCES.map(({ name, help }) => `${name}: ${help}`),
  ),
];

/**
 * Reads the JSON text made by writeReplies into a map by question number. If a number occurs
 * twice, the last reply wins.
 */
function readReplies(text: string) {
  const replies: { numeroQuestao: number; textoResposta: string }[] = JSON.parse(text);
  return new Map(replies.map(({ numeroQuestao, textoResposta }) => [numeroQuestao, textoResposta]));
}

/**
 * The screen name has to match the key in lifeEntry.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 20,
    text: 'Seguro de vida',
    description: 'Simule e contrate',
    screen: 'LifeInsuranceQuote',
    kinds: ['PF', 'NC'],
  },
];
