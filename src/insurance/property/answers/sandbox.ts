/*
 * Answers the operations with which a customer builds and buys a quote for a home or shop.
 * `propertyAnswers` joins the operations of one product to its catalogue, and most handlers fetch
 * the same `Quoted` object with `quotedBy` and read or change it. Replies, owners, plan, covers,
 * payer and contact details gather there in separate requests, and prices are worked out from it
 * again each time they're needed. `hireQuotation` comes last: it refuses a quote that lacks
 * something, issues the policy and stores it on the quote, where `hiringDetails` looks for it.
 */
import { isYes } from '@/core/text';
import {
  type Account,
  ANY,
  type Answer,
  addressesOf,
  answer,
  type Bank,
  type Customer,
  cents,
  checkNotInsured,
  contactTextsOf,
  drawPdf,
  insuring,
  keepAddress,
  offeredCards,
  type Policy,
  reais,
  refuse,
  writeMoney,
} from '@/sandbox';
import { canPayBy, endingPolicyOf, issuePolicy, payersOf, wireAccount } from '../../policies/sandbox';
import { consultUserEmailList, type PropertyOperations } from '../operations';
import { HiringErrors, type WirePlan, type WireQuotation } from '../records';
import {
  type Catalogue,
  coversOf,
  DISCOUNTS,
  openQuotation,
  planBy,
  premiumsOf,
  priceOf,
  type Quoted,
  quotationsOf,
  quotedBy,
  wireInstalments,
} from '../register/sandbox';

/**
 * Needs neither a quote nor a catalogue, so it's registered once and not per product. The
 * preferred address is the one equal to the customer's own `email`.
 */
export const answers = [
  answer(consultUserEmailList, ({ customer }) => ({
    emails: contactTextsOf(customer, 'email').map((textoEmail) => ({
      textoEmail,
      indicadorEmailPreferencial: textoEmail === customer.email ? 'S' : 'N',
    })),
  })),
];

/**
 * Spread into the fields of the operations that send the locator under this name. Some payment and
 * phone operations call it `textoLocalizadoCotacao` and list it themselves.
 */
const LOCATED = { fields: { textoLocalizarCotacao: ANY } };
/**
 * A quote insures a single object, so one fixed identifier is enough. The operations that edit the
 * object or its covers expect the same value back.
 */
const OBJECT = 'OBJ-1';
/** The code of this payment method. */
const SLIP = 12;

/**
 * Only the locator tells two quotes of a product apart. The other identifiers follow from the
 * group, for example `OFERTA-residencial`, and the version stays 1, which the sale operation also
 * names.
 */
export const wireQuotation = ({ group }: Catalogue, { locator }: Quoted): WireQuotation => ({
  textoLocalizarCotacao: locator,
  numeroVersaoCotacao: 1,
  textoIdentificadorOferta: `OFERTA-${group}`,
  textoIdentificadorChassi: `CHASSI-${group}`,
  nomeIdentificadorArquivoProdutoClausula: `CLAUSULA-${group}`,
});

/**
 * The proponent is the main holder of the customer record. The document is sent as a number, so
 * leading zeros are lost.
 */
const requestOf = ({ mainHolder: { name, document } }: Customer) => ({
  proponente: { textoNome: name, numeroCpfPessoaJuridica: Number(document) },
});

/**
 * Joins the variation and the account number without its check digit: variation 51 and number
 * 70001-1 give 5170001. `setPayer` finds the savings account by this same value, so the listing
 * and the search must both use this function.
 */
export const contractOf = (savings: Account) => Number(`${savings.variation}${wireAccount(savings).mtNrCc}`);

/** The customer's savings, as the insurer's systems list them. */
export const savingsOf = (customer: Customer) =>
  payersOf(customer).savings.map((savings) => {
    const { mtCdDepe, mtNrCc } = wireAccount(savings);
    // The fields for the linked current account hold the branch and number of the savings account
    // itself, without check digits.
    return {
      codigoDependenciaContaCorrenteVinculada: mtCdDepe,
      numeroContaCorrenteVinculado: mtNrCc,
      numeroContratoOperacao: contractOf(savings),
    };
  });

