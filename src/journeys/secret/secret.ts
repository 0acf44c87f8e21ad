import { useEffect, useMemo } from 'react';
import { KovError } from '@/core/errors';
import { keepSecret, readSecret, takeSecret } from '@/core/user';

/** Returns the password and deletes it, for the request that needs it. */
export function reveal(handle: string): string {
  const secret = takeSecret(handle);
  if (!secret) throw new KovError('Digite sua senha de novo para continuar.', { nothingDone: true });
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

/** The content of a password field. It is only kept in the store for secrets, never in the screen's state. */
interface TypedSecret {
  type(text: string): void;
  /** Only for comparing two fields. */
  read(): string;
  /** Returns the handle for sending the secret, and clears the field. */
  hand(): string;
}

/** The secret is deleted when the screen unmounts. */
export function useSecret(): TypedSecret {
  const secret = useMemo(() => {
    let handle = '';
    return {
      type(text: string) {
        takeSecret(handle);
        handle = text && keepSecret(text);
      },
      read: () => readSecret(handle) ?? '',
      hand() {
        const given = handle;
        handle = '';
        return given;
      },
    };
  }, []);
  useEffect(() => () => secret.type(''), [secret]);
  return secret;
}
