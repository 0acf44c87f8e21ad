import { header, type Letter } from './letters';
import { refuse } from './refuse';

/** In `Needs`: any value will do, but there must be one. */
export const ANY = Symbol('any value');

/**
 * What the real server insists on, with the value where it is fixed. The names aren't typed by the
 * operation, on purpose: they are there to catch what the operation has forgotten.
 */
export interface Needs {
  /** Of body, query and path. "conta.numero" is a member of a member. */
  fields?: Record<string, unknown>;
  headers?: Record<string, string | typeof ANY>;
}

const fits = (sent: unknown, wanted: unknown) =>
  wanted === ANY ? sent !== undefined && sent !== null : JSON.stringify(sent) === JSON.stringify(wanted);

const member = (body: unknown, path: string) => path.split('.').reduce((record: any, name) => record?.[name], body);

export function checkNeeds({ fields = {}, headers = {} }: Needs, letter: Letter, body: unknown): void {
  const wrong = [
    ...Object.keys(fields).filter((path) => !fits(member(body, path), fields[path])),
    ...Object.keys(headers).filter((name) => !fits(header(letter, name) || undefined, headers[name])),
  ];
  if (wrong.length === 0) return;
  // Screens often put their own words in the place of the bank's, so the developer is told here.
  console.warn(`${letter.method} ${new URL(letter.url).pathname}: missing or wrong: ${wrong.join(', ')}`);
  throw refuse(400, `Requisição inválida: ${wrong.join(', ')}`);
}
