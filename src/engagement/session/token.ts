const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Decodes Base64 to a string of bytes. Unlike `atob`, it skips invalid characters. */
export function decodeAtob(base64: string): string {
  const unpadded = base64.replace(/=+$/, '');
  if (unpadded.length % 4 === 1) return '';
  const digits = [...unpadded].filter((character) => ALPHABET.includes(character));
  return atob(digits.slice(0, digits.length % 4 === 1 ? -1 : undefined).join(''));
}

/** Returns the token's claims. The broker checks the signature. */
export function parseJwt(token: string): Record<string, unknown> {
  try {
    const bytes = decodeAtob(token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/'));
    const escaped = [...bytes].map((byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
    return JSON.parse(decodeURIComponent(escaped.join(''))) ?? {};
  } catch {
    return {};
  }
}
