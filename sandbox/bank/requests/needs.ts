import { header, type Letter } from './letters';
import { refuse } from './refuse';

/** In `Needs`: the value doesn't matter, but there must be one. */
export const ANY = Symbol('any value');

/**
 * What the real server requires. If it only accepts a certain value, that is given too. The names are deliberately not checked
 * against the operation's types, because this is meant to find fields that the operation forgot.
 */
export interface Needs {
  /** Fields of the body, the query or the path. Use "conta.numero" for a nested field. */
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
  if (wrong.length > 0) throw invalid(letter, 'missing or wrong', wrong);
}

/** Finds data that the app sends by mistake, such as a whole record in place of its number. */
export function checkMembers(declared: string[], letter: Letter, body: unknown): void {
  const unknown = Object.keys(body ?? {}).filter((name) => !declared.includes(name));
  if (unknown.length > 0) throw invalid(letter, 'not declared by the operation', unknown);
}

function invalid({ method, url }: Letter, problem: string, names: string[]) {
  // Many screens show their own error message instead of the bank's, so log it for the developer.
  console.error(`Sandbox: ${method} ${new URL(url).pathname}: ${problem}: ${names.join(', ')}`);
  return refuse(400, `Requisição inválida: ${names.join(', ')}`);
}
