/*
 * Plays the bank for the security screens: it asks about suspicious transactions, serves the
 * questionnaires and carries out what follows from the answers. Doubts and closed codes are kept
 * for each customer with accountRecords, and the notices and handlers share them. The app calls
 * insertAnswers first, which blocks the card or the passwords, and then finishAnalysis, which
 * closes the code; from then on its notice is gone and further answers are turned down. Other
 * handlers list and stop scheduled payments, and the last part builds the menu entries and the
 * security centre.
 */
import { BASE_BUNDLE } from '@/core/bundles/names';
import { shift } from '@/core/date/shift';
import { describeDelivery } from '@/journeys/address/delivery';
import {
  type Account,
  ANY,
  type Answer,
  answer,
  type Bank,
  CATEGORIES,
  type Card,
  type Customer,
  described,
  type FeatureSandbox,
  findSavings,
  formatCents,
  isBeingReplaced,
  type JourneyVisit,
  type MenuEntry,
  mainAddressOf,
  type Notice,
  plasticAt,
  reais,
  refuse,
  replacePlastic,
  revokePassword,
  type SandboxJourney,
  type Scheduled,
  savingsOf,
} from '@/sandbox';
import {
  findCardQuestion,
  findOtherQuestions,
  findRecentTransactions,
  findSavingsEntries,
  findSavingsVariations,
  finishAnalysis,
  insertAnswers,
  insertEvent,
  lockTransactions,
  readScreenTexts,
} from './operations';
import type { CardOption } from './questions/card-chain';

const day = (date: Date) => date.toLocaleDateString('pt-BR');

/**
 * The keys are the numberScreen values that insertAnswers (2, 3, 6, 7) and lockTransactions (5, 8)
 * return. readScreenTexts refuses a code without an entry, so a new result needs its texts here.
 */
const texts: Record<number, [title: string, subtitle: string, ...paragraphs: string[]]> = {
  // For whoever got no questions.
  0: ['Obrigado por avisar', 'Em até 2 dias úteis, vamos falar com você sobre esta transação.'],
  1: ['Obrigado por confirmar', 'A transação segue normalmente.'],
  // The card's screen only shows the title and this text.
  2: ['Bloqueamos seu cartão', 'O valor não será cobrado enquanto analisamos. Um cartão novo chega em até 7 dias úteis.'],
  3: [
    'Protegemos sua conta',
    'Bloqueamos suas senhas de 8 e de 6 dígitos. Troque as duas para voltar a usar a conta.',
    'Confira também se há outras transações que você não reconhece.',
  ],
  4: ['Há outras transações que não são suas?', 'Marque as que você não reconhece.'],
  5: [
    'Transações bloqueadas',
    'Os agendamentos que você marcou foram cancelados. Sobre transações já feitas, vamos falar com você em até 2 dias úteis.',
  ],
  6: [
    'Obrigado por avisar',
    'O valor não será cobrado. O cartão desta compra já foi substituído, e o seu atual continua valendo.',
  ],
  7: [
    'Já estamos analisando',
    'Você escolheu não bloquear a conta.',
    'Troque sua senha e confira se há outras transações que você não reconhece.',
  ],
  8: ['Recebemos seu aviso', 'Em até 2 dias úteis, vamos falar com você sobre as transações que você marcou.'],
};

/** Creates an answer. It leads to the next group of questions or to the end. */
const option = (text: string, next: number, typed = 0): CardOption => ({
  codeParticularityReasonOccurrence: next,
  codeSourceVerificationParticularity: 1,
  nameParticularityReasonOccurrence: text,
  natureNumberParticularity: typed ? 3 : 1,
  numberCheckOrderType: 1,
  numberNextOrderGroup: next,
  quantityByteParticularityMotive: typed,
  textDescriptionParticularityReason: text,
  textDescriptionTransactionOrder: '',
  textResultParticularityOccurrence: text,
});
/**
 * otherChain ends only if codeQuestionNext equals NUMBER.END_QUESTION, so this has to be the same
 * number. cardChain would also accept a larger one.
 */
const END = 9999;

/**
 * The keys are group numbers, and each option leads to another key or to END. 'Está comigo' leads
 * from 0 to 1, and 'Sim' from there to 2. The 200 makes 'Quero contar' ask for a text of at most
 * that length.
 */
