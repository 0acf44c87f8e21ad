// Messages for the session, the monitoring and the contents. Those for the chat are in `chat-catalogue.ts`.
import { MIRVO_API_VERSION, MIRVO_OPERATIONS as OPERATIONS, MIRVO_SERVICES as SERVICES } from './constants';
import type { Room } from './operations';
import { type BrokerMessage, message, nameOf } from './wire';

export interface Field {
  name: string;
  value: string;
}

export interface MonitoredElement {
  ElmEventName: string;
  /** Matches if the event's value contains this text. */
  ElmSelector: string;
  ElmID: string;
  ElmDataType: string;
  ElmEventValue?: unknown;
}

interface InteractionButton {
  label: string;
  action?: unknown;
  /** A push or toast only has the buttons for which this is true. */
  visible?: boolean;
}

export interface Interaction {
  /** "push" and "toast" appear on top of the screen. Every other type is an info card on the home. */
  interactionType: string;
  contentChannel?: string;
  contentStatusID: string | number;
  /** In seconds. */
  exibitionTime?: number;
  /** What happens when the customer presses the push itself. */
  action?: unknown;
  payload: {
    title?: string;
    description?: string;
    icon?: string;
    contentStatusID?: string | number;
    buttonA?: InteractionButton;
    buttonB?: InteractionButton;
  };
}

/** The answer returns the whole record, with the new `status`. */
export interface ChatInvite {
  inviteID: string;
  title?: string;
  description?: string;
  /** In seconds. */
  exibitionTime?: number;
  status?: string;
  [more: string]: unknown;
}

export interface NewSession {
  room: Room;
  openMoreActiveProtocols: true;
}

/** Messages from the app to the service. */
export const SENT = {
  /** Sent after every connection and reconnection. The service answers with everything it has for the customer. */
  connect: message(SERVICES.USER_STATUS, OPERATIONS.CONNECT),
  heartbeat: message<{ channel: string; origin?: string }>(SERVICES.USER_STATUS, OPERATIONS.HEARTBEAT, 310),
  disconnect: message(SERVICES.USER_STATUS, OPERATIONS.DISCONNECT),
  monitoration: message<Field[] | { name: string; value: unknown }>(SERVICES.MONITOR, OPERATIONS.SEND),
  bundleState: message<Field[]>(SERVICES.MONITOR, OPERATIONS.STATE, MIRVO_API_VERSION),
  /** The fields, as a JSON string. */
  pendingOperations: message<string>(SERVICES.MONITOR, OPERATIONS.STATE, 300),
  contentStatus: message<{ payload: { contentStatusID: string | number; status: string; screensBlocked?: string[] } }>(
    SERVICES.MIRVO_DIGITAL_MARKETING,
    OPERATIONS.UPDATE_CONTENT_STATUS,
    MIRVO_API_VERSION,
  ),
  inviteStatus: message<ChatInvite>(SERVICES.TALK_COORDINATOR, OPERATIONS.INVITE_STATUS),
  requestNewSession: message<NewSession>(SERVICES.ORVIK_COORDINATOR, OPERATIONS.REQUEST_NEW_SESSION),
  openSession: message<NewSession>(SERVICES.TALK_COORDINATOR, 'openSession'),
};

/** A message that the service itself names, in a rule or in a button of the chat. Undefined if it doesn't name one. */
export function messageNamed({ service, operation }: { service?: unknown; operation?: unknown }): BrokerMessage<any> | undefined {
  if (typeof service !== 'string' || typeof operation !== 'string') return undefined;
  const versioned = [SENT.monitoration, SENT.bundleState].find((known) => nameOf(known) === nameOf({ service, operation }));
  return versioned ?? message(service, operation);
}

/** Messages from the service to the app. */
export const HANDLED = {
  elements: message<{ elms: MonitoredElement[] }>(SERVICES.MONITOR, 'elements'),
  interaction: message<Interaction>(SERVICES.MIRVO_DIGITAL_MARKETING, 'interaction'),
  chatInvite: message<ChatInvite>(SERVICES.TALK_COORDINATOR, 'chatInvite'),
  chatInviteCancel: message<{ inviteID: string }>(SERVICES.TALK_COORDINATOR, 'chatInviteCancel'),
};