/** The insured home or shop. The street contains its number. */
function placeIn(replies: Quoted['replies']) {
  // Replies are stored under the question's identifier, such as `Q-obCep`. A question without a
  // reply gives an empty text.
  const reply = (question: string) => replies?.get(`Q-${question}`)?.text ?? '';
  // Both the early check in `describe` and the sale use this result, so they compare and insure
  // the same place.
  return insuring({
    numeroCep: reply('obCep'),
    textoLogradouro: reply('obLogradouro'),
    textoComplemento: reply('obComplemento'),
    textoBairro: reply('obBairro'),
    textoMunicipioEndereco: reply('obMunicipio'),
    siglaUf: reply('obUF'),
  });
}

/** Charges the first premium and creates the policy. */
export function hireQuotation(catalogue: Catalogue, quoted: Quoted, bank: Bank, customer: Customer, awaits?: Policy['awaits']) {
  const { payer, day, instalments, phone, email, address, owners } = quoted;
  // These checks run before anything is charged. The instalments come from `setInstallment` and
  // the payer from `setPayer`, so both requests must have come before the sale.
  if (!payer || !instalments) throw refuse(422, 'Escolha a forma de pagamento');
  if (!phone || !email || !address) throw refuse(422, 'Faltam os dados de contato');
  // A renewal is exempt, because it continues an existing policy and needs no owners on the quote.
  if (!quoted.renews && owners.length === 0) throw refuse(422, 'Falta dizer quem recebe a indenização');
  const plan = planBy(catalogue, quoted.planId);
  const price = priceOf(catalogue, quoted, plan);
  // Turns the quote into the terms of the sale. A renewal keeps the insured object and place of
  // the old policy, while a new sale takes them from the replies. Only selected covers count, and
  // the chosen benefit joins the plan's packages as an assistance. The due day is kept apart from
  // the payer on the quote and is added here. Two years become 24 months. If issuing throws, the
  // quote gets no policy.
  quoted.policy = issuePolicy(bank, customer, {
    group: catalogue.group,
    quote: quoted,
    ...(quoted.renews ? { insures: quoted.renews.insures, place: quoted.renews.place } : placeIn(quoted.replies)),
    plan: plan.name,
    coverages: coversOf(catalogue, quoted, plan).filter(({ isSelected }) => isSelected),
    assistances: [...plan.packages, ...plan.benefits.filter(({ id }) => id === quoted.benefit).map(({ name }) => name)],
    premiums: premiumsOf(price, instalments),
    payer: { ...payer, day },
    months: quoted.years * 12,
    renews: quoted.renews,
    contact: { phone, email },
    awaits,
  });
  return quoted.policy;
}

/** The plans for a quote. Empty if the product can't be sold in this case. */
export function wirePlans(catalogue: Catalogue, quoted: Quoted): WirePlan[] {
  // Takes the first reply whose identifier ends in "uf" in upper or lower case, such as `Q-obUF`.
  const state = [...(quoted.replies ?? [])].find(([id]) => /uf$/i.test(id))?.[1].text;
  // The state can rule out a sale only once it's known; before that, all plans are listed.
  if (state && !catalogue.isSoldIn(state)) return [];
  // A discount's position gives its number of years, so the first entry belongs to one year.
  // `parcelamento` is present only for renewals.
  return catalogue.plans.map((plan) => ({
    nomeIdentificadorPlano: plan.id,
    nomeIdentificadorChassi: `CHASSI-${plan.id}`,
    nomePlano: plan.name,
    numeroPlano: plan.number,
    indicadorPlanoSelecionado: quoted.planId === plan.id,
    listaDesconto: DISCOUNTS.map((percentualDesconto, place) => ({
      numeroTempoPeriodicidade: place + 1,
      percentualDesconto,
    })),
    listaPeriodicidade: [{ nomeIdentificadorPeriodicidade: 'ANUAL' }],
    listaBeneficio: plan.benefits.map(({ id, name, text }) => ({
      nomeIdentificadorBeneficio: id,
      nomeBeneficio: name,
      textoBeneficio: text,
    })),
    listaPacoteAssistencia: plan.packages.map((nomePacoteAssistencia) => ({ nomePacoteAssistencia })),
    parcelamento: quoted.renews && { numeroQuantidadeParcela: 12 },
  }));
}

