import type { Mark, Message } from '../conversation/message';
import { merge } from '../conversation/messages';
import { formatText } from '../conversation/text';
import { type DebateMessage, SIGNALLING_CODES } from './operations';

const MARKS: Mark[] = ['', 'sent', 'received'];
const ATTENDANT = 'Atendente Kov';

export function readMessage(wire: DebateMessage): Message {
  const { timestampCriacao, textoMensagem, nomeIdentificacao, status = 1, textoMensagemOrigem } = wire;
  const id = String(timestampCriacao);
  const said = { id, text: String(textoMensagem ?? ''), time: Number(timestampCriacao) };
  if (Object.values(SIGNALLING_CODES).includes(Number(wire.codigoSinalizacao))) return { ...said, from: 'system' };
  const quote = textoMensagemOrigem
    ? { author: wire.nomeIdentificacaoOrigem ? ATTENDANT : 'Você', text: formatText(textoMensagemOrigem) }
    : undefined;
  return nomeIdentificacao
    ? { ...said, reference: id, quote, from: 'bank', authorId: nomeIdentificacao, title: nomeIdentificacao }
    : { ...said, reference: id, quote, from: 'customer', mark: MARKS[status] ?? 'read' };
}

/**
 * The bank doesn't tell which of the customer's messages a new one is, so its text does. That also finds one which is marked
 * as failed, and of which only the answer was lost.
 */
export function takeIn(messages: Message[], wires: DebateMessage[] = []): Message[] {
  const known = new Set(messages.map(({ id }) => id));
  const arrived = wires.filter((wire) => Number(wire?.timestampCriacao) > 0).map(readMessage);
  let kept = messages;
  const placed = arrived.map((message) => {
    if (message.from !== 'customer' || known.has(message.id)) return message;
    const copy = kept.findLast((own) => own.from === 'customer' && !own.reference && isCopy(own, message));
    if (!copy) return message;
    kept = kept.filter((other) => other !== copy);
    return { ...message, file: copy.file };
  });
  return merge(kept, placed);
}

// The bank writes the protocol behind the text of a file.
const isCopy = (own: Message, confirmed: Message) =>
  own.file ? confirmed.text.startsWith(own.text) : own.text === confirmed.text;
