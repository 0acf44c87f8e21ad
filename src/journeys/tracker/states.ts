/** What a state of a proposal looks like, and what the customer can do in it. `Context` is what that action works on. */
export interface StateView<Context = never> {
  /** A few words: it stands in a tag. */
  label: string;
  /** Who is to act: the bank (`waiting`), the customer (`to do`, or `returned` after a refusal), or nobody any more. */
  tone: 'waiting' | 'to do' | 'returned' | 'done' | 'ended';
  /** In place of the tone's own. */
  icon?: string;
  /** What it means for the customer. */
  text?: string;
  action?: { label: string; run(context: Context): unknown };
}

const UNKNOWN: StateView = {
  label: 'Em andamento',
  tone: 'waiting',
  text: 'Avisaremos você quando houver novidades.',
};

/** Makes an area's `stateView(code)` of its table. A state that this version doesn't know waits: it never counts as approved. */
export const trackStates =
  <Context>(table: Record<number | string, StateView<Context> | undefined>, unknown = UNKNOWN as StateView<Context>) =>
  (code?: number | string): StateView<Context> =>
    table[code ?? ''] ?? unknown;
