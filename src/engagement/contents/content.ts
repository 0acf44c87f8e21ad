/** If the customer pressed something, `action` is what that button or the content should do. */
export type ContentEnding = { status: 'clicked'; action?: unknown } | { status: 'closed' | 'ignored' };

export interface Answer {
  label: string;
  action?: unknown;
}

/** Something shown on top of the screen. */
export interface Content {
  id: string;
  type: 'push' | 'toast' | 'bottom-sheet';
  title?: string;
  description?: string;
  icon?: string;
  /** What happens when the customer presses the content itself rather than a button. */
  action?: unknown;
  buttons: Answer[];
  /** In seconds. */
  exibitionTime?: number;
  onDisplayed?(): void;
  onEnd(ending: ContentEnding): void;
  onBlocked(screens: string[]): void;
}

/** The service may send anything here. Only text is shown. */
export const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);
