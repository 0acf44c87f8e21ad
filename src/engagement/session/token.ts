const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Base64 to a text of bytes. Unlike `atob` it skips what doesn't belong. */
export function decodeAtob(base64: string): string {
  const unpadded = base64.replace(/=+$/, '');
  if (unpadded.length % 4 === 1) return '';
  const digits = [...unpadded].filter((character) => ALPHABET.includes(character));
  return atob(digits.slice(0, digits.length % 4 === 1 ? -1 : undefined).join(''));
}

/** What a token says of itself. Its signature is the broker's to check. */
export function parseJwt(token: string): Record<string, unknown> {
  try {
    const bytes = decodeAtob(token.split('.')[1].replace(/-/g, '+').replace(/_/g, '/'));
    const escaped = [...bytes].map((byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
    return JSON.parse(decodeURIComponent(escaped.join(''))) ?? {};
  } catch {
    return {};
  }
}