const cardQuestions: Record<number, [string, CardOption[]]> = {
  0: ['Onde está o seu cartão?', [option('Está comigo', 1), option('Perdi ou foi roubado', 2), option('Nunca recebi', END)]],
  1: ['Alguém mais usa este cartão?', [option('Não, só eu', END), option('Sim', 2)]],
  2: ['O que aconteceu?', [option('Não sei dizer', END), option('Quero contar', END, 200)]],
};

/**
 * No option leads to question 1, which is how the app recognises it as the first. Both of its
 * options lead to question 2, whose indicatorLock later decides in insertAnswers whether the
 * passwords are revoked.
 */
const otherQuestions = [
  {
    codeQuestion: 1,
    textQuestion: 'Você passou sua senha para alguém?|Por telefone, mensagem ou site.',
    listOption: [
      { textItemQuestion: 'Não', codeQuestionNext: 2 },
      { textItemQuestion: 'Sim', textInfoItemQuestion: 'Inclusive a quem disse ser do banco', codeQuestionNext: 2 },
    ],
  },
  {
    codeQuestion: 2,
    textQuestion: 'Quer bloquear sua conta agora?',
    listOption: [
      { textItemQuestion: 'Sim, bloquear', codeQuestionNext: END, indicatorLock: 'S' as const },
      { textItemQuestion: 'Não', codeQuestionNext: END, indicatorLock: 'N' as const },
    ],
  },
];

/** A suspicious transaction. No money moves until the customer has said whether they made it. */
interface Doubt {
  /**
   * Must not start with a zero: the app sends it as a number and the handlers turn it back into
   * text, so '0810' would return as '810' and not be found.
   */
  code: string;
  /**
   * Goes out with the notice as transactionCode. The handlers find a doubt by its code alone.
   */
  transaction: number;
  at: Date;
  /**
   * In cents.
   */
  amount: number;
  /**
   * The shop of a card purchase or the recipient of a transfer.
   */
  place: string;
  /**
   * settle and noticeOf treat it as a card if it has an ending, otherwise as an account.
   */
  from: Card | Account;
}

function doubtsOf({ customers, clock }: Bank, customer: Customer): Doubt[] {
  // The time has to stay fixed once the doubt exists. If it were worked out again on each call, it
  // would move along with the clock and the two days of waitsUntil would never run out.
  return customer.accountRecords('doubts', () => {
    const now = clock.now();
    // A copy, because setHours changes its object in place and now is still needed for the
    // comparison.
    const at = new Date(now);
    // At 10:00 this gives 03:12 of the same day. At 02:00 that still lies ahead, so the next step
    // moves it to the day before.
    at.setHours(3, 12, 0, 0);
    // Last night's, so less than a day ago. Older messages count as read on a new phone.
    if (at > now) at.setDate(at.getDate() - 1);
    const doubt = { at, transaction: 77_001 };
    if (customer === customers.marina) {
      return [{ ...doubt, code: '810045', amount: 348_990, place: 'Eletrônicos Porto Sul', from: customer.cards[0] }];
    }
    if (customer === customers.bento) {
      return [{ ...doubt, code: '810046', amount: 198_000, place: 'Jonas Prates', from: customer.accounts[0] }];
    }
    // Other customers get no notice, and doubtOf refuses whatever code they send.
    return [];
  });
}

/** Somebody may send the customer a forged question, so only numbers that the bank itself has sent can be answered. */
function doubtOf(bank: Bank, customer: Customer, code: string): Doubt {
  const doubt = doubtsOf(bank, customer).find((each) => each.code === code);
  if (doubt) return doubt;
  throw refuse(404, 'O banco não perguntou sobre esta transação', {
    providencia: 'Confira suas mensagens no aplicativo. Em caso de dúvida, ligue para 0800 404 0001.',
  });
}

// The account's other holder may have answered.
const ANSWERED = 'Já recebemos a resposta sobre esta transação.';
/**
 * Holds codes as text, so a number has to go through String() before it's looked up.
 * finishAnalysis adds to the set; insertAnswers and the notices only read it.
 */
const closedBy = (customer: Customer) => customer.accountRecords('closed analyses', () => new Set<string>());

/** Until then the shop or the recipient waits for the money. */
const waitsUntil = ({ at }: Doubt) => shift(at, 2, 'd');

/** If the customer recognises the transaction, it's carried out, otherwise it never happens. */
function settle(bank: Bank, { amount, place, from }: Doubt) {
  if ('ending' in from) bank.charge({ card: from, amount, description: place });
  else bank.move({ from, amount, description: 'Transferência enviada', counterpart: place });
}

/**
 * Addressed to the customer's first account, even if the question is about a card, so the customer
 * needs at least one account. The details in push travel with the notice to the screen that it
 * opens.
 */
