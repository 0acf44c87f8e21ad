import { gateway } from '@/core/request';

type Indicator = 'S' | 'N';

/** A subject about which the bank can be asked. */
export interface DebateType {
  debateId: number;
  nome: string;
  numeroSequencial?: number;
  /** The customer has a conversation about it already. */
  indicadorProtocoloAberto: Indicator;
}

/** A conversation with the bank's attendants. */
export interface Debate {
  numeroSequencial: number;
  debateId: number;
  nome: string;
  /** "HH:mm:ss" */
  abertura?: string;
  fechamento?: string;
  /** Somebody attends at this hour. */
  indicadorAtendimentoAberto?: Indicator;
  // The list and the opening of a debate spell it differently.
  textMensagemFechamento?: string;
  textoMensagemFechamento?: string;
  indicadorProtocoloAberto?: Indicator;
  numeroProtocolo?: string;
  ultimaMensagem?: DebateMessage;
  quantidadeMensagensNaoLidas?: number;
}

/** What the service says by itself: the debate was opened, handed on, closed. */
export const SIGNALLING_CODES = { OPENED: 1, TRANSFERRED: 2, CLOSED: 3 };

export interface DebateMessage {
  /** Milliseconds. No two messages of a debate have the same, so it is their name too. */
  timestampCriacao: number;
  textoMensagem: string;
  /** The attendant. The customer's messages have none. */
  nomeIdentificacao?: string;
  /** Of the customer's: 0 is on its way, 1 sent, 2 received, 3 read. */
  status?: number;
  codigoSinalizacao?: number;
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

type Installed = Partial<Debate> & Required<WireType> & { textoMensagem?: string };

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

const conversation = <Q>(path: string, row?: { changes?: boolean; timeoutMs?: number }) =>
  flc.post<Q, Conversa, { conversa: Conversa }>(path, {
    ...row,
    empty: 'O atendimento não respondeu. Tente novamente.',
    read: ({ conversa }) => conversa ?? {},
  });

/** The last messages, or those before `timestampLimite`. What is sent afterwards goes to this debate. */
export const requestListMessageData = conversation<{ numeroSequencial: number; timestampLimite?: number }>('v1/mensagens');

export const sendMessege = conversation<{ mensagem: string; timestampCriacaoMensagemOrigem?: number }>('v1/mensagens/enviar', {
  changes: true,
});

export const sendAttachment = conversation<{ arquivo: string; tipoArquivo: string; nomeArquivo: string; mensagem: string }>(
  'v1/mensagens/anexo',
  { changes: true, timeoutMs: 300_000 },
);

const count = { read: ({ quantidade }: { quantidade?: number }) => Math.max(0, Number(quantidade) || 0) };

export const countUnread = flc.get<void, number, { quantidade?: number }>('v1/mensagens/nao-lidas', count);

export const countUnreadNotLoggedIn = flc.post<{ mci: number }, number, { quantidade?: number }>(
  'v1/publico/mensagens/nao-lidas',
  count,
);
