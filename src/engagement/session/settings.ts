import type { Configs } from './operations';

/** What the service has said of the session. Empty until the first access. */
export interface Shared {
  /** The customer among the participants: an event with another id comes from the bank's side. */
  id?: string;
  usuarioLogado: boolean;
  /** The claims of the token. */
  token?: Record<string, unknown>;
  channel?: string;
  configs?: Configs;
  wireID?: string;
  offlineMode: boolean;
}

/** What the application knows of the session. The service's pilots may ask for any of it. */
export interface Params {
  mirvoVersion: string;
  appVersion?: string;
  appChannel?: string;
  bundleName?: string;
  screenID?: string;
  /** The labels that were last pressed. */
  navigationPath?: string[];
  currentClient?: { nickname: string };
  /** The customer waits for an attendance: the chat opens as soon as that reports its status. */
  openBundleMirvo?: boolean;
  /** The largest file to send, in KB. */
  fileSize?: number;
  partSize?: number;
  /** False hides the option to attach. */
  fileAttacher?: boolean;
}

/** What is set for the bundle that the customer is in goes before what is set for all. */
export function getParamFromExtractor({ token, configs }: Shared, bundleName: string | undefined, name: string): unknown {
  if (!token?.iss || !Array.isArray(configs?.params)) return null;
  const { params } = configs;
  const entryOf = (...parts: string[]) => {
    const key = [token.iss, ...parts].join('_').toUpperCase();
    return params.find((entry) => entry?.name === key);
  };
  return ((bundleName && entryOf(bundleName, name)) || entryOf(name))?.value ?? null;
}

/**
 * The service writes records as JSON text, often with single quotes. As sent goes first: an apostrophe in proper JSON is no
 * quote. Nothing for a text that is neither.
 */
export function readRecord<T>(value: unknown): T | undefined {
  if (typeof value !== 'string') return value && typeof value === 'object' ? (value as T) : undefined;
  for (const text of [value, value.replace(/'/g, '"')]) {
    try {
      const record = JSON.parse(text);
      if (record && typeof record === 'object') return record;
    } catch {}
  }
  return undefined;
}