function noticeOf({ accounts: [to] }: Customer, { code, transaction, at, amount, place, from }: Doubt): Notice {
  const value = `R$ ${formatCents(amount)}`;
  const isCard = 'ending' in from;
  const push = {
    analysiscode: code,
    transactionCode: transaction,
    deviceCode: '',
    eventCode: isCard ? 12 : 14,
    prefix: isCard ? 'CARTAO' : 'CONTA',
    pushCode: 3,
    alertTransaction: {
      account: to.number,
      agency: to.branch,
      date: day(at),
      finalCard: isCard ? from.ending : undefined,
      local: place,
      modality: isCard ? 'Crédito à vista' : undefined,
      time: at.toLocaleTimeString('pt-BR', { timeStyle: 'short' }),
      type: isCard ? 'Compra pela internet' : 'Transferência',
      value,
    },
  };
  // The category comes first, so the fields after it win if both set the same one.
  return {
    ...(isCard ? CATEGORIES.purchase : CATEGORIES.notice),
    code: `S${code}`,
    to,
    date: at,
    isTask: true,
    titulo: `Você reconhece esta ${isCard ? 'compra' : 'transferência'}?`,
    mensagem: `${value} ${isCard ? 'em' : 'para'} ${place}, de madrugada. Conte se foi você.`,
    opens: { opr: 'alertaTransacao', ...push },
  };
}

/** Scheduled payments that somebody else may have ordered, and that can still be stopped. */
const stoppableOf = (account: Account) =>
  account.scheduled.filter(({ from, isCancellable }) => from === account && isCancellable);
/**
 * findRecentTransactions sends this id and lockTransactions builds it again to compare, so both
 * have to use this function.
 */
const idOf = ({ id }: Scheduled) => `scheduled ${id}`;

function writePlan({ description, announcedAs = description, counterpart, repeats, endSeries }: Scheduled): string {
  const repetition = repeats === 'weekly' ? ', toda semana' : endSeries ? ', todo mês' : '';
  return `${announcedAs}${counterpart ? ` para ${counterpart}` : ''}${repetition}`;
}

/** Whoever doesn't recognise one payment of a series stops them all, so they are one entry. Its id is that of the first one. */
const entryOf = (plans: Scheduled[], plan: Scheduled) =>
  plans.find((each) => each.endSeries && each.amount === plan.amount && writePlan(each) === writePlan(plan)) ?? plan;

/**
 * A notice disappears when its code is closed or its time is over. The last moment still counts,
 * just as in finishAnalysis.
 */
export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    doubtsOf(bank, customer)
      .filter((doubt) => !closedBy(customer).has(doubt.code) && bank.clock.now() <= waitsUntil(doubt))
      .map((doubt) => noticeOf(customer, doubt)),
  );

