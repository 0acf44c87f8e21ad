import { KovRNClipboard } from '@/core/shell';

export const KovClipboard = {
  /** An empty text leaves on the clipboard what is there. */
  setString(text: string): void {
    if (text) KovRNClipboard.setString(String(text));
  },
  getString: (): Promise<string> => KovRNClipboard.getString(),
};
