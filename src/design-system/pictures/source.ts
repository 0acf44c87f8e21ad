/** A picture that ships with the application, one at an address, or one as Base64 text. */
export type Img = number | { uri: string } | { base64: string };

/** Makes an address of a Base64 text. The text may contain a "data:" prefix and line breaks. */
export const base64Uri = (base64: string) =>
  `data:image/png;base64,${base64.replace(/^data:[^,]*,/, '').replace(/[^A-Za-z\d+/=]/g, '')}`;

/** The picture's address if it has to be downloaded. Undefined for files on the phone. */
export function remoteAddress(source: unknown): string | undefined {
  const uri = (source as { uri?: unknown } | null | undefined)?.uri;
  return typeof uri === 'string' && /^https?:/i.test(uri) ? uri : undefined;
}

/** Converts a file to "data:image/png;base64,...". */
export const dataUri = (body: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(body);
  });