/** The insurer's answers for a product with its own operations. */
export function propertyAnswers(operations: PropertyOperations, catalogue: Catalogue): Answer[] {
  // These lines depend only on the catalogue, so they're built once and shared by every request
  // for the general conditions.
  const conditions = [
    ...catalogue.covers.map(({ name, most }) => `${name}: até ${writeMoney(most)}.`),
    ...catalogue.plans.map(({ name, packages }) => `${name}: ${packages.join(', ')}.`),
  ];
  // Each line becomes a block of its own, and the date of issue is the bank's simulated one.
  const pdf = async ({ clock }: Bank, title: string, lines: string[]) => ({
    textoConteudo: await drawPdf({ title, issuedAt: clock.now(), blocks: lines.map((text) => ({ text })) }),
    textoTipoConteudo: 'base64',
    textoTipo: 'application/pdf',
  });

  /** Customers learn at once if they have already insured this place. */
  function describe(visit: Parameters<typeof quotedBy>[0], replies: Quoted['replies']) {
    // The customer whose policies are searched and the person asking may differ, so both are
    // passed to the check.
    const { bank, customer: owner, asker: holder } = visit;
    const quoted = quotedBy(visit);
    const insured = { group: catalogue.group, ...placeIn(replies) };
    // Two cases may name a place that is already insured: a renewal, and a policy close enough to
    // its end for `endingPolicyOf`. That function skips groups with a renewal of their own, so for
    // homes only the first applies. The check comes before the replies are stored, so a refused
    // place leaves the earlier replies as they were.
    if (!quoted.renews && !endingPolicyOf(bank, owner, insured)) checkNotInsured({ owner, holder, ...insured }, bank.clock.now());
    quoted.replies = replies;
  }

  return [
    answer(operations.includeQuotation, ({ customer }) => ({
      ...wireQuotation(catalogue, openQuotation(customer)),
      requisicao: catalogue.group === 'residencial' ? requestOf(customer) : undefined,
    })),

    answer(operations.consultChassiQuiz, (visit) => {
      // Marks the option chosen earlier, so that a form opened again shows it. Questions and
      // options are copied, because the catalogue is shared by all quotes.
      const { replies } = quotedBy(visit);
      return catalogue.questions.map((question) => ({
        ...question,
        listaResposta: question.listaResposta?.map((each) => ({
          ...each,
          indicadorSelecionado: replies?.get(question.textoNomeIdentificadorQuestao)?.option === each.numeroResposta,
        })),
      }));
    }),
    answer(operations.consultInsuredObject, (visit) =>
      quotedBy(visit).replies ? { quantidadeDado: 1, nomeIdentificadorObjetoSegurado: OBJECT } : { quantidadeDado: 0 },
    ),
    answer(
      operations.includeInsuredObject,
      (visit) => {
        // Replaces all replies at once, which fits an operation that sends one result for each
        // question of the catalogue.
        describe(visit, readReplies(visit.body.listaQuestaoResultado, 'Resultado'));
        return {};
      },
      { fields: { ...LOCATED.fields, nomeIdentificadorChassi: ANY, quantidadeQuestaoResultado: catalogue.questions.length } },
    ),
    answer(
      operations.editInsuredObject,
      (visit) => {
        // An edit may send only some questions. The new replies come last in the map, so they win,
        // and the others keep their earlier value.
        const known = quotedBy(visit).replies ?? [];
        describe(visit, new Map([...known, ...readReplies(visit.body.listaQuestao, 'Resposta')]));
        return {};
      },
      { fields: { ...LOCATED.fields, nomeIdentificadorObjetoSegurado: OBJECT, quantidadeQuestao: ANY } },
    ),
    answer(operations.includeBeneficiary, (visit) => {
      const { owners } = quotedBy(visit);
      if (!visit.body.nomeCpfCadastroNacPessoasJuridicas) throw refuse(422, 'Informe o CPF ou CNPJ do proprietário');
      const { numeroBeneficiarioTipo: type, nomeDescricao: name } = visit.body;
      // `push` returns the new length, so the first owner becomes `BEN-1` and the number is always
      // one more than the index.
      const saved = { nomeIdentificadorBeneficiario: `BEN-${owners.push({ type, name })}` };
      // The products expect different shapes: bare for shops, wrapped in `dado` otherwise.
      return catalogue.group === 'empresarial' ? saved : { dado: saved };
    }),
    // Without an identifier, the owner is found by its type.
    answer(operations.editBeneficiary, (visit) => {
      const { nomeIdentificadorBeneficiario: id, numeroBeneficiarioTipo, nomeDescricao } = visit.body;
      const { owners } = quotedBy(visit);
      // `BEN-2` gives index 1. If no owner has the type, the index is -1, where the list holds
      // nothing, and the request ends in the 404 below.
      const place = id ? Number(id.slice(4)) - 1 : owners.findIndex(({ type }) => type === numeroBeneficiarioTipo);
      if (!owners[place]) throw refuse(404, 'Proprietário não localizado');
      owners[place].name = nomeDescricao;
      return { dados: { nomeIdentificadorBeneficiario: `BEN-${place + 1}` } };
    }),

    answer(operations.consultUnifiedPlans, (visit) => wirePlans(catalogue, quotedBy(visit))),
    answer(operations.recalculateAwardValue, (visit) => {
      const quoted = quotedBy(visit);
      const plan = planBy(catalogue, visit.body.nomeIdentificadorPlano);
      // Asking for the price of a plan also selects it. The instalments and the sale then use this
      // plan until another is chosen.
      quoted.planId = plan.id;
      const price = reais(priceOf(catalogue, quoted, plan));
      return { valorComercial: price, valorPremioTotal: price };
    }),
    answer(operations.consultPlanValidity, (visit) => {
      quotedBy(visit);
      return { listaDado: [{ nomeIdentificadorChassi: `VIGENCIA-${catalogue.group}` }] };
    }),
    answer(
      operations.includePlanValidity,
      (visit) => {
        const years = visit.body.quantidadePeriodicidade;
        if (!(years in DISCOUNTS) && years !== DISCOUNTS.length) throw refuse(422, 'Vigência inválida');
        quotedBy(visit).years = years;
        return {};
      },
      { fields: { ...LOCATED.fields, nomeIdentificadorChassi: ANY, numeroIdentificadorPeriodicidade: 'ANUAL' } },
    ),
    answer(
      operations.choosePremiumBenefit,
      (visit) => {
        // Only the identifier is kept. The sale looks it up among the benefits of the chosen plan,
        // so one that belongs to another plan adds nothing.
        quotedBy(visit).benefit = visit.body.nomeIdentificadorBeneficio;
        return {};
      },
      { fields: { nomeIdentificadorPlano: ANY, nomeIdentificadorChassiPlano: ANY, codigoEnderecoEntrega: ANY } },
    ),
    answer(operations.listCovers, (visit) =>
      coversOf(catalogue, quotedBy(visit), planBy(catalogue, visit.body.identificadorPlano)).map((cover) => ({
        nomeIdentificadorCobertura: cover.id,
        nomeCobertura: cover.name,
        valorImportanciaSegurado: reais(cover.amount),
        valorMinimoImportanciaSegurado: reais(cover.least),
        valorMaximoImportanciaSegurado: reais(cover.most),
        indicadorCoberturaSelecionado: cover.isSelected,
        indicadorCoberturaObrigatoria: cover.isRequired,
      })),
    ),
    answer(
      operations.setCustomizeCovers,
      (visit) => {
        const quoted = quotedBy(visit);
        const plan = planBy(catalogue, visit.body.identificadorPlano);
        // Starts from the present state of every cover, because the request lists only some of
        // them and the result replaces everything stored for this plan.
        const own = Object.fromEntries(
          coversOf(catalogue, quoted, plan).map(({ id, amount, isSelected }) => [id, { amount, isSelected }]),
        );
        for (const each of visit.body.listaCoberturasSelecionadas)
          own[each.nomeIdentificadorCobertura].isSelected = isYes(each.indicadorCoberturaSelecionado);
        // Amounts arrive in reais and are kept in cents; the answer converts them back.
        for (const each of visit.body.listaCoberturasAlteradas)
          own[each.nomeIdentificadorCobertura].amount = cents(each.valorImportanciaSegurado);
        // Kept per plan, so adjusting one plan leaves the choices made for another alone. It must
        // be stored before the answer is put together, since covers and price are read from the
        // quote again.
        quoted.covers[plan.id] = own;
        quoted.planId = plan.id;
        return {
          listaDado: coversOf(catalogue, quoted, plan).map((cover) => ({
            nomeIdentificadorCobertura: cover.id,
            valorImportanciaSegurado: reais(cover.amount),
            indicadorSelecionado: cover.isSelected,
            valorMinimoImportanciaSegurado: reais(cover.least),
            valorMaximoImportanciaSegurado: reais(cover.most),
          })),
          valorComercial: reais(priceOf(catalogue, quoted, plan)),
        };
      },
      {
        fields: { ...LOCATED.fields, nomeIdentificadorOferta: ANY, nomeIdentificadorObjetoSegurado: OBJECT, chassiDoPlano: ANY },
      },
    ),

    ...paymentAnswers(operations, catalogue),
    ...proponentAnswers(operations),

    answer(operations.getDocumentQuotation, (visit) => {
      const quoted = quotedBy(visit);
      // Uses the plan named in the request and doesn't select it, so a proposal can be read for a
      // plan other than the current one.
      const plan = planBy(catalogue, visit.body.nomeIdentificadorPlano);
      const covers = coversOf(catalogue, quoted, plan).filter(({ isSelected }) => isSelected);
      return pdf(visit.bank, `Proposta: ${catalogue.title} ${plan.name}`, [
        ...covers.map(({ name, amount }) => `${name}: ${writeMoney(amount)}`),
        `Prêmio: ${writeMoney(priceOf(catalogue, quoted, plan))}`,
      ]);
    }),
    answer(operations.getPdfClause, ({ bank }) => pdf(bank, `Condições gerais: ${catalogue.title}`, conditions)),

    answer(
      operations.includeSaleProposalInsuranceWithTreatmentForm,
      (visit) => {
        const { bank, customer } = visit;
        // Passes no `awaits`, so this sale doesn't wait for a payment or an inspection. The
        // policy's id doubles as the proposal number.
        return { numeroProposta: hireQuotation(catalogue, quotedBy(visit), bank, customer).id };
      },
      {
        fields: {
          ...LOCATED.fields,
          indicadorDebitoResponsabilidadeKovara: ANY,
          numeroDiaVencimento: ANY,
          numeroVersaoCotacao: 1,
          sequencialEnderecoCliente: ANY,
        },
      },
    ),
    answer(operations.hiringDetails, ({ body, customer }) => {
      // An unknown locator and a quote that hasn't been bought both end in the same 404.
      const policy = quotationsOf(customer).find(({ locator }) => locator === body.textoLocalizarCotacao)?.policy;
      if (!policy) throw refuse(404, 'Proposta não encontrada');
      return { numeroProposta: policy.id, textoSituacao: 'Apólice emitida' };
    }),
  ];
}

