import { KovRNClipboard } from '@/core/shell';
import { json, persisted } from '@/core/storage';

/** Whether the customer has copied the number of a card since the last login has ended. */
const hasCardNumber = persisted('@CLIPBOARD:hasCardNumber', json(false), 'device');

export const KovClipboard = {
  /** An empty text doesn't clear the clipboard. */
  setString(text: string): void {
    if (text) KovRNClipboard.setString(String(text));
  },
  getString: (): Promise<string> => KovRNClipboard.getString(),

  /** The number only stays in the clipboard until the login ends. */
  setCardNumber(number: string): void {
    KovClipboard.setString(number);
    void hasCardNumber.set(true);
  },
  /** Leaves what has been copied since. A browser may not tell what that is. */
  async forgetCardNumber(): Promise<void> {
    if (!(await hasCardNumber.get())) return;
    if (/^(\d{16})?$/.test(await KovRNClipboard.getString())) KovRNClipboard.setString('');
    await hasCardNumber.remove();
  },
};
