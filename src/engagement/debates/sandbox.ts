/*
 * Plays the bank's side of the debates in memory, so that the requests in `operations` get answers
 * in the bank's own format. Each user's debates are a list of records that the handlers look up,
 * change in place and turn into responses. Loading a debate's messages also selects it for the
 * session, and a message or attachment can only be sent after that. Sending schedules the
 * attendant's reply on the bank's clock. Unread counts aren't stored: they follow from
 * `readUntil`, which moves forward whenever a page of messages is returned.
 */
import { BASE_BUNDLE } from '@/core/bundles/names';
import {
  ANY,
  answer,
  answerAnyone,
  askingUser,
  type Bank,
  CATEGORIES,
  type Customer,
  type CustomerVisit,
  type FeatureSandbox,
  MANAGER,
  numberFor,
  refuse,
} from '@/sandbox';
import {
  countUnread,
  countUnreadNotLoggedIn,
  type Debate,
  type DebateMessage,
  getDebatesFaleCom,
  installDebateFaleCom,
  requestListDebates,
  requestListMessageData,
  SIGNALLING_CODES,
  sendAttachment,
  sendMessege,
} from './operations';

/**
 * Has its own constant because `typesFor` leaves it out by comparing the object itself, not its
 * code.
 */
const FRAUD = { codigoTipoDebate: 4, nomeTipoDebate: 'Golpe ou fraude' };
const TYPES = [
  { codigoTipoDebate: 1, nomeTipoDebate: 'Meu gerente' },
  { codigoTipoDebate: 2, nomeTipoDebate: 'Cartões' },
  { codigoTipoDebate: 3, nomeTipoDebate: 'Investimentos' },
  FRAUD,
];
/** Customers with the newer chat have a room for frauds there. */
const typesFor = ({ mode, pilots }: Customer) =>
  mode === 'NC' || pilots.includes('MIRVO_CHAT') ? TYPES.filter((type) => type !== FRAUD) : TYPES;
const PAGE = 20;
const ANSWERS_IN = 3000;
const HOUR = 3_600_000;
/**
 * The first entry of `TYPES` is the one that the manager answers, so the order of that list
 * matters.
 */
const attendantOf = ({ debateId }: SampleDebate) => (debateId === TYPES[0].codigoTipoDebate ? MANAGER.name : 'Paulo');

interface SampleMessage extends DebateMessage {
  timestampCriacaoMensagem: number;
}

/**
 * The unread count is left out because it is worked out from `readUntil`. `listed` adds it again
 * for responses.
 */
interface SampleDebate extends Omit<Debate, 'quantidadeMensagensNaoLidas'> {
  mensagens: SampleMessage[];
  /** The customer has read the messages up to this time. */
  readUntil: number;
}

function write({ mensagens }: SampleDebate, time: number, said: Omit<SampleMessage, 'timestampCriacaoMensagem'>) {
  // The time is also the message's id, so it must be later than the previous one even if both are
  // written in the same millisecond. If the last message has 1000 and `time` is 1000 too, the new
  // one gets 1001.
  mensagens.push({ ...said, timestampCriacaoMensagem: Math.max(time, (mensagens.at(-1)?.timestampCriacaoMensagem ?? 0) + 1) });
}

/**
 * Only builds the debate. The caller has to add it to the customer's list, or later requests won't
 * find it.
 */
function newDebate(bank: Bank, type: (typeof TYPES)[number], time: number): SampleDebate {
  const numeroSequencial = numberFor(bank, 'debate', 700);
  const debate: SampleDebate = {
    numeroSequencial,
    numeroProtocolo: `88000${numeroSequencial}`,
    debateId: type.codigoTipoDebate,
    nome: type.nomeTipoDebate,
    // Open around the clock, so that the chat also works for people who try the sandbox at night.
    abertura: '00:00:00',
    fechamento: '23:59:59',
    indicadorAtendimentoAberto: 'S',
    indicadorProtocoloAberto: 'S',
    textMensagemFechamento: 'Por hoje o atendimento terminou. Voltamos amanhã.',
    mensagens: [],
    readUntil: time,
  };
  // Has no attendant's name, so it never counts as unread.
  write(debate, time, { textoMensagem: 'Atendimento iniciado', codigoSinalizacaoMensagem: SIGNALLING_CODES.OPENED });
  return debate;
}

