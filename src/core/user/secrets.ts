const KEPT_FOR = 5 * 60_000;

const secrets = new Map<string, string>();
let count = 0;

/**
 * Keeps a password or card code in memory, so that only a handle travels to the next screen. The value is deleted when it is
 * taken, at logout or after five minutes.
 */
export function keepSecret(value: string): string {
  count += 1;
  const handle = `secret-${count}`;
  secrets.set(handle, value);
  setTimeout(() => secrets.delete(handle), KEPT_FOR);
  return handle;
}

/** For a card's number, which several requests may need. It replaces the value that had this name, and is deleted at logout. */
export const holdSecret = (name: string, value: string) => void secrets.set(name, value);

/** Returns the value and deletes it. */
export function takeSecret(handle: string): string | undefined {
  const value = secrets.get(handle);
  secrets.delete(handle);
  return value;
}

/** Returns the value and keeps it, for example to send it again after a refusal. */
export const readSecret = (handle: string): string | undefined => secrets.get(handle);

/** A placeholder for a secret among parameters that pass through a route. Links and servers can't create one. */
export class HeldSecret {
  constructor(readonly handle: string) {}
}

const isPlain = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Replaces the placeholders by their secrets, just before sending. They can also be in records among the parameters. */
export const revealHeld = (params: object): Record<string, any> =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => {
      if (value instanceof HeldSecret) return [name, readSecret(value.handle)];
      return [name, isPlain(value) ? revealHeld(value) : value];
    }),
  );

export function forgetSecrets() {
  secrets.clear();
}
