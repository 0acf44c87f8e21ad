import { gateway, mayFindNothing, type OperationOptions } from '@/core/request';

type Indicator = 'S' | 'N';

/** A subject that the customer can ask the bank about. */
export interface DebateType {
  debateId: number;
  nome: string;
  numeroSequencial?: number;
  /** "S" if the customer already has a conversation about it. */
  indicadorProtocoloAberto: Indicator;
}

/** A conversation with the bank's attendants. */
export interface Debate {
  numeroSequencial: number;
  debateId: number;
  nome: string;
  /** "HH:mm:ss" */
  abertura: string;
  fechamento: string;
  /** Whether someone is available to answer at the moment. */
  indicadorAtendimentoAberto: Indicator;
  // The list of debates uses the first spelling, the request that opens one the other.
  textMensagemFechamento?: string;
  textoMensagemFechamento?: string;
  indicadorProtocoloAberto: Indicator;
  numeroProtocolo: string;
  ultimaMensagem?: DebateMessage;
  quantidadeMensagensNaoLidas: number;
}

/** Messages from the system: the debate was opened, transferred or closed. */
export const SIGNALLING_CODES = { OPENED: 1, TRANSFERRED: 2, CLOSED: 3 };

export interface DebateMessage {
  /** In milliseconds. It also serves as the id, because no two messages of a debate have the same time. */
  timestampCriacaoMensagem: number;
  textoMensagem: string;
  /** The attendant's name. Undefined in the customer's messages. */
  nomeIdentificacao?: string;
  /** Only for the customer's messages: 0 is being sent, 1 sent, 2 received, 3 read. */
  status?: number;
  /** Only for messages from the system. The others have none, or 0. */
  codigoSinalizacaoMensagem?: number;
  textoMensagemOrigem?: string;
  nomeIdentificacaoOrigem?: string;
}

export interface Conversa {
  mensagens?: DebateMessage[];
  existeMaisMensagens?: Indicator;
}

interface WireType {
  codigoTipoDebate: number;
  nomeTipoDebate: string;
  numeroSequencialDebate?: number;
}

const flc = gateway('flc');

type Types = { listaOcorrencia?: (WireType & Pick<DebateType, 'indicadorProtocoloAberto'>)[] };

export const getDebatesFaleCom = flc.post<{ codigoTipoPesquisa: 'T' }, DebateType[], Types>('v1/debates/tipos', {
  read: ({ listaOcorrencia = [] }) =>
    listaOcorrencia.map(
      (type): DebateType => ({
        indicadorProtocoloAberto: type.indicadorProtocoloAberto,
        nome: type.nomeTipoDebate,
        debateId: type.codigoTipoDebate,
        numeroSequencial: type.numeroSequencialDebate,
      }),
    ),
});

type Installed = Omit<Debate, 'numeroSequencial' | 'debateId' | 'nome'> & Required<WireType> & { textoMensagem?: string };

export const installDebateFaleCom = flc.post<{ codigoTipoDebate: number }, Debate, Installed>('v1/debates/instalar', {
  changes: true,
  empty: 'Não foi possível abrir o atendimento.',
  read: (installed) => ({
    ...installed,
    nome: installed.nomeTipoDebate,
    numeroSequencial: installed.numeroSequencialDebate,
    textoMensagemFechamento: installed.textoMensagem,
    debateId: installed.codigoTipoDebate,
  }),
});

export const requestListDebates = flc.post<void, Debate[], { listaDebates?: { debates?: Debate[] } }>('v1/debates', {
  read: ({ listaDebates }) => listaDebates?.debates ?? [],
});

const conversation = <Q>(path: string, row?: Pick<OperationOptions, 'changes' | 'empty' | 'mayBeEmpty' | 'timeoutMs'>) =>
  flc.post<Q, Conversa, { conversa?: Conversa }>(path, { ...row, read: ({ conversa = {} }) => conversa });
/** The bank answers a new message with the latest ones. Without them, nobody knows if it has arrived. */
const sending = { changes: true, empty: 'O atendimento não respondeu. Tente novamente.' };

/**
 * Loads the latest messages, or those before `timestampLimite`. The answer is empty if there are none. Note that this also selects
 * the debate that new messages are added to.
 */
export const requestListMessageData = conversation<{ numeroSequencial: number; timestampLimite?: number }>(
  'v1/mensagens',
  mayFindNothing,
);

export const sendMessege = conversation<{ mensagem: string; timestampCriacaoMensagemOrigem?: number }>(
  'v1/mensagens/enviar',
  sending,
);

export const sendAttachment = conversation<{ arquivo: string; tipoArquivo: string; nomeArquivo: string; mensagem: string }>(
  'v1/mensagens/anexo',
  { ...sending, timeoutMs: 300_000 },
);

type Unread = Pick<Debate, 'quantidadeMensagensNaoLidas'>;
const count = { read: ({ quantidadeMensagensNaoLidas }: Unread) => quantidadeMensagensNaoLidas };

export const countUnread = flc.get<void, number, Unread>('v1/mensagens/nao-lidas', count);

export const countUnreadNotLoggedIn = flc.post<{ mci: number }, number, Unread>('v1/publico/mensagens/nao-lidas', count);
