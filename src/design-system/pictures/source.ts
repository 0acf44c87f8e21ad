/** A picture packed with the application, at an address, or as Base64 text. */
export type Img = number | { uri: string } | { base64: string };

/** What the platform draws of a Base64 text, which may bring its prefix and line breaks along. */
export const base64Uri = (base64: string) =>
  `data:image/png;base64,${base64.replace(/^data:[^,]*,/, '').replace(/[^A-Za-z\d+/=]/g, '')}`;

/** The address from which a picture has to be downloaded first. Files of the phone need no download. */
export function remoteAddress(source: unknown): string | undefined {
  const uri = (source as { uri?: unknown } | null | undefined)?.uri;
  return typeof uri === 'string' && /^https?:/i.test(uri) ? uri : undefined;
}

/** A file as its own address: "data:image/png;base64,...". */
export const dataUri = (body: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(body);
  });
