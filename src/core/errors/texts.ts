import { KovError } from '@/core/records';
import { GENERAL_ERROR_MESSAGE } from './messages';

/** Ends each sentence that is followed by another one in the next line. The bank often leaves out the full stop. */
export const endSentences = (text: string) => text.replace(/([^\s.:;,!?…])\n(?=[A-ZÀ-Ú])/g, '$1.\n');

/** What went wrong and what to do about it, in one line. */
export const inOneLine = ({ title, subject }: Partial<Pick<KovError, 'title' | 'subject'>>): string =>
  endSentences([title, subject].filter(Boolean).join('\n')).replaceAll('\n', ' ');

/** The text to show to the customer. Of all errors, only a `KovError` has one. The others are for developers. */
export function customerText(failure: unknown): string {
  if (!(failure instanceof Error) || failure instanceof KovError) {
    return (failure as { message?: string } | undefined)?.message ?? String(failure ?? '');
  }
  console.error(failure);
  return GENERAL_ERROR_MESSAGE;
}
