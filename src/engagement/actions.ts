import { kindOf, type NavigationRecord, NavigationTypes } from '@/core/records';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { readRecord } from './session/settings';

const { BROWSER, WEBVIEW, EXTERNAL_APP, OPERATION } = NavigationTypes;

/**
 * The record for `open` of an action that the service names: an address, an action of the phone, an operation or a record.
 * The service can't waive a check: only the bank's list of operations says which screens need no released phone.
 */
export function getActionObject(action: unknown): NavigationRecord | undefined {
  const record = readRecord(action);
  const target = targetOfLink(record ? JSON.stringify(record) : String(action ?? ''));
  if (!target) return undefined;
  const { accessibility, opr, ...plain } = target;
  const isOutside = [BROWSER, WEBVIEW, EXTERNAL_APP, OPERATION].some((kind) => kind === kindOf(plain));
  return isOutside ? plain : { ...plain, loginRequired: true, checkAuthorization: true };
}

/** `{ "type": "chat", "room": "cartoes" }` asks for an attendance: gives the key of its room. */
export function chatRoomOf(action: unknown): string | undefined {
  const { type, room = 'default' } = readRecord<{ type?: string; room?: string }>(action) ?? {};
  return type === 'chat' ? room : undefined;
}
