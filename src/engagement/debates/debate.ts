import { customerText, isRefusal, KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { KovRNPlatform } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { isNo, isYes } from '@/core/text';
import { currentLogin } from '@/core/user';
import { showToast } from '@/design-system/components/overlay/showToast';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { alertError } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { type Conversation, conversationState, ENDED } from '../conversation/conversation';
import { ownMessage, type ShownMessage } from '../conversation/message';
import { advance, markSending, withoutMessage } from '../conversation/messages';
import { isUnattended, watchHours } from './hours';
import {
  type Conversa,
  type Debate,
  requestListDebates,
  requestListMessageData,
  SIGNALLING_CODES,
  sendAttachment,
  sendMessege,
} from './operations';
import { piecesOf } from './pieces';
import { gapBefore, takeIn } from './read';
import { consultUnreadMessages } from './unread';

const POLL_EVERY = 10_000;
const AFTER_HOURS = 'Estamos fora do horário de atendimento.';

/**
 * The bank adds a new message to whichever debate was requested last. That's why all debates share one queue, with one request at
 * a time.
 */
const newLine = () => ({
  turn: Promise.resolve(),
  lastAsked: undefined as number | undefined,
  conversations: new Map<number, DebateConversation>(),
});
const lines = scopedStore('session', () => ({ line: newLine() }));

type DebateConversation = Conversation & { tell(debate: Debate): void };

/** Conversations are kept until the logout, including drafts and failed messages. */
export function conversationOf(debate: Debate): DebateConversation {
  const { line } = lines.getState();
  const conversation = line.conversations.get(debate.numeroSequencial) ?? overGateway(debate, line);
  line.conversations.set(debate.numeroSequencial, conversation);
  return conversation;
}

function overGateway(first: Debate, line: ReturnType<typeof newLine>): DebateConversation {
  let debate = first;
  const { numeroSequencial } = debate;
  const login = currentLogin();
  const state = conversationState({ canAttach: true, canAnswer: FeatureFlag.isFeatureEnabled('FALE_COM_REPLY') });
  /** A long text is sent in pieces. This maps the id of each piece to all pieces of that text, in order. */
  const wholes = new Map<string, ShownMessage[]>();
  const isWaiting = ({ id }: ShownMessage) => state.getState().messages.some((message) => message.id === id);

  function inTurn(request: () => Promise<void>, onFailure: (error: Error) => void) {
    line.turn = line.turn
      .then(() => (login.isOver ? undefined : request()))
      .catch((error) => void (login.isOver || onFailure(error)));
    return line.turn;
  }

  function take({ mensagens }: Conversa) {
    state.edit((messages) => takeIn(messages, mensagens));
    const signalsEnd = mensagens?.some((message) => Number(message.codigoSinalizacaoMensagem) === SIGNALLING_CODES.CLOSED);
    if (!signalsEnd || state.getState().closingText === ENDED) return;
    // The signal may be old, from before the debate was reopened, so ask for the current state. If that fails, the next poll
    // tries again.
    refresh().then(
      () => isNo(debate.indicadorProtocoloAberto) && setClosed(true),
      () => {},
    );
  }

  async function ask(timestampLimite?: number, fillsGap = false): Promise<void> {
    line.lastAsked = undefined;
    const conversa = await requestListMessageData({ numeroSequencial, timestampLimite }).catch((failure) => {
      // The bank may refuse the list while there are no messages. The first one can still be written, unless the customer has also
      // opened another debate: the bank could add it to that one.
      if (isRefusedQuestion(failure) && line.conversations.size === 1) line.lastAsked = numeroSequencial;
      throw failure;
    });
    line.lastAsked = numeroSequencial;
    // The latest messages don't tell whether there are more before the oldest one that has been loaded.
    if (!fillsGap && (timestampLimite || state.getState().isLoadingMessages))
      state.setState({ hasEarlier: isYes(conversa.existeMaisMensagens) });
    const gap = gapBefore(state.getState().messages, conversa);
    // The older ones come first. Otherwise nobody would notice the gap again if loading them fails. If the bank has only repeated
    // its answer, there are none.
    if (gap && Number(gap) !== timestampLimite) await ask(Number(gap), true);
    take(conversa);
    state.setState({ isLoadingMessages: false, error: undefined, isOffline: false });
  }

  const poll = () =>
    inTurn(ask, (error) => state.setState(({ isLoadingMessages }) => ({ error, isOffline: !isLoadingMessages })));

  async function deliver(message: ShownMessage, isAgain: boolean) {
    if (isAgain || line.lastAsked !== numeroSequencial) await ask();
    if (!isWaiting(message)) return; // it had arrived after all
    take(await post(message));
    state.edit((messages) => withoutMessage(messages, message.id));
    if (message.file) showToast({ message: 'Arquivo enviado com sucesso!', position: 'top' });
  }

  /** If one piece fails, the rest isn't sent either: the attendant should never get the end of a text without its beginning. */
  function sendAll(own: ShownMessage[], isAgain = false) {
    void inTurn(
      async () => {
        for (const message of own) await deliver(message, isAgain);
      },
      (error) => {
        state.edit((messages) => own.reduce((all, { id }) => advance(all, id, 'fail'), messages));
        const sayAgain = () => showToast({ message: 'Ocorreu um erro, tente novamente!', status: 'critical', position: 'top' });
        if (own[0].file) KovAlert.alert(customerText(error), 'ERROR', undefined, sayAgain);
        // The mark is enough to show a connection problem, but a refusal by the bank needs an explanation.
        else if (error instanceof KovError && error.bankText && isRefusal(error)) KovAlert.alert(error, 'ERROR');
      },
    );
  }

  function add(own: ShownMessage[]) {
    const whole = own.map(state.add);
    for (const { id } of whole) wholes.set(id, whole);
    sendAll(whole);
  }

  function setClosed(isClosed: boolean) {
    const afterHours = debate.textMensagemFechamento || debate.textoMensagemFechamento || AFTER_HOURS;
    state.setState({ closingText: isNo(debate.indicadorProtocoloAberto) ? ENDED : isClosed ? afterHours : undefined });
  }

  async function refresh() {
    debate = (await requestListDebates()).find((listed) => listed.numeroSequencial === numeroSequencial) ?? debate;
  }

  function tell(told: Debate) {
    debate = told;
    state.setState({ protocol: told.numeroProtocolo });
    setClosed(isUnattended(told));
  }
  tell(first);

  return {
    state,
    tell,
    watch() {
      let timer: ReturnType<typeof setTimeout>;
      let isWatched = true;
      const pollOn = () =>
        void poll().then(() => {
          if (isWatched) timer = setTimeout(pollOn, POLL_EVERY);
        });
      pollOn();
      const stopHours = watchHours({ debate: () => debate, refresh, setClosed });
      return () => {
        isWatched = false;
        clearTimeout(timer);
        stopHours();
        if (!login.isOver) void consultUnreadMessages(true);
      };
    },
    load() {
      state.setState({ error: undefined });
      void poll();
    },
    loadEarlier() {
      state.setState({ isLoadingEarlier: true });
      const askEarlier = () => ask(Number(state.getState().messages.at(-1)?.id));
      void inTurn(askEarlier, alertError).then(() => state.setState({ isLoadingEarlier: false }));
    },
    send: (text, answered) => add(piecesOf(text).map((piece) => ownMessage({ text: piece }, answered))),
    attach(file) {
      if (file.fileBase64 && file.name && file.fileExtension) {
        add([ownMessage({ text: `Arquivo ${file.name} enviado para análise, PROTOCOLO`, file })]);
      } else KovAlert.alert('Ocorreu um erro, selecione um arquivo antes de realizar um envio!', 'ERROR');
    },
    resend(message) {
      const missing = wholes.get(message.id)?.filter(isWaiting) ?? [];
      state.edit((messages) => missing.reduce((all, { id }) => markSending(all, id), messages));
      sendAll(missing, true);
    },
  };
}

function post({ text, file, answers }: ShownMessage): Promise<Conversa> {
  // The bank doesn't decode texts from Android phones.
  const mensagem = KovRNPlatform.getPlatform() === 'android' ? text : encodeURIComponent(text);
  if (!file)
    return sendMessege({ mensagem, timestampCriacaoMensagemOrigem: answers === undefined ? undefined : Number(answers) });
  const [nomeArquivo, tipoArquivo] = file.name.split('.');
  return sendAttachment({ arquivo: file.fileBase64 ?? '', tipoArquivo, nomeArquivo, mensagem: text });
}