/**
 * The steps that settle how the premium is paid. `includePaymentPlan` stores the form, which
 * limits the instalments offered; `setInstallment` stores how many were chosen, and `setPayer` the
 * account or card. The instalments are priced for the plan selected on the quote, so the plan has
 * to be chosen first.
 */
function paymentAnswers(operations: PropertyOperations, catalogue: Catalogue): Answer[] {
  /** With a slip, everything is paid at once. */
  const instalmentsFor = (quoted: Quoted, idName: Parameters<typeof wireInstalments>[1]) =>
    wireInstalments(priceOf(catalogue, quoted, planBy(catalogue, quoted.planId)), idName).slice(
      0,
      quoted.form === `PLANO-${SLIP}` ? 1 : undefined,
    );
  return [
    answer(operations.consultPaymentPlan, (visit) => {
      quotedBy(visit);
      // A form that needs an account, savings or a card is left out if the customer has none that
      // can be used.
      const possible = catalogue.payments.filter(([, form]) => canPayBy(visit, form));
      return possible.map(([nomeFormaPagamento, numeroFormaPagamento]) => ({
        formaPagamento: { nomeFormaPagamento, numeroFormaPagamento },
        nomeIdentificadorPlanoPagamento: `PLANO-${numeroFormaPagamento}`,
        codigoTipoReversao: numeroFormaPagamento,
      }));
    }),
    answer(
      operations.includePaymentPlan,
      (visit) => {
        const quoted = quotedBy(visit);
        // Must be stored before the instalments are listed, because the form decides whether one
        // or all of them are returned.
        quoted.form = visit.body.nomeIdentificadorPlanoPagamento;
        quoted.day = visit.body.diaVencimento;
        return instalmentsFor(quoted, 'nomeIdentificadorParcela');
      },
      { fields: { ...LOCATED.fields, nomeIdentificadorPlanoPagamento: ANY } },
    ),
    answer(operations.consultInstallment, (visit) => instalmentsFor(quotedBy(visit), 'nomeIndicadorParcela'), {
      fields: { numeroDiaVencimento: ANY, textoLocalizadoCotacao: ANY },
    }),
    answer(
      operations.setInstallment,
      (visit) => {
        const quoted = quotedBy(visit);
        const { nomeIdentificadorParcela, numeroDiaVencimento } = visit.body;
        // `PARC-3` stands for three instalments, so the number in the identifier is the count that
        // the sale later splits the price into.
        quoted.instalments = Number(nomeIdentificadorParcela.replace('PARC-', ''));
        // A day of 0 means that none was chosen, and the payer then gets no day.
        quoted.day = numeroDiaVencimento || undefined;
        return {};
      },
      { fields: { nomeIdentificadorParcela: ANY, numeroDiaVencimento: ANY, textoLocalizadoCotacao: ANY } },
    ),
    answer(operations.setPayer, (visit) => {
      const { numeroCartao, numeroContratoOperacao, numeroContaCorrente } = visit.body;
      // Searching only these lists keeps salary accounts out, because `payersOf` doesn't return
      // them.
      const { accounts, savings, cards } = payersOf(visit.customer);
      const card = cards.find(({ number }) => number === numeroCartao);
      // A contract number points to savings; without one, a current account is sought by its
      // number without the check digit. If a card matches as well, the card wins below.
      const account = numeroContratoOperacao
        ? savings.find((each) => contractOf(each) === numeroContratoOperacao)
        : accounts.find((each) => wireAccount(each).mtNrCc === numeroContaCorrente);
      if (!card && !account) throw refuse(422, 'Forma de pagamento inválida');
      quotedBy(visit).payer = card ? { card } : { account };
      return {};
    }),
    answer(operations.listDebitAccounts, ({ customer }) => ({ listaConta: payersOf(customer).accounts.map(wireAccount) })),
    answer(operations.getSavingsAccount, ({ customer }) => savingsOf(customer)),
    answer(operations.getDebitSugestionDay, () => ({ numeroMelhorDiaDebito: 8 })),
    answer(operations.consultUserCreditCards, ({ asker, customer, bank }) => {
      // Uses the cards on offer rather than all credit cards, so one with which nothing can be
      // bought isn't listed. An empty result is answered with an error code instead of an empty
      // list.
      const cards = offeredCards({ bank, customer });
      if (cards.length === 0) throw refuse(422, HiringErrors.CLIENTE_SEM_CARTOES);
      // The expiry is December four years after the bank's present year: in 2030 it would be
      // 12/2034. `setPayer` later looks for the full number given here.
      return cards.map(({ brand, ending, number }) => ({
        dataValidadePlastico: `12/${bank.clock.now().getFullYear() + 4}`,
        nomePersonalizado: asker.name.toUpperCase(),
        numeroPlastico: number,
        siglaMarca: brand.slice(0, 2),
        numeroPlasticoMascarado: `**** ${ending}`,
        numeroPlasticoFinal: ending,
        bandeira: brand,
      }));
    }),
  ];
}

