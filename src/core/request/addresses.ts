import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { KovNativeConstants, NOT_AVAILABLE } from '@/core/shell';

// The shell may provide the hosts only after this module has loaded, so they are read on each use.
const textOf = (read: () => string) => ({ toString: read }) as unknown as string;

export const HOST = textOf(() => `https://${KovNativeConstants.DRAXEL_SERVER}`);
export const HOST_CENTRALIZADOR = textOf(() => `https://${KovNativeConstants.CENTRALIZADOR_SERVER}`);
export const HOST_OSTREL = textOf(() => `https://${KovNativeConstants.OSTREL_SERVER}`);
export const HOST_AAI = textOf(() => {
  if (!KovNativeConstants.AAI_SERVER) throw new KovError(NOT_AVAILABLE, { nothingDone: true }); // older shells don't know it
  return `https://${KovNativeConstants.AAI_SERVER}`;
});

/** Encodes a value for use inside a path. */
export function encodeSegment(value: unknown): string {
  const text = String(value ?? '');
  // An empty part or dots would change the path, and so call a different operation.
  if (['', '.', '..'].includes(text))
    throw new KovError(GENERAL_ERROR_MESSAGE, { cause: `"${text}" in an address`, nothingDone: true });
  return encodeURIComponent(text);
}

/** Adds the record's members to the address as a query. Absent ones are left out, lists and records become JSON text. */
export function withQuery(url: string, query?: object | null): string {
  const members = Object.entries(query ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => {
      const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
      return `${encodeURIComponent(name)}=${encodeURIComponent(text)}`;
    });
  if (!members.length) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${members.join('&')}`;
}
