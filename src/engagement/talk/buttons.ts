/*
 * Carries out what a button in a chat message asks for: going to a screen, sending a text,
 * publishing a message or opening a link. `indicatorClickAction` picks the action by type, and an
 * action resolves to a text only when it fails. That text is shown as an alert; otherwise the
 * service is told of the click.
 */
import { NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { readRecord } from '@/core/publisher';
import { readEntities } from '@/ui-kit/basics/markup';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { getActionObject } from '../actions';
import { ENDED } from '../conversation/conversation';
import { CHAT_SENT, type EngagementSession, messageNamed } from '../session';
import { type ChatMessage, type IndicatorAction, isConcluded } from '../session/chat-records';
import { digestOf } from './digest';
import { textToSend } from './read';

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
  const content = textToSend(action);
  if (!content) return UNAVAILABLE;
  // The chat may have ended since the button was drawn, so its status is looked up at the moment
  // of the click.
  if (isConcluded(digestOf(session).findBy('protocolNumber', protocol)?.status)) return ENDED;
  const senderTimestamp = Date.now();
  const text = { content, protocol, senderTimestamp, senderMessageID: `local_message_${senderTimestamp}`, parentMessageID };
  if (!(await session.pullTo(CHAT_SENT.sendText, text))) return NO_CONNECTION;
};

const doPublish: Action = async (action, session) => {
  // An action that can't be read leaves an empty address instead of throwing.
  const { payload, ...address } = readRecord<{ payload?: unknown }>(action) ?? {};
  const named = messageNamed(address);
  if (!named) return UNAVAILABLE;
  // The result of `publish` isn't used here, so a missing connection has to be noticed beforehand.
  if (!session.connected) return NO_CONNECTION;
  session.publish(named, payload);
};

/** The address may be part of a text or a tag, because that of the survey comes as an ordinary message. */
const openLink: Action = async (action) => {
  // The last character can't be punctuation, so a full stop that ends the sentence isn't taken
  // into the address.
  const [address] = /\b(?:https:\/\/|www\.)[^\s<>"']*[^\s<>"'.,;:!?]/i.exec(action) ?? [];
  if (!address) return UNAVAILABLE;
  await open({ type: NavigationTypes.BROWSER, target: readEntities(address).replace(/^www\./i, 'https://$&') });
};

const actions = new Map([
  ['navigation', doNavigation],
  ['send_message', doSendMessage],
  ['publish', doPublish],
]);

export async function indicatorClickAction(session: EngagementSession, message: ChatMessage, { type, action }: IndicatorAction) {
  // Any type that isn't in the map is treated as a link.
  const problem = await (actions.get(type) ?? openLink)(action, session, message);
  if (problem) KovAlert.alert(problem, 'ERROR');
  else session.publish(CHAT_SENT.messageStatus, { ticket: message.ticket, messageID: message.messageID, status: 'clicked' });
}