/**
 * Lists the customer's known contact details and stores the chosen ones on the quote. No catalogue
 * is needed, as the steps don't depend on the product. The sale requires a phone, an e-mail and an
 * address, so all three storing operations have to succeed first.
 */
function proponentAnswers(operations: PropertyOperations): Answer[] {
  // Phones are stored as one text with the area code first: 11987654321 is split into 11 and
  // 987654321. More than ten digits means a mobile phone.
  return [
    answer(operations.servicePhones, ({ customer }) => ({
      listaTelefone: contactTextsOf(customer, 'telefone').map((text) => ({
        numeroDiscagemDiretaDistancia: Number(text.slice(0, 2)),
        numeroTelefone: Number(text.slice(2)),
        textoLinhaComunicacao: text.length > 10 ? 'Celular' : 'Fixo',
        indicadorPreferencial: text === customer.phone ? 'S' : 'N',
      })),
    })),
    answer(operations.consultListUserAddress, ({ customer }) => ({
      listaEndereco: addressesOf(customer).map((each) => ({
        numeroSequencialEndereco: each.numeroSequencialEndereco,
        codigoMunicipioEndereco: each.codigoMunicipioEndereco ?? 0,
        textoMunicipioEndereco: each.textoMunicipioEndereco ?? '',
        textoLogradouro: each.textoLogradouro,
        textoComplemento: each.textoComplemento,
        textoBairro: each.textoBairro ?? '',
        siglaUnidadeFederacao: each.siglaUf ?? '',
        numeroCep: Number(each.numeroCep),
      })),
    })),
    answer(
      operations.includeProponentPhone,
      (visit) => {
        const { textoDiscagemDiretaDistanciaTelefone: code, numeroTelefone } = visit.body.telefone;
        // Joined into one text again, the same form that `servicePhones` splits.
        quotedBy(visit).phone = code + numeroTelefone;
        return {};
      },
      { fields: { textoCpfCadastroNacPessoasJuridicas: ANY, textoOperacao: 'I', textoLocalizadoCotacao: ANY } },
    ),
    answer(
      operations.includeProponentEmail,
      (visit) => {
        const quoted = quotedBy(visit);
        const { email, nomeIdentificadorEmail, nomeOperacao } = visit.body;
        // Operation `A` changes an e-mail, so it needs one on the quote and its identifier. Other
        // operations are refused if both are present, but without an identifier they may replace
        // the stored e-mail.
        if ((nomeOperacao === 'A') !== Boolean(quoted.email && nomeIdentificadorEmail))
          throw refuse(422, 'E-mail do proponente inválido');
        quoted.email = email.nomeEmail;
        // A quote holds one e-mail, so its identifier can be fixed.
        return { dados: { textoNumeroIdentificadorEmail: 'EMAIL-1' } };
      },
      { fields: { ...LOCATED.fields, nomeCpfPessoaJuridicaProponente: ANY } },
    ),
    answer(
      operations.includeAddress,
      (visit) => {
        const { body, customer } = visit;
        const known = body.numeroSequencialEnderecoKovara;
        // The quote keeps only the sequence number of an address. One that the bank already knows
        // is used as it is; otherwise the typed address is added to the customer's and its new
        // number is taken.
        quotedBy(visit).address =
          known ??
          keepAddress(
            customer,
            {
              codigoTipoEndereco: 3,
              textoLogradouro: body.nomeLogradouro,
              textoComplemento: body.nomeComplemento,
              textoBairro: body.nomeBairro,
              textoMunicipioEndereco: body.nomeMunicipio,
              siglaUf: body.nomeUnidadeFederacao,
              numeroCep: Number(body.nomeCep),
            } as Parameters<typeof keepAddress>[1],
            false,
          ).numeroSequencialEndereco;
        return { dados: { nomeIdentificadorEndereco: 'END-1' } };
      },
      { fields: { ...LOCATED.fields, nomePais: 'Brasil', nomeNumero: '' } },
    ),
  ];
}

/** The same data have different names when an insured object is added and when it is edited. */
function readReplies(list: unknown, word: 'Resultado' | 'Resposta'): NonNullable<Quoted['replies']> {
  // With `Resultado` the fields read are `listaResultado`, `numeroResultado` and `nomeResultado`,
  // and `Resposta` works in the same way. Only the first chosen option counts. An empty list
  // leaves `option` undefined, so a reply can consist of text alone. If a question appears twice,
  // the later reply wins.
  return new Map(
    (list as Record<string, any>[]).map((each) => [
      each.nomeIdentificadorQuestionario,
      { option: each[`lista${word}`][0]?.[`numero${word}`], text: each[`nome${word}`] },
    ]),
  );
}
