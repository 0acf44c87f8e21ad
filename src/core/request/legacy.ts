// Being removed: nothing new may use this file.
import { readJson } from './answer';
import { having } from './having';

type Answer = any;
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isPlainRecord = (value: unknown): value is Record<string, unknown> => isRecord(value) && !Array.isArray(value);
function hide(content: unknown, name: string, value: unknown) {
  if (isRecord(content) && !(name in content)) Object.defineProperty(content, name, { value, writable: true });
}

export const tidyJson = readJson;
/** Removes null members. */
export function tidy<T>(answer: T): T {
  if (!isRecord(answer)) return answer;
  for (const [name, value] of Object.entries(answer as Record<string, unknown>)) {
    if (value === null && !Array.isArray(answer)) delete (answer as Record<string, unknown>)[name];
    else tidy(value);
  }
  return answer;
}

/** Many older systems put everything into a record with their own name. */
function contentOf(answer: object): object {
  const [content, ...others] = Object.values(answer);
  return isPlainRecord(content) && others.length === 0 ? content : answer;
}

/** All lists in an answer, apart from those that say what is wrong. */
const listsOf = (answer: object): any[][] =>
  Object.entries(contentOf(answer)).flatMap(([name, value]) =>
    Array.isArray(value) && !/^lista(.*Erro|MatrizOcorrencia)/.test(name) ? [value] : [],
  );

/**
 * The entries of an answer that is a list, or that contains nothing else than one. Without entries, the bank may send nothing at all.
 * An empty list that comes along isn't the one.
 */
export function listIn<T>(answer: T[] | Record<string, T[] | undefined> | undefined): T[] {
  return Array.isArray(answer) ? answer : (listsOf(answer ?? {}).find((list) => list.length > 0) ?? []);
}

/**
 * Lets the app read the only list in an answer as `name`, even if the bank calls it something else, or sends it alone. An answer with
 * a null under this name has no entries, so another list must not pass for it. Empty lists and errors that come along don't count.
 */
export function withList(answer: Answer, name: string): Answer {
  if (Array.isArray(answer)) {
    const named = { [name]: answer };
    hide(named, 'response', named);
    return named;
  }
  if (!isRecord(answer) || name in answer) return answer;
  const lists = listsOf(answer);
  const filled = lists.filter((list) => list.length > 0);
  const [only, ...others] = filled.length > 0 ? filled : lists;
  if (only && others.length === 0) answer[name] = only;
  return answer;
}

/** The same for a list deeper inside an answer, which a row's `list` doesn't reach. Without any list, it's empty. */
export const listNamed =
  (name: string) =>
  (answer: any): any =>
    answer[name] ? answer : { ...answer, [name]: listIn(answer) };

/**
 * The same for a text, such as a token. Texts that come with it, such as a code or a title, are shorter. The bank may also send it alone.
 */
export const textNamed =
  (name: string, pattern = /./) =>
  (answer: any): string => {
    const members = typeof answer === 'string' ? { answer } : answer;
    const texts = Object.values(members).filter((value) => typeof value === 'string' && pattern.test(value)) as string[];
    return members[name] ?? texts.reduce((longest, text) => (text.length > longest.length ? text : longest), '');
  };

/** The same for a file in Base64. If the bank only sends a message, for example that the file isn't ready, there is none. */
export const fileNamed = (name: string) => textNamed(name, /^\S{60}/);

/** The same for words that customers read. Without them, a number or a time that comes along must not pass for them. */
export const withText =
  (name: string) =>
  (answer: any): any => ({ ...answer, [name]: textNamed(name, /\p{L}{2}/u)(answer) });

/**
 * The same for members of any kind. Each is found by words in its name, so these must fit no other member:
 * `listaLoja.map(withMembers({ nomeLoja: /nome/i }))`. If several different amounts, rates, prices in points or codes fit, none is
 * taken, because customers might sign the wrong one. An empty text counts as missing.
 */
export const withMembers =
  (words: Record<string, RegExp>) =>
  (record: any): any => {
    const found = ([name, word]: [string, RegExp]) => {
      const own = record[name];
      if (own !== undefined && own !== '') return own;
      const fitting = Object.entries(record).flatMap(([each, value]) => (word.test(each) && value !== '' ? [value] : []));
      const isUnclear = /^(valor|percentual|quantidadePonto|codigo|numero)/.test(name) && new Set(fitting).size > 1;
      return isUnclear ? undefined : (fitting[0] ?? own);
    };
    return { ...record, ...Object.fromEntries(Object.entries(words).map((member) => [member[0], found(member)])) };
  };

/**
 * The numbers, codes and other identifiers of a record that goes back to the bank with an order. The bank may identify it by other
 * names than ours, so all of them are sent.
 */
export const identifiersIn = (record: object): object =>
  Object.fromEntries(
    Object.entries(record).filter(([name, value]) => /^(numero|codigo|identificador)/.test(name) && typeof value !== 'object'),
  );

const saysNothing = (value: unknown) => value === undefined || (typeof value !== 'object' && /^[0\s]*$/.test(String(value)));

/**
 * An answer, completed with what is known about the same thing from earlier. For what it doesn't tell, the bank may also send a 0 or an
 * empty text, which must not replace a contract's number. Not for amounts that can become 0, such as a balance.
 */
export const completed = <A extends object, K extends object>(answer: A | undefined, known: K): K & A => {
  const told = Object.entries(answer ?? {}).filter(([name, value]) => !saysNothing(value) || saysNothing(known[name as keyof K]));
  return { ...known, ...Object.fromEntries(told) } as K & A;
};

/** For answers with several lists whose names only the bank knows: the one whose entries have this member. It may also come alone. */
export const listWith = (answer: object, member: string): any[] =>
  [answer, ...Object.values(answer)].find((list) => Array.isArray(list) && list[0]?.[member] !== undefined) ?? [];

/**
 * The record with what the app needs: the answer itself, or one inside it, whose name only the bank knows. `isWanted` looks for a member
 * that the app can't do without, and that no other record in the answer has.
 */
export const recordIn = <R extends object>(answer: object, isWanted: (record: R) => unknown): R | undefined =>
  Array.isArray(answer)
    ? undefined
    : [answer, ...Object.values(answer)].find((part) => isPlainRecord(part) && isWanted(part as R));

/** A record as the bank sends it. It may lack these members. */
export type MayLack<T, K extends keyof T> = Omit<T, K> & Partial<Pick<T, K>>;

/** The same for the only list, which the bank may call something else. An empty one counts. */
export const havingList = <K extends string>(list: K, empty: string) => ({ list, ...having(list, empty) });

/** The same for the main text of an answer, which the bank may call something else. For a file, `find` is `fileNamed`. */
export function havingText<K extends string>(member: K, empty: string, find = textNamed) {
  const row = having(member, empty);
  return { ...row, read: (answer: object) => row.read({ [member]: find(member)(answer) } as Record<K, string>) };
}

// Types and functions that do nothing any more. Remove them where they are used.
export type Path<_T = unknown> = string;
export type Tells<_T = unknown> = unknown;
export type Texts<_T = unknown> = any;
export type Kinds<_T = unknown> = any;
export const readKinds = (answer: unknown, _kinds: unknown): any => answer;
export const withKinds =
  <T>(_kinds: unknown) =>
  (record: T): T =>
    record;
