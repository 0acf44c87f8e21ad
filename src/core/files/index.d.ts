/**
 * Types for handing Base64 files, links and texts to the phone. Sharing, saving and opening links
 * return promises that reject if the phone refuses, so callers should await them and show the
 * error.
 */
export interface SharedFile { base64Content: string; fileName: string; mimetype: string; isLocal?: boolean }
export const KovShare: {
  shareBase64(file: SharedFile): Promise<void>;  // everywhere
  shareBase64Image(file: SharedFile): Promise<void>;  // everywhere
  shareFileBase64(file: SharedFile): Promise<void>; shareFileBase64Image(file: SharedFile): Promise<void>;
  _shareBase64(base64: string, fileName: string, mimetype: string): Promise<void>;
  shareUrl(content: { message: string; title?: string }): Promise<void>;  // everywhere
};
export const KovShareFile: { sharePDF(path: string, params: object): void };  // PDF of an older service; shows its own failures
export const KovFileSystem: { writeBase64ToDocuments(file: { base64Content: string; fileName: string }): Promise<void>;
  getImageStoreBase64ForTag(tag: string): Promise<string> };
/**
 * Rejects without opening anything if the scheme isn't accepted, such as "file:" or "javascript:".
 */
export const KovLinking: { openURL(url: string): Promise<void> };  // everywhere
/**
 * `setString` ignores an empty text, so the clipboard keeps what it had.
 */
export const KovClipboard: { setString(text: string): void; getString(): Promise<string> };
export function safeFileName(name: string): string;

export {};
