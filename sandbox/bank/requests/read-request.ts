import type { Answer } from './answer';
import { header, type Letter } from './letters';
import { refuse } from './refuse';

const placeholder = /\{(\w+)\}/g;
/** Cached, because every request is compared with all patterns. */
const patterns = new Map<string, RegExp>();
function pattern(template: string): RegExp {
  const known = patterns.get(template);
  if (known) return known;
  const escaped = template.replace(/[.*+?^$()|[\]\\]/g, '\\$&').replace(placeholder, '(?<$1>[^/]+)');
  const made = new RegExp(`^${escaped}$`);
  patterns.set(template, made);
  return made;
}

/** Whether a request belongs to this operation. Without a method, only the path counts. */
export const isFor = (operation: { method?: string; path: string }, method: string, path: string) =>
  (operation.method ?? method) === method && pattern(operation.path).test(path);

/** Restores the object that the app passed to the operation, from the address, the headers and the body. */
export function readBody(letter: Letter, { operation }: Answer): unknown {
  const { pathname, searchParams } = new URL(letter.url);
  const sent = letter.text ? JSON.parse(letter.text, refuseInfinite) : undefined;

  const elsewhere: Record<string, unknown> = {};
  for (const [name, value] of searchParams) elsewhere[name] = /^[[{]/.test(value) ? JSON.parse(value) : value;
  for (const [name, value] of Object.entries(pathname.match(pattern(operation.path))?.groups ?? {})) {
    elsewhere[name] = decodeURIComponent(value);
  }
  for (const [name, template] of Object.entries(operation.headers ?? {})) {
    const [, member] = /^\{(\w+)\}$/.exec(String(template)) ?? [];
    if (member) elsewhere[member] = readHeader(header(letter, name) ?? '');
  }
  return Object.keys(elsewhere).length ? { ...sent, ...elsewhere } : (sent ?? {});
}

/** JSON can contain numbers that are too long, such as 1e999. They would be read as infinite. */
function refuseInfinite(_name: string, value: unknown) {
  if (value === Infinity || value === -Infinity) throw refuse(400, 'Requisição inválida');
  return value;
}

/** Headers only allow certain characters. The app encodes all others. */
const readHeader = (text: string) =>
  text.replace(/(%[0-9A-F]{2})+/g, (encoded) => {
    try {
      return decodeURIComponent(encoded);
    } catch {
      return encoded;
    }
  });
