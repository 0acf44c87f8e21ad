import { scopedStore } from '@/core/state';

/** For what customers type about a proposal. They find it again when they come back, until it is sent. */
export const createDrafts = <Draft extends object>() =>
  scopedStore<Record<string, Partial<Draft> | undefined>>('session', () => ({}));

type Drafts<Draft extends object> = ReturnType<typeof createDrafts<Draft>>;

/** `known` is what the bank has, and counts where nothing was typed. */
export function useDraft<Draft extends object>(drafts: Drafts<Draft>, proposal: string | number, known: Draft) {
  const typed = drafts((all) => all[proposal]);
  return {
    draft: { ...known, ...typed },
    change: (changes: Partial<Draft>) => drafts.setState((all) => ({ [proposal]: { ...all[proposal], ...changes } })),
    clear: () => drafts.setState({ [proposal]: undefined }),
  };
}
