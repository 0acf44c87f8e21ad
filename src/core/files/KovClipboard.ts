import { KovRNClipboard } from '@/core/shell';

export const KovClipboard = {
  /** An empty text doesn't clear the clipboard. */
  setString(text: string): void {
    if (text) KovRNClipboard.setString(String(text));
  },
  getString: (): Promise<string> => KovRNClipboard.getString(),
};
