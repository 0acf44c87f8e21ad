import { useEffect, useMemo } from 'react';
import { KovError } from '@/core/errors';
import { keepSecret, readSecret, takeSecret } from '@/core/user';

/** Takes a password out of its holder for the request that is sent with it. */
export function reveal(handle: string): string {
  const secret = takeSecret(handle);
  if (!secret) throw new KovError('Digite sua senha de novo para continuar.');
  return secret;
}

/** The secret goes with the work that it was typed for, also when that ended before it was sent. */
export async function onlyFor<T>(secret: string, work: Promise<T>): Promise<T> {
  try {
    return await work;
  } finally {
    takeSecret(secret);
  }
}

/** What is typed into a password field: kept by the holder from the key press on, and never by the screen. */
interface TypedSecret {
  type(text: string): void;
  /** For comparing two fields. */
  read(): string;
  /** Gives the handle to whoever sends the secret, and keeps nothing. */
  hand(): string;
}

/** Goes with the screen. */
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