/** The debates of whoever is asking: a company's employees each have their own. */
export const debatesOf = (bank: Bank, customer: Customer) =>
  customer.records<SampleDebate[]>(`debates of ${(askingUser(customer) ?? customer.users[0]).mci}`, () => {
    // A single sample customer starts with a conversation. Everyone else gets an empty list, which
    // fills as they open debates.
    if (customer.mainHolder.document !== bank.customers.bento.users[0].cpf) return [];
    const then = bank.clock.now().getTime() - 26 * HOUR;
    const debate = newDebate(bank, TYPES[0], then);
    write(debate, then, { textoMensagem: 'Bom dia. Posso parcelar a fatura que atrasou?', status: 3 });
    // Written an hour after `readUntil` and with an attendant's name, so the sample starts with
    // exactly one unread message. The question before it has no such name and doesn't count.
    write(debate, then + HOUR, {
      textoMensagem: 'Pode, sim. As opções estão em Faturas, no menu.',
      nomeIdentificacao: attendantOf(debate),
    });
    return [debate];
  });

const unreadIn = ({ mensagens, readUntil }: SampleDebate) =>
  mensagens.filter(({ nomeIdentificacao, timestampCriacaoMensagem }) => nomeIdentificacao && timestampCriacaoMensagem > readUntil)
    .length;

/**
 * The notices open this operation by its name, so they and the entry in `operations` have to share
 * it.
 */
const DEBATE_OPERATION = 'Atendimento';

export const operations: FeatureSandbox['operations'] = [
  {
    opr: DEBATE_OPERATION,
    rn: true,
    targetBundle: BASE_BUNDLE,
    target: 'ChatFaleCom',
    loginRequired: true,
    checkAuthorization: false,
  },
];

/** Notifies the customer of answers that they haven't read. */
export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    debatesOf(bank, customer).flatMap((debate) =>
      debate.mensagens
        .filter(
          ({ nomeIdentificacao, timestampCriacaoMensagem }) => nomeIdentificacao && timestampCriacaoMensagem > debate.readUntil,
        )
        .map(({ nomeIdentificacao, textoMensagem = '', timestampCriacaoMensagem }) => ({
          ...CATEGORIES.notice,
          code: `D${debate.numeroSequencial}-${timestampCriacaoMensagem}`,
          to: customer.accounts[0],
          date: new Date(timestampCriacaoMensagem),
          titulo: `${nomeIdentificacao} respondeu para você`,
          mensagem: textoMensagem,
          opens: { opr: DEBATE_OPERATION, numeroSequencial: debate.numeroSequencial },
        })),
    ),
  );

const unreadOf = (bank: Bank, customer?: Customer) => ({
  quantidadeMensagensNaoLidas: customer ? debatesOf(bank, customer).reduce((sum, debate) => sum + unreadIn(debate), 0) : 0,
});

function listed(debate: SampleDebate): Debate {
  // The whole conversation and the reading position are the sandbox's own records. A listed debate
  // carries just its last message and the count.
  const { mensagens, readUntil, ...told } = debate;
  return { ...told, ultimaMensagem: mensagens.at(-1), quantidadeMensagensNaoLidas: unreadIn(debate) };
}

const openOfType = (debates: SampleDebate[], code: number) =>
  debates.find(({ debateId, indicadorProtocoloAberto }) => debateId === code && indicadorProtocoloAberto === 'S');

/**
 * Returns the latest messages before the given time, newest first, and marks them as read. With 45
 * messages, the first request gives the 26th to the 45th and "S". Asking again with the time of
 * the 26th gives the 6th to the 25th and "S", and then the first five and "N".
 */
function pageOf(debate: SampleDebate, before = Number.POSITIVE_INFINITY) {
  const older = debate.mensagens.filter(({ timestampCriacaoMensagem }) => timestampCriacaoMensagem < before);
  // Loading an older page must not move the position back, or messages already read would count as
  // unread again. An empty page leaves it as it was.
  debate.readUntil = Math.max(debate.readUntil, older.at(-1)?.timestampCriacaoMensagem ?? 0);
  const existeMaisMensagens = older.length > PAGE ? ('S' as const) : ('N' as const);
  return { conversa: { mensagens: older.slice(-PAGE).reverse(), existeMaisMensagens } };
}

/**
 * One object per session, filled by the request for messages and read by `receive`.
 */
const lastAsked = ({ session }: CustomerVisit<unknown>) => session.records<{ debate?: SampleDebate }>('debate', () => ({}));

