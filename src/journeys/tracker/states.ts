/** How a state of a proposal is shown, and what the customer can do in it. The action receives a `Context`. */
export interface StateView<Context = never> {
  /** Shown as a tag, so keep it short. */
  label: string;
  /**
   * Who has to act: the bank (`waiting`), the customer (`to do`, or `returned` after a refusal), or nobody. `approved` is good news
   * on the way, whoever acts next.
   */
  tone: 'waiting' | 'to do' | 'returned' | 'approved' | 'done' | 'ended';
  /** Replaces the tone's icon. */
  icon?: string;
  /** Explains the state to the customer. */
  text?: string;
  action?: { label: string; run(context: Context): unknown };
}

/** The label if neither the app nor the bank has a word for the state. It may have ended, so nobody should wait for news. */
export const UNKNOWN_STATE = 'Situação não informada';

const UNKNOWN: StateView = { label: UNKNOWN_STATE, tone: 'waiting' };

/** Creates an area's `stateView(code)` from its table. If we don't know a code, customers read what the bank calls it (`told`). */
export const trackStates =
  <Context>(table: Record<number | string, StateView<Context> | undefined>, unknown = UNKNOWN as StateView<Context>) =>
  (code?: number | string, told?: string): StateView<Context> =>
    table[code ?? ''] ?? { ...unknown, label: told || unknown.label };