export const answers: Answer[] = [
  answer(
    readScreenTexts,
    ({ body }) => {
      // The type promises an entry for each number, but at run time an unknown code gives
      // undefined.
      const found = texts[body.codigoTela];
      if (!found) throw refuse(404, 'Tela não encontrada');
      // Entries have two or three strings, so paragraphs that aren't there stay undefined. A fifth
      // string would be dropped.
      const [textoTituloTela, textoSubtituloInformativo, textoParagrafoPrimeiro, textoParagrafoSegundo] = found;
      // Customers who have reported fraud are asked to rate the service.
      const urlAvaliacao = [2, 5, 8].includes(body.codigoTela) ? 'https://kovara.com.br/avaliacao' : undefined;
      return { textoTituloTela, textoSubtituloInformativo, textoParagrafoPrimeiro, textoParagrafoSegundo, urlAvaliacao };
    },
    { fields: { codigoFicha: 0, codigoQuestionario: 0, codigoTransacaoFicha: 0, listaAlternativas: [] } },
  ),
  answer(insertEvent, () => {}, {
    fields: { codeAnalysis: ANY, deviceCode: ANY, deviceType: ANY, eventCode: ANY, observationText: ANY, treatmentCode: ANY },
  }),
  answer(findCardQuestion, ({ body }) => {
    // An unknown group gives an empty list, which the app takes as having no more questions. The
    // options are created without the question's text, so it's added to each one here; the app
    // reads it from the first.
    const [textDescriptionTransactionOrder, options] = cardQuestions[body.numberOrderGroup] ?? ['', []];
    return options.map((each) => ({ ...each, textDescriptionTransactionOrder }));
  }),
  answer(findOtherQuestions, () => ({ codeListQuestion: 1, listQuestions: otherQuestions })),
  answer(
    insertAnswers,
    ({ body, bank, customer, user }) => {
      const code = String(body.analysisCode);
      const { at } = doubtOf(bank, customer, code);
      // Checked before a card or password is touched. Storing answers doesn't close the code, so a
      // repeated call gets through until finishAnalysis has run.
      if (closedBy(customer).has(code)) throw refuse(422, ANSWERED);
      // Card options have this field and account options don't, so the first answer tells which
      // questionnaire was used. The list must not be empty, because `in` throws on undefined.
      const isAboutCard = 'numberCheckOrderType' in body.listCardQuestion[0];
      // The sample alert is about the customer's first card.
      const [card] = customer.cards;
      if (!isAboutCard || !card) {
        // One 'S' is enough. Answers about a card have no indicatorLock, so a customer without a
        // card gets 7 and nothing is blocked.
        const isLocked = body.listCardQuestion.some((answer) => 'indicatorLock' in answer && answer.indicatorLock === 'S');
        if (isLocked) for (const digits of [8, 6] as const) revokePassword(user.passwords, digits);
        return { inserted: true, numberScreen: isLocked ? 3 : 7 };
      }
      // The plastic that was in use at the time of the purchase, which may have been replaced
      // since.
      const plastic = plasticAt(card, at);
      // Done before the comparison, so that a plastic which has already been replaced is marked as
      // well.
      Object.assign(plastic, { isBlocked: true, isCompromised: true });
      // The purchase was made with an earlier plastic, so the current card stays valid and no new
      // one is ordered.
      if (plastic !== card) return { inserted: true, numberScreen: 6 };
      const address = describeDelivery(mainAddressOf(customer));
      // If a replacement is already on its way, no second one is ordered. The customer sees the
      // same result.
      if (!isBeingReplaced(card, bank.clock.now())) replacePlastic(bank, { card, address });
      return { inserted: true, numberScreen: 2 };
    },
    { fields: { analysisCode: ANY, eventCode: ANY, transactionCode: ANY } },
  ),
  answer(
    finishAnalysis,
    ({ body, bank, customer }) => {
      const closed = closedBy(customer);
      const code = String(body.codigoFicha);
      const doubt = doubtOf(bank, customer, code);
      // A closed code is reported with a return code and a message, whereas insertAnswers throws a
      // refusal.
      if (closed.has(code)) return { codigoRetorno: 12, mensagemRetorno: ANSWERED };
      if (body.indicatorFraude === 'N') {
        // The limit only matters to customers who recognise the transaction. One from 03:12 on a
        // Monday can be confirmed until 03:12 on Wednesday; later nothing is settled and the code
        // stays open. A fraud report is still accepted after that.
        if (bank.clock.now() > waitsUntil(doubt))
          return { codigoRetorno: 12, mensagemRetorno: 'Ninguém respondeu a tempo, por isso esta transação foi cancelada.' };
        // Comes before the code is closed: if it throws, the question stays open and can be
        // answered again.
        settle(bank, doubt);
      }
      closed.add(code);
      return { codigoRetorno: 0 };
    },
    { fields: { codigoFicha: ANY, indicatorFraude: ANY } },
  ),
  answer(lockTransactions, ({ account, body }) => {
    const plans = stoppableOf(account);
    // The app only knows the id of a series' first payment, so each plan is compared through its
    // entry. If that id is marked for a series of three, all three plans are found.
    const unknown = plans.filter((plan) => body.listTransaction.some(({ id }) => id === idOf(entryOf(plans, plan))));
    // This is an array of its own, so the loop isn't disturbed if cancelling changes
    // account.scheduled.
    for (const plan of unknown) {
      if (plan.endSeries) plan.endSeries();
      else plan.cancel();
    }
    // 5 says that scheduled payments were cancelled, so it needs at least one. If only past
    // transactions were marked, it's 8.
    return { numberScreen: unknown.length > 0 ? 5 : 8 };
  }),
  answer(findRecentTransactions, ({ account }) => {
    const plans = stoppableOf(account);
    // Payments of a series share one entry object, and the Set keeps it once: three monthly
    // payments and a single one give two rows. The value is that of one payment, not the sum.
    const scheduled = [...new Set(plans.map((plan) => entryOf(plans, plan)))].map((plan) => ({
      id: idOf(plan),
      historicalText: writePlan(plan),
      voucherHistoricalText: writePlan(plan),
      value: reais(plan.amount),
      date: day(plan.date),
      isSchedule: true,
    }));
    // Takes the last six outgoing entries and puts the last one on top. They have no id, so
    // lockTransactions never matches them. The minus sign makes their negative amounts positive.
    const recent = account.entries
      .filter(({ amount }) => amount < 0)
      .slice(-6)
      .reverse()
      .map(({ description, counterpart, amount, date }) => ({
        historicalText: description,
        voucherHistoricalText: `${description} ${counterpart ?? ''}`,
        value: -reais(amount),
        date: day(date),
      }));
    return { listTransaction: [...scheduled, ...recent] };
  }),
  answer(findSavingsVariations, ({ customer }) => ({
    listaVariacao: savingsOf(customer).map(({ variation }) => Number(variation)),
  })),
  answer(findSavingsEntries, ({ customer, body }) => ({
    listaLancamento: (findSavings(customer, body.variacao)?.entries ?? []).slice(-6).map(({ description, amount, date }) => ({
      indicadorValor: amount < 0 ? 'D' : 'C',
      textoHistorico: description,
      valorLancamento: Math.abs(reais(amount)),
      dataLancamento: day(date),
    })),
  })),
];

