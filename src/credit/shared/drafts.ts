import { scopedStore } from '@/core/state';

/** Keeps what customers type about a proposal, so that they find it again until it is sent. */
export const createDrafts = <Draft extends object>() =>
  scopedStore<Record<string, Partial<Draft> | undefined>>('session', () => ({}));

type Drafts<Draft extends object> = ReturnType<typeof createDrafts<Draft>>;

/** `known` are the bank's data, used for all fields that the customer hasn't changed. */
export function useDraft<Draft extends object>(drafts: Drafts<Draft>, proposal: string | number, known: NoInfer<Draft>) {
  const typed = drafts((all) => all[proposal]);
  return {
    draft: { ...known, ...typed },
    change: (changes: Partial<Draft>) => drafts.setState((all) => ({ [proposal]: { ...all[proposal], ...changes } })),
    clear: () => drafts.setState({ [proposal]: undefined }),
  };
}
