import { isYes } from '@/core/text';
import type { ChatRoom } from './chat-records';
import type { Configs } from './operations';

/** Data that the service has sent about the session. Empty until the first access. */
export interface Shared {
  /** The customer's id among the participants. Events with any other id come from the bank. */
  id?: string;
  usuarioLogado: boolean;
  /** The claims of the token. */
  token?: Record<string, unknown>;
  channel?: string;
  configs?: Configs;
  /** The rooms for a new chat, as the service last sent them. */
  chatBotRooms?: ChatRoom[];
  wireID?: string;
  offlineMode: boolean;
}

/** What the app knows about the session. The service's pilots may refer to any of it. */
export interface Params {
  mirvoVersion: string;
  appVersion?: string;
  appChannel?: string;
  bundleName?: string;
  screenID?: string;
  /** The labels of the elements pressed last. */
  navigationPath?: string[];
  currentClient?: { nickname: string };
  /** The customer is waiting for a chat, which opens as soon as the service reports that it has started. */
  openBundleMirvo?: boolean;
  /** The largest file that can be sent, in KB. */
  fileSize?: number;
  partSize?: number;
  /** False hides the button for attachments. */
  fileAttacher?: boolean;
}

/** A setting for the current bundle takes precedence over the general one. */
export function getParamFromExtractor({ token, configs }: Shared, bundleName: string | undefined, name: string): unknown {
  if (!token?.iss || !Array.isArray(configs?.params)) return null;
  const { params } = configs;
  const entryOf = (...parts: string[]) => {
    const key = [token.iss, ...parts].join('_').toUpperCase();
    return params.find((entry) => entry?.name === key);
  };
  return ((bundleName && entryOf(bundleName, name)) || entryOf(name))?.value ?? null;
}

/** For the settings in `PLAIN_PARAMS`. */
export function isSwitchedOn({ configs }: Shared, name: string, isUsual = false): boolean {
  const entry = Array.isArray(configs?.params) ? configs.params.find((each) => each?.name === name) : undefined;
  return entry ? isYes(entry.value) : isUsual;
}
