import { compareCodes, readFlag } from '@/core/text';
import { isYesOrNo } from './yes-no';

export type Answer<T = any> = T & { response?: any };

/**
 * Some callers read `answer.x`, others `answer.response.x`, and servers send both forms. To serve all of them, what a server has
 * only put into a `response` is taken out of it, and every answer gets a hidden `response` that points to itself. Some servers add
 * an `info` about the request to it, which remains as a hidden member. An empty answer becomes an empty record.
 */
export function readAnswer(text: string): Answer {
  const answer = text.trim() ? JSON.parse(text) : null;
  if (answer === null) return {};
  const content = isWrapped(answer) ? answer.response : answer;
  hide(content, 'response', content);
  if (answer.info) hide(content, 'info', answer.info);
  return content;
}

function hide(content: unknown, name: string, value: unknown) {
  if (isRecord(content) && !(name in content)) Object.defineProperty(content, name, { value, writable: true });
}

const isWrapped = (answer: any) =>
  Object.keys(answer).every((name) => name === 'response' || name === 'info') &&
  isRecord(answer.response) &&
  !('response' in answer.response);

/** Stands for an answer without content that means success. Orders would take a plain `{}` for a lost answer. */
export const doneWithoutContent = (): Answer => readAnswer('{}');

// By the bank's convention, members with these names are texts, and those numbers.
const TEXT = /^(nome|texto|descricao|titulo|mensagem|endereco|email|apelido)(?=[A-Z]|$)/;
const NUMBER = /^(quantidade|percentual|pontos|saldoPontos)(?=[A-Z]|$)/;
/** Where the next page begins. 0 means that there is none, but with "0" the app would ask for the first page again and again. */
const NEXT_PAGE = /^(codigo|numero)\w*Continu(idade|acao)|^proximaPagina$/;
/** Not "1.500", which may mean 1500 or 1,5. Nor 16 digits, such as a card's number: the last ones could change. */
const CLEAR_NUMBER = /^-?(?!\d{16}|[1-9]\d*\.\d{3}$)\d+([.,]\d+)?$/;
export const asNumber = (value: unknown) =>
  typeof value === 'string' && CLEAR_NUMBER.test(value) ? Number(value.replace(',', '.')) : value;

export type Keeps = (name: string, owner: Record<string, unknown>) => boolean;

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isPlainRecord = (value: unknown): value is Record<string, unknown> => isRecord(value) && !Array.isArray(value);

/**
 * Servers send null for missing values. Removing those members lets default values work. Lists of records lose their nulls too,
 * while lists of plain values keep them, because positions may matter. A text that arrives as a number becomes a text again, and a
 * number that arrives as a text ("2", "1,5", "1.5") a number: otherwise, one more than "2" would be 21. What the app declares as a
 * boolean becomes one, because "N" would count as true. Older systems fill texts up with blanks, so that a code would equal none of
 * ours. Members for which `keeps` is true stay as they are.
 */
export function tidy<T>(answer: T, keeps?: Keeps): T {
  if (!isRecord(answer)) return answer;
  if (Array.isArray(answer)) {
    const hasPlainValues = answer.some((entry) => entry !== null && typeof entry !== 'object');
    if (answer.includes(null) && !hasPlainValues) answer.splice(0, answer.length, ...answer.filter(isRecord));
    for (const entry of answer) tidy(entry, keeps);
    return answer;
  }
  const members = answer as Record<string, unknown>;
  for (const [name, given] of Object.entries(members)) {
    if (keeps?.(name, members)) continue;
    const value = typeof given === 'string' ? given.trimEnd() : given;
    if (value !== given) members[name] = value;
    if (value === null) delete members[name];
    else if (typeof value === 'object') tidy(value, keeps);
    else if (typeof value === 'number' && TEXT.test(name)) members[name] = String(value);
    else if (NUMBER.test(name)) members[name] = asNumber(value);
    else if (isYesOrNo(name)) members[name] = readFlag(value) ?? value;
    else if (NEXT_PAGE.test(name) && Number(value) === 0) members[name] = 0;
  }
  return answer;
}

/** Parses JSON text that an answer or a message contains, such as an offer's parameters. */
export const tidyJson = <T = any>(text: string): T => tidy(JSON.parse(text));

export const hasContent = (answer: Answer) => typeof answer !== 'object' || (answer.response ?? null) !== null;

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

/**
 * Sorts a list by a number, such as that of an instalment. Needed wherever the first or last entry has a meaning, because the bank may
 * list them in any order.
 */
export function inOrder<T>(list: T[], by: keyof T): T[];
export function inOrder<T>(list: T[] | undefined, by: keyof T): T[] | undefined;
export function inOrder<T>(list: T[] | undefined, by: keyof T) {
  return list && [...list].sort((one, other) => Number(one[by]) - Number(other[by]));
}

const digitsOf = (day = '') =>
  String(day)
    .replace(/^(\d\d)\D(\d\d)\D(\d{4})/, '$3$2$1')
    .replace(/\D/g, '');

/** Sorts a list by its days, newest first, whether the bank writes "2026-12-30" or "30/12/2026". */
export const newestFirst = <T>(list: T[], dayOf: (entry: T) => string | undefined): T[] =>
  [...list].sort((one, other) => compareCodes(digitsOf(dayOf(other)), digitsOf(dayOf(one))));

/** Parses the text. Undefined if it isn't in the expected format. */
export function understand<T>(text: string, read: (text: string) => T): { result: T } | undefined {
  try {
    return { result: read(text) };
  } catch (failure) {
    if (failure instanceof SyntaxError || failure instanceof TypeError) return undefined;
    throw failure;
  }
}
