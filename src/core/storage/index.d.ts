/**
 * Declares the storage that screens use: free texts by key, typed values with a scope, and two
 * ready-made sets of settings. The ways of failing differ. `KovAsyncStorage` answers null when
 * reading fails but rejects when writing fails, while `persisted` falls back to the initial value
 * and keeps what it couldn't store in memory.
 */
export class KovAsyncStorage {  // everywhere
  constructor(mainKey?: string, options?: { secure?: boolean });
  get(key: string): Promise<string | null>;  // everywhere
  put(key: string, value: unknown): Promise<true>; // everywhere
  remove(key: string): Promise<void>;
  sendToAnalytics(event: string, message: string): void;  // reports a storage failure
}
/**
 * `read` must throw on a text that it can't interpret, because only then does `persisted` use
 * `initial` and move the old text aside before overwriting it.
 */
export interface Codec<T> { initial: T; read(text: string): T; write(value: T): string }
export function persisted<T>(key: string, codec: Codec<T>, scope: "device" | "customer" | "session"):
  { get(): Promise<T>; set(value: T): Promise<void>; remove(): Promise<void> };
export const PreferencesPersistenceAS: {
  getValue(key: string, bundle: string): Promise<string | undefined>;
  setValue(key: string, value: string, bundle: string): Promise<void>;
  /**
   * Asking counts as a showing, so call it once per display: the third call gives false.
   */
  shouldAuthorizationBannerAppear(mci: string, itemId: string): Promise<boolean>;
  getForceWidgetAppear(mci: string, widgetId: string): Promise<boolean>;
  setForceWidgetAppear(value: boolean, mci: string, widgetId: string): Promise<void>;
  getMessageCategoriesPresentationMode(): Promise<"COLLAPSED" | "EXPANDED">;
  setMessageCategoriesPresentationMode(mode: "COLLAPSED" | "EXPANDED"): Promise<void>;
  setShowLoginBackgroundImage(value: boolean): Promise<void>;
  setShouldPixInitialTutorialAppear(value: boolean, mci: string): Promise<void>;
  shouldPayOrReceiveTutorialAppear(mci: string): Promise<boolean>;  // true until set to false
  setShouldPayOrReceiveTutorialAppear(value: boolean, mci: string): Promise<void>;
  getOrderingExtract(mci: string, key: string): Promise<string | undefined>;
  /**
   * `key` comes before `mci` here, but after it in the getter. Both are strings, so the compiler
   * won't notice a swap.
   */
  setOrderingExtract(order: string, key: string, mci: string): Promise<void>;
};
export const QelParametersPersistenceAS: {  // the server parameters behind FeatureFlag
  qelParameters: Record<string, unknown>;  // {} until loaded
  lastPersisted?: string;  // absent until parameters have been stored once
  loadPersistedParameters(): Promise<void>;
  persistParameters(parameters: Record<string, unknown>): Promise<void>;
};

export {};
