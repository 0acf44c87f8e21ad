/** How a content ends. A press brings the action of what was pressed. */
export type Ending = { status: 'clicked'; action?: unknown } | { status: 'closed' | 'ignored' };

export interface Answer {
  label: string;
  action?: unknown;
}

/** What is drawn over the screen. */
export interface Content {
  id: string;
  type: 'push' | 'toast' | 'bottom-sheet';
  title?: string;
  description?: string;
  icon?: string;
  /** What a press on the whole of it does. */
  action?: unknown;
  buttons: Answer[];
  /** In seconds. */
  exibitionTime?: number;
  onDisplayed?(): void;
  onEnd(ending: Ending): void;
  onBlocked(screens: string[]): void;
}

/** What comes from the service is drawn only where it is a text. */
export const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);