const screen = { rn: true, targetBundle: BASE_BUNDLE, loginRequired: true };

/**
 * The opr has to be the one that noticeOf puts into opens, otherwise the notice wouldn't lead to
 * this screen.
 */
export const operations: FeatureSandbox['operations'] = [
  { ...screen, opr: 'alertaTransacao', target: 'SecurityPushAlert', checkAuthorization: false },
];

export const menu: MenuEntry[] = [
  {
    group: 'Segurança',
    text: 'Biometria',
    screen: 'BiometrySettingsScreen',
    description: 'Entrar com a digital ou o rosto',
    kinds: ['PF', 'YOUTH', 'PJ', 'NC'],
  },
  {
    group: 'Segurança',
    text: 'Kov Code',
    screen: 'KovCodeTutorial',
    description: 'Autorizar o que você faz no computador',
    kinds: ['PF', 'YOUTH', 'PJ', 'AAI'],
  },
];

function securityCentre({ params, session }: JourneyVisit) {
  const line = (icon: string, label: string, target: string, description?: string) => ({
    icon,
    label,
    description,
    action: { name: 'open', params: { type: 'SCREEN', target } },
  });
  // There may be no customer, because the journeys below are open to anyone. The mode is then
  // undefined and settings gets both lines, but items leaves them out.
  const mode = session.customer?.mode;
  // NC gets only the biometry line, AAI gets none and other modes get both.
  const settings = [
    // Only accounts in Brazil need a released phone.
    ...(mode === 'NC' || mode === 'AAI'
      ? []
      : [line('mobile-phone', 'Este celular', 'DeviceStatus', params.deviceStatusDescription)]),
    ...(mode === 'AAI' ? [] : [line('fingerprint', 'Biometria', 'BiometrySettingsScreen')]),
  ];
  const tips = Object.entries({
    'Ligaram dizendo que são do banco': 'Desligue. O Kovara <b>nunca</b> pede senha, código ou transferência por telefone.',
    'Perdi o celular ou o cartão': 'Ligue para 0800 404 0001 de outro aparelho, a qualquer hora, e peça o bloqueio.',
    'Pediram dinheiro por mensagem': 'Antes de pagar, ligue para a pessoa no número que você já conhece.',
  }).map(([title, text]) => ({ type: 'accordion', title, text }));
  const items = [
    ...(session.customer ? settings.map((each) => ({ type: 'contentLine', line: each })) : []),
    { type: 'sectionTitle', title: 'O que fazer se…' },
    ...tips,
  ];
  // The reply comes back as params.ajudou when the page is refreshed. Its value isn't looked at,
  // so yes and no get the same thanks.
  const question = { type: 'feedback', name: 'ajudou', title: 'Isto ajudou?', action: { name: 'refresh', params: {} } };
  const inlineMessage = params.ajudou === undefined ? undefined : { kind: 'success', message: 'Obrigado pela resposta.' };
  return described.screen(
    'ContentVIZ',
    'Central de Segurança',
    { items },
    { screenParams: { inlineMessage }, footerParams: { type: question } },
  );
}

/**
 * Both service names open the same page.
 */
export const journeys: SandboxJourney[] = ['central-seguranca', 'central-seguranca-pj'].map((serviceName) => ({
  partnerName: 'seguranca',
  serviceName,
  forAnyone: true,
  start: securityCentre,
}));
