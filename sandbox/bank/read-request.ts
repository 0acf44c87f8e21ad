/*
 * Matches a request to an operation by method and path, and gathers its input from query, path,
 * headers and body into one object.
 */
import type { Answer } from './answer';

const placeholder = /\{(\w+)\}/g;
/**
 * Escaping comes first, or it would also hit the brackets of the groups. "/loans/{id}" becomes
 * "^/loans/(?<id>[^/]+)$".
 */
const pattern = (template: string) =>
  new RegExp(`^${template.replace(/[.*+?^$()|[\]\\]/g, '\\$&').replace(placeholder, '(?<$1>[^/]+)')}$`);

export const answersTo = (method: string, path: string, { operation }: Answer) =>
  operation.method === method && pattern(operation.path).test(path);

/** What the application gave to the operation, put together again from address, headers and body. */
export async function readBody(request: Request, { operation }: Answer): Promise<unknown> {
  const { pathname, searchParams } = new URL(request.url);
  const text = await request.text();
  const sent = text ? JSON.parse(text) : undefined;

  const elsewhere: Record<string, unknown> = {};
  // Only lists and objects are parsed: "[1]" becomes an array, but "5" stays a string.
  for (const [name, value] of searchParams) elsewhere[name] = /^[[{]/.test(value) ? JSON.parse(value) : value;
  for (const [name, value] of Object.entries(pathname.match(pattern(operation.path))?.groups ?? {})) {
    elsewhere[name] = decodeURIComponent(value);
  }
  for (const [name, template] of Object.entries(operation.headers ?? {})) {
    const [, member] = /^\{(\w+)\}$/.exec(String(template)) ?? [];
    if (member) elsewhere[member] = readHeader(request.headers.get(name) ?? '');
  }
  // On equal names, values from address or headers win over the body.
  return Object.keys(elsewhere).length ? { ...sent, ...elsewhere } : (sent ?? {});
}

/** Headers carry only some letters as they are; the others come encoded. */
const readHeader = (text: string) =>
  text.replace(/(%[0-9A-F]{2})+/g, (encoded) => {
    // A whole run is decoded at once, since one letter can take several bytes: "%C3%A9" is "é". A
    // lone "%E9" is invalid and stays.
    try {
      return decodeURIComponent(encoded);
    } catch {
      return encoded;
    }
  });
