import { NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { getActionObject } from '../actions';
import { ENDED } from '../conversation/conversation';
import { CHAT_SENT, type EngagementSession, type Message, readRecord, SENT } from '../session';
import { type ChatMessage, type IndicatorAction, isConcluded } from '../session/chat-records';
import { digestOf } from './digest';

/** The only messages that a button may send in the customer's name. */
const PUBLISHED: Message<any>[] = [SENT.monitoration, CHAT_SENT.rate];

export const NO_CONNECTION = 'Sem conexão com o atendimento. Tente de novo em instantes.';

/** Returns a text for the customer if the action couldn't be carried out. */
type Action = (action: string, session: EngagementSession, message: ChatMessage) => Promise<string | undefined>;

const UNAVAILABLE = 'Esta opção não está disponível.';

const doNavigation: Action = async (action) => {
  const target = getActionObject(action);
  if (!target) return UNAVAILABLE;
  await open(target);
};

const doSendMessage: Action = async (action, session, { protocolNumber: protocol, messageID: parentMessageID }) => {
  const told = readRecord<{ content?: unknown }>(action)?.content;
  const content = typeof told === 'number' ? String(told) : told; // an option's number
  if (!content || typeof content !== 'string') return UNAVAILABLE;
  if (isConcluded(digestOf(session).findBy('protocolNumber', protocol)?.status)) return ENDED;
  const senderTimestamp = Date.now();
  const text = { content, protocol, senderTimestamp, senderMessageID: `local_message_${senderTimestamp}`, parentMessageID };
  if (!(await session.pullTo(CHAT_SENT.sendText, text))) return NO_CONNECTION;
};

const doPublish: Action = async (action, session) => {
  const asked = readRecord<Message>(action);
  const allowed = PUBLISHED.find(({ service, operation }) => service === asked?.service && operation === asked.operation);
  if (!allowed) return UNAVAILABLE;
  if (!session.connected) return NO_CONNECTION;
  session.publish(allowed, asked?.payload);
};

const openLink: Action = async (action) => {
  const target = action.trim().replace(/^www\./, 'https://$&');
  if (!target.startsWith('https://')) return UNAVAILABLE;
  await open({ type: NavigationTypes.BROWSER, target });
};

const actions = new Map([
  ['navigation', doNavigation],
  ['send_message', doSendMessage],
  ['publish', doPublish],
]);

export async function indicatorClickAction(session: EngagementSession, message: ChatMessage, { type, action }: IndicatorAction) {
  const problem = await (actions.get(type) ?? openLink)(action, session, message);
  if (problem) KovAlert.alert(problem, 'ERROR');
  else session.publish(CHAT_SENT.messageStatus, { ticket: message.ticket, messageID: message.messageID, status: 'clicked' });
}
