import { readRecord } from '@/core/publisher';
import { kindOf, type NavigationRecord, NavigationTypes } from '@/core/records';
import { targetOfLink } from '@/journeys/entries/targetOfLink';

const { BROWSER, WEBVIEW, EXTERNAL_APP, OPERATION } = NavigationTypes;

/**
 * Turns an action sent by the engagement service (an address, an action of the phone, an operation or a record) into the record
 * that `open` takes. The service can't skip the check of the phone: only the bank's list of operations says which screens work on
 * a phone that hasn't been released.
 */
export function getActionObject(action: unknown): NavigationRecord | undefined {
  const target = targetOfLink(action);
  if (!target) return undefined;
  const { accessibility, opr, ...plain } = target;
  const isOutside = [BROWSER, WEBVIEW, EXTERNAL_APP, OPERATION].some((kind) => kind === kindOf(plain));
  return isOutside ? plain : { ...plain, loginRequired: true, checkAuthorization: true };
}

/** Returns the key of the chat room if the action asks for a chat, such as `{ "type": "chat", "room": "cartoes" }`. */
export function chatRoomOf(action: unknown): string | undefined {
  const { type, room = 'default' } = readRecord<{ type?: string; room?: string }>(action) ?? {};
  return type === 'chat' ? room : undefined;
}
