/*
 * Holds the codes of the marked messages and applies one change to all of them. A single state
 * value carries both mode and choice: undefined means no editing, while a set, even an empty one,
 * means editing. Marking as read and deleting share one path: ask, change, then end the selection.
 */
import { useState } from 'react';
import { toggleChoice } from '@/design-system/selection';
import { ask, type YesNoQuestion } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { InboxMessage } from '../inbox/InboxMessage';
import { MessagesDataSource } from '../inbox/MessagesDataSource';
import { showRetryErrorAlert } from '../parts/showRetryErrorAlert';
import { deletion, leaving, marking } from './questions';

const codeOf = ({ codigoDoPush }: InboxMessage) => codigoDoPush;

/** Lets the customer select messages and then change all of them together. */
export function useBatchEdition(messages: InboxMessage[], shown: InboxMessage[]) {
  const [marked, setMarked] = useState<ReadonlySet<string>>(); // undefined unless messages are being selected
  const selected = messages.map(codeOf).filter((code) => marked?.has(code)); // some of them may have been deleted in the meantime
  // `every` is true for an empty array, so without the length check a search with no results would
  // count as fully selected.
  const hasAll = shown.length > 0 && shown.every((message) => marked?.has(codeOf(message)));

  async function confirm(question: YesNoQuestion, change: (codes: string[]) => Promise<void>) {
    if (!(await ask(question))) return;
    // The change itself resolves to nothing, so `true` is what tells that it finished; without it
    // the selection would stay.
    const isDone = await run(async () => {
      await change(selected);
      return true;
    }, showRetryErrorAlert);
    if (isDone) setMarked(undefined);
  }

  return {
    isEditing: marked !== undefined,
    selectionCount: selected.length,
    hasAll,
    isSelected: (message: InboxMessage) => marked?.has(codeOf(message)) === true,

    begin() {
      if (messages.length > 0) setMarked(new Set());
      else KovAlert.alert('Você não possui notificações');
    },
    async leave() {
      // With nothing marked there is nothing to lose, so the question is skipped.
      if (selected.length === 0 || (await ask(leaving))) setMarked(undefined);
    },
    toggleMessageSelectedState: (message: InboxMessage) =>
      setMarked(toggleChoice(marked ?? new Set(), codeOf(message), { multiple: true })),
    /** Only concerns the messages that the search shows. */
    toggleSelectAllMessages() {
      const codes = shown.map(codeOf);
      const others = selected.filter((code) => !codes.includes(code));
      // With A marked and B and C shown, the first call marks A, B and C; the next finds `hasAll`
      // true and leaves A.
      setMarked(new Set(hasAll ? others : [...others, ...codes]));
    },

    markAsReadSelectedMessages: () => confirm(marking(selected.length), MessagesDataSource.markAsReadSelectedMessages),
    deleteSelectedMessages: () => confirm(deletion(selected.length), MessagesDataSource.deleteSelectedMessages),
  };
}
