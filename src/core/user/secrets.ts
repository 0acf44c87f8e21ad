const KEPT_FOR = 5 * 60_000;

const secrets = new Map<string, string>();
let count = 0;

/**
 * Keeps a typed password or card code for the next step, which gets the handle in its place.
 * The value goes when it is taken, at logout, or after five minutes.
 */
export function keepSecret(value: string): string {
  count += 1;
  const handle = `secret-${count}`;
  secrets.set(handle, value);
  setTimeout(() => secrets.delete(handle), KEPT_FOR);
  return handle;
}

/**
 * For a card's number, which nobody types and any request about the card may need. It takes the place of what was held under
 * that name, and goes at logout.
 */
export const holdSecret = (name: string, value: string) => void secrets.set(name, value);

/** Gives the value once. */
export function takeSecret(handle: string): string | undefined {
  const value = secrets.get(handle);
  secrets.delete(handle);
  return value;
}

/** For who needs it once more: compares it, or sends it anew after a refusal. */
export const readSecret = (handle: string): string | undefined => secrets.get(handle);

/** Stands for a secret among parameters that travel in a route before they are sent. No link or server can make one. */
export class Held {
  constructor(readonly handle: string) {}
}

/** The parameters as they are sent. */
export const revealHeld = (params: object) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, value instanceof Held ? readSecret(value.handle) : value]),
  );

export function forgetSecrets() {
  secrets.clear();
}
