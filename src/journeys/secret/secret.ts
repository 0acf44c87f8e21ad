import { useEffect, useMemo } from 'react';
import { KovError } from '@/core/errors';
import { keepSecret, readSecret, takeSecret } from '@/core/user';

/** Returns the password, for several requests that need it. Use `onlyFor` to delete it afterwards. */
export function peek(handle: string): string {
  const secret = readSecret(handle);
  if (!secret) throw new KovError('Digite sua senha de novo para continuar.', { nothingDone: true });
  return secret;
}

/** Returns the password and deletes it, for the request that needs it. */
export function reveal(handle: string): string {
  const secret = peek(handle);
  takeSecret(handle);
  return secret;
}

/** Deletes the secret when the work ends, even if it was never sent. */
export async function onlyFor<T>(secret: string, work: Promise<T>): Promise<T> {
  try {
    return await work;
  } finally {
    takeSecret(secret);
  }
}

/** How the fields show an objection, by the handle of the last secret that each of them has handed over. */
const objections = new Map<string, (message: string) => void>();

/** Shows the bank's objection where the secret was typed. False if that wasn't on the screen itself. */
export function refuseSecret(secret: string, message: string): boolean {
  const object = objections.get(secret);
  object?.(message);
  return object !== undefined;
}

/** The content of a password field. It is only kept in the store for secrets, never in the screen's state. */
interface TypedSecret {
  type(text: string): void;
  /** Only for comparing two fields. */
  read(): string;
  /** Returns the handle for sending the secret, and clears the field. */
  hand(): string;
}

/** The secret is deleted when the screen unmounts. `refuse` shows an objection to the one that was handed over. */
export function useSecret(refuse: (message: string) => void): TypedSecret {
  const secret = useMemo(() => {
    let handle = '';
    let given = '';
    return {
      type(text: string) {
        takeSecret(handle);
        handle = text && keepSecret(text);
      },
      read: () => readSecret(handle) ?? '',
      hand() {
        objections.delete(given);
        given = handle;
        objections.set(given, refuse);
        handle = '';
        return given;
      },
      forget() {
        objections.delete(given);
        takeSecret(handle);
      },
    };
  }, [refuse]);
  useEffect(() => secret.forget, [secret]);
  return secret;
}
