import { isYes } from '@/core/text';
import type { Mark, ShownMessage } from '../conversation/message';
import { merge, withoutMessage } from '../conversation/messages';
import { formatText } from '../conversation/text';
import type { Conversa, DebateMessage } from './operations';

const MARKS: Mark[] = ['', 'sent', 'received', 'read'];
const ATTENDANT = 'Atendente Kov';

export function readMessage(wire: DebateMessage): ShownMessage {
  const { timestampCriacaoMensagem, textoMensagem, nomeIdentificacao, status = 1, textoMensagemOrigem } = wire;
  const said = { id: String(timestampCriacaoMensagem), text: textoMensagem, time: timestampCriacaoMensagem };
  if (Number(wire.codigoSinalizacaoMensagem)) return { ...said, from: 'system' };
  const quote = textoMensagemOrigem
    ? { author: wire.nomeIdentificacaoOrigem ? ATTENDANT : 'Você', text: formatText(textoMensagemOrigem) }
    : undefined;
  return nomeIdentificacao
    ? { ...said, reference: timestampCriacaoMensagem, quote, from: 'bank', authorId: nomeIdentificacao, title: nomeIdentificacao }
    : { ...said, reference: timestampCriacaoMensagem, quote, from: 'customer', mark: MARKS[status] ?? 'sent' };
}

const isUnconfirmed = ({ from, reference }: ShownMessage) => from === 'customer' && reference === undefined;

// If the message has a file, the bank adds the protocol number to its text.
const saysTheSame = (own: ShownMessage, told: ShownMessage) =>
  own.file ? told.text.startsWith(own.text) : told.text === own.text;

/**
 * The bank doesn't say which of the customer's messages it is returning, so they are matched by their text. This also finds
 * messages that are marked as failed because only the response was lost. An older message with the same text doesn't count.
 */
export function takeIn(messages: ShownMessage[], wires: DebateMessage[] = []): ShownMessage[] {
  const knownUntil = messages.find((message) => !isUnconfirmed(message))?.time;
  const arrived = wires.map(readMessage).filter(({ time }) => time > 0);
  let kept = messages;
  for (const told of arrived.filter(({ from }) => from === 'customer')) {
    const copy = kept.findLast((own) => isUnconfirmed(own) && told.time > (knownUntil ?? own.time) && saysTheSame(own, told));
    if (!copy) continue;
    kept = withoutMessage(kept, copy.id);
    told.file = copy.file;
  }
  return merge(kept, arrived);
}

/**
 * The bank only sends the latest messages. If many have arrived since the last time, some may be missing between them and those that
 * we know. Then it returns the id of the message before which they are.
 */
export function gapBefore(known: ShownMessage[], { mensagens = [], existeMaisMensagens }: Conversa): string | undefined {
  const arrived = mensagens.map(readMessage).sort((one, other) => one.time - other.time);
  const isConnected = arrived.some(({ id }) => known.some((message) => message.id === id));
  const [oldest] = arrived;
  if (!isYes(existeMaisMensagens) || !oldest || isConnected) return undefined;
  return known.some((message) => !isUnconfirmed(message) && message.time < oldest.time) ? oldest.id : undefined;
}
