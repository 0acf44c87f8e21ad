/*
 * Gives the app's file and clipboard modules a form that works in a browser. Files arrive as
 * base64 and become `File` objects, which go to the share sheet or, without one, are downloaded.
 * Text falls back to the clipboard instead.
 */
import type { FileToShare, NativeModules } from '@/core/shell';
import { withBankLinks, withOwnLinks } from './links';

export async function toBase64(content: Blob): Promise<string> {
  const bytes = new Uint8Array(await content.arrayBuffer());
  let binary = '';
  // `btoa` accepts only characters up to 255, so each byte becomes one character. Adding them one
  // by one also avoids passing a large file as arguments of a single call.
  for (const byte of bytes) binary += String.fromCharCode(byte);
  return btoa(binary);
}

const toFile = ({ base64Content, fileName, mimetype }: FileToShare) =>
  new File([Uint8Array.from(atob(base64Content), (letter) => letter.charCodeAt(0))], fileName, { type: mimetype });

function download(file: File) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  // The download may still be reading from the address after the click, so it is released a minute
  // later. Without that, the file would stay in memory as long as the page.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

/** Opens the browser's share sheet or, if there is none, calls `otherwise`. */
async function share(content: ShareData, otherwise: () => void | Promise<void>) {
  if (!navigator.canShare?.(content)) return otherwise();
  try {
    await navigator.share(content);
  } catch (failure) {
    // Browsers report a closed share sheet as an AbortError. That is the customer's choice, so it
    // neither fails nor starts the fallback.
    if ((failure as Error).name !== 'AbortError') throw failure;
  }
}

export const createFiles = (clipboard: NativeModules['KovRNClipboard']): NativeModules['KovRNFiles'] => ({
  shareFile: async (file) => share({ files: [toFile(file)] }, () => download(toFile(file))),
  forgetShared: async () => {}, // a browser shares without a copy
  async shareText({ message, title, url }) {
    const text = withOwnLinks(message);
    return share({ text, title, url }, () => clipboard.setString([text.trim(), url].filter(Boolean).join('\n')));
  },
  save: async (file) => download(toFile({ ...file, mimetype: 'application/octet-stream' })),
  readImage: async (tag) => toBase64(await (await fetch(tag)).blob()),
});

/**
 * Pages can write to the clipboard, but for reading the browser would ask the customer each time. So this remembers what was
 * copied.
 */
export function createClipboard(): NativeModules['KovRNClipboard'] {
  let copied = '';
  return {
    setString(text) {
      // Kept first, so that `getString` still has the text if the browser refuses to write it.
      copied = text;
      navigator.clipboard?.writeText(text).catch(() => {});
    },
    async getString() {
      // Some browsers don't know this permission and reject the query. That, or any state but
      // 'granted', leads to the remembered text, so the customer is never asked.
      const mayRead = await navigator.permissions?.query({ name: 'clipboard-read' as PermissionName }).catch(() => undefined);
      return withBankLinks(mayRead?.state === 'granted' ? await navigator.clipboard.readText() : copied);
    },
  };
}
