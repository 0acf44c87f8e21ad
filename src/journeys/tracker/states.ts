/** How a state of a proposal is shown, and what the customer can do in it. The action receives a `Context`. */
export interface StateView<Context = never> {
  /** Shown as a tag, so keep it short. */
  label: string;
  /** Who has to act: the bank (`waiting`), the customer (`to do`, or `returned` after a refusal), or nobody. */
  tone: 'waiting' | 'to do' | 'returned' | 'done' | 'ended';
  /** Replaces the tone's icon. */
  icon?: string;
  /** Explains the state to the customer. */
  text?: string;
  action?: { label: string; run(context: Context): unknown };
}

const UNKNOWN: StateView = {
  label: 'Em andamento',
  tone: 'waiting',
  text: 'Avisaremos você quando houver novidades.',
};

/** Creates an area's `stateView(code)` from its table. A code that we don't know is shown as waiting, and never as approved. */
export const trackStates =
  <Context>(table: Record<number | string, StateView<Context> | undefined>, unknown = UNKNOWN as StateView<Context>) =>
  (code?: number | string): StateView<Context> =>
    table[code ?? ''] ?? unknown;