/** Adds a message to the debate that was requested last, as the bank does. The attendant answers a moment later. */
function receive(visit: CustomerVisit<unknown>, text: (debate: SampleDebate) => string, answers?: number | string) {
  const { clock } = visit.bank;
  const { debate } = lastAsked(visit);
  // Also refuses if the session hasn't loaded the messages of a debate yet, because `debate` is
  // undefined then.
  if (debate?.indicadorProtocoloAberto !== 'S') throw refuse(422, 'Este atendimento não aceita mais mensagens.');
  const origin = debate.mensagens.find(({ timestampCriacaoMensagem }) => timestampCriacaoMensagem === answers);
  const quoted = { textoMensagemOrigem: origin?.textoMensagem, nomeIdentificacaoOrigem: origin?.nomeIdentificacao };
  write(debate, clock.now().getTime(), { textoMensagem: text(debate), status: 1, ...quoted });
  const last = debate.mensagens.at(-1);
  clock.at(new Date(clock.now().getTime() + ANSWERS_IN), () => {
    // Only the latest message gets an answer. If the customer writes at 0 and at 2 seconds, the
    // first timer finds a newer message at 3 seconds and does nothing, and the second one answers
    // at 5.
    if (debate.mensagens.at(-1) !== last) return;
    // Marks the customer's messages as read. Those of the attendant and the system have no status,
    // and `&&=` leaves them without one.
    for (const message of debate.mensagens) message.status &&= 3;
    const said = { textoMensagem: 'Recebi. Vou verificar e já respondo.', textoMensagemOrigem: last?.textoMensagem };
    write(debate, clock.now().getTime(), { ...said, nomeIdentificacao: attendantOf(debate) });
  });
  // The response already contains the new message. The attendant's answer comes later and stays
  // unread until the messages are loaded again or another one is sent.
  return pageOf(debate);
}

export const parameters = { FALE_COM_REPLY: 'true' };

/** Android phones send a text as it was typed, all others encode it. */
const textOf = (sent: string) => (/^([\w.!~*'()-]|%[\dA-F]{2})*$/.test(sent) ? decodeURIComponent(sent) : sent);

export const answers = [
  answer(
    getDebatesFaleCom,
    ({ bank, customer }) => ({
      listaOcorrencia: typesFor(customer).map((type) => {
        const open = openOfType(debatesOf(bank, customer), type.codigoTipoDebate);
        return {
          ...type,
          numeroSequencialDebate: open?.numeroSequencial,
          indicadorProtocoloAberto: open ? ('S' as const) : ('N' as const),
        };
      }),
    }),
    { fields: { codigoTipoPesquisa: 'T' } },
  ),
  answer(installDebateFaleCom, ({ body, bank, customer }) => {
    const type = TYPES.find(({ codigoTipoDebate }) => codigoTipoDebate === body.codigoTipoDebate);
    if (!type) throw refuse(422, 'Este assunto não está disponível.');
    const debates = debatesOf(bank, customer);
    // Opening a subject that already has an open debate returns that one, so there is at most one
    // open debate for each subject.
    const debate = openOfType(debates, type.codigoTipoDebate) ?? newDebate(bank, type, bank.clock.now().getTime());
    if (!debates.includes(debate)) debates.push(debate);
    // This response names the number, the subject and the closing text differently from the list,
    // so they are taken out here and put back under the names that `installDebateFaleCom` reads.
    const { numeroSequencial, debateId, nome, textMensagemFechamento, ...others } = listed(debate);
    return { ...others, ...type, numeroSequencialDebate: numeroSequencial, textoMensagem: textMensagemFechamento };
  }),
  answer(requestListDebates, ({ bank, customer }) => ({ listaDebates: { debates: debatesOf(bank, customer).map(listed) } })),
  answer(requestListMessageData, (visit) => {
    const { body, bank, customer } = visit;
    const debate = debatesOf(bank, customer).find(({ numeroSequencial }) => numeroSequencial === body.numeroSequencial);
    if (!debate) throw refuse(404, 'Atendimento não encontrado.');
    // Set only once the debate is found, so a refused request leaves the earlier selection in
    // place.
    lastAsked(visit).debate = debate;
    // A missing limit becomes NaN and then undefined, which makes `pageOf` start from the latest
    // message.
    return pageOf(debate, Number(body.timestampLimite) || undefined);
  }),
  answer(sendMessege, (visit) => {
    const text = textOf(visit.body.mensagem);
    // Measured after decoding, since an encoded text is longer: "ã" arrives as the six characters
    // "%C3%A3" but counts as one.
    if (text.length > 254) throw refuse(422, 'A mensagem é longa demais.');
    return receive(visit, () => text, visit.body.timestampCriacaoMensagemOrigem);
  }),
  answer(sendAttachment, (visit) => receive(visit, ({ numeroProtocolo }) => `${visit.body.mensagem} ${numeroProtocolo}`), {
    fields: { arquivo: ANY, tipoArquivo: ANY, nomeArquivo: ANY, mensagem: ANY },
  }),
  answer(countUnread, ({ bank, customer }) => unreadOf(bank, customer)),
  answerAnyone(countUnreadNotLoggedIn, ({ body, bank }) => {
    // Each holder of a joint account has conversations of their own.
    return bank.readAs(body.mci, (customer) => unreadOf(bank, customer)) ?? unreadOf(bank);
  }),
];
