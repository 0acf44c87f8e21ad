// Shows the chat screen with the number of messages (`rows`) given in the address. They go through the same code as messages from the
// service.
import { createRoot } from 'react-dom/client';
import type { Navigation } from '@/core/navigation';
import { ConversationScreen } from '@/engagement/conversation/ConversationScreen';
import { EngagementSession } from '@/engagement/session';
import type { ChatMessage } from '@/engagement/session/chat-records';
import { inboxFor } from '@/engagement/talk/inbox';
import { talkOf } from '@/engagement/talk/talk';

const count = Number(new URLSearchParams(window.location.search).get('rows'));
const texts = ['Certo.', 'Veja em https://kovara.com.br/ajuda o que <b>mudou</b> no seu cartão desde o mês passado. &#x1F642;'];
const newest = Date.now();

/** `back` counts from the newest message. */
const messageOf = (back: number): ChatMessage => ({
  messageID: back,
  ticket: 1,
  protocolNumber: 1,
  mci: 7,
  sender: { id: back % 3 ? 'E1' : 7 },
  content: `Mensagem ${back + 1}. ${texts[back % 3 === 1 ? 1 : 0]}`,
  senderTimestamp: newest - back * 3_600_000,
  parentMessageID: back % 10 === 4 ? back + 2 : undefined,
  status: 'read',
});

const session = new EngagementSession(true);
const talk = talkOf(session, '1');
const watch = () => {
  inboxFor(session, talk.state).take(Array.from({ length: count }, (_, place) => messageOf(count - 1 - place)));
  talk.state.setState({ isLoadingMessages: false, canAnswer: true, canAttach: true });
  return () => {};
};

createRoot(document.getElementById('root') as HTMLElement).render(
  <ConversationScreen title="Atendimento" conversation={{ ...talk, watch }} navigation={{} as Navigation} />,
);
