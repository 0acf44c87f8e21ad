// Everything that expressions can call. To keep them safe, no function here accepts a function or changes its arguments.
import { entryOf } from '../description/reading';
import { Pattern } from './pattern';

export type Functions = Record<string, (...values: any[]) => unknown>;

/** Maximum length of a text or list. Otherwise repeated joining could fill the phone's memory. */
export const MAX_LENGTH = 20_000;

/** The length is checked first, because joining two permitted values could produce hundreds of megabytes. */
function join(pieces: unknown[], separator: unknown = ','): string {
  if ((pieces.length - 1) * String(separator).length > MAX_LENGTH) throw new Error("An expression can't make so long a text");
  return pieces.join(String(separator));
}

const { abs, ceil, floor, max, min, pow, round, trunc } = Math;
const ofMath: Functions = { abs, ceil, floor, max, min, pow, round, trunc };

export const builtIn: Functions = {
  Number,
  String,
  Boolean,
  parseInt: Number.parseInt,
  parseFloat: Number.parseFloat,
  isNaN: (value) => Number.isNaN(Number(value)),
  isFinite: (value) => Number.isFinite(Number(value)),
  'Array.isArray': Array.isArray,
  ...Object.fromEntries(
    (['isFinite', 'isInteger', 'isNaN', 'parseFloat', 'parseInt'] as const).map((name) => [`Number.${name}`, Number[name]]),
  ),
  ...Object.fromEntries(Object.entries(ofMath).map(([name, calculate]) => [`Math.${name}`, calculate])),
};

const borrowed = (owner: any, names: string): Functions =>
  Object.fromEntries(names.split(' ').map((name) => [name, (target, ...values) => owner[name].apply(target, values)]));

const ofText: Functions = {
  ...borrowed(
    String.prototype,
    'at charAt charCodeAt endsWith includes indexOf lastIndexOf slice startsWith substr substring toLowerCase toString toUpperCase trim trimEnd trimStart',
  ),
  split: (text: string, separator) =>
    separator instanceof Pattern ? separator.cut(text, true).around : text.split(String(separator)),
  /** The replacement is taken literally. */
  replace: (text: string, sought, replacement) =>
    sought instanceof Pattern ? join(sought.cut(text).around, replacement) : text.replace(String(sought), () => replacement),
  replaceAll: (text: string, sought, replacement) =>
    sought instanceof Pattern ? join(sought.cut(text).around, replacement) : join(text.split(String(sought)), replacement),
  search: (text: string, pattern: Pattern) => (pattern.test(text) ? pattern.cut(text, true).around[0].length : -1),
  /** Doesn't support groups. */
  match(text: string, pattern: Pattern) {
    const { matches } = pattern.cut(text);
    return matches.length > 0 ? matches : null;
  },
};
const ofList = { ...borrowed(Array.prototype, 'at includes indexOf lastIndexOf slice'), join };
const ofNumber = borrowed(Number.prototype, 'toFixed toString');
const ofPattern: Functions = { test: (pattern: Pattern, text) => pattern.test(String(text)) };

/** Returns a method of the value as a function, whose first argument is the value. */
export function methodOf(target: unknown, name: unknown) {
  if (typeof target === 'string') return entryOf(ofText, name);
  if (typeof target === 'number') return entryOf(ofNumber, name);
  if (target instanceof Pattern) return entryOf(ofPattern, name);
  return Array.isArray(target) ? entryOf(ofList, name) : undefined;
}

export const unary: Functions = { '!': (a) => !a, '-': (a) => -a, '+': (a) => +a, typeof: (a) => typeof a };

export const binary: Functions = {
  '+': (a, b) => a + b,
  '-': (a, b) => a - b,
  '*': (a, b) => a * b,
  '/': (a, b) => a / b,
  '%': (a, b) => a % b,
  '<': (a, b) => a < b,
  '<=': (a, b) => a <= b,
  '>': (a, b) => a > b,
  '>=': (a, b) => a >= b,
  '===': (a, b) => a === b,
  '!==': (a, b) => a !== b,
  // biome-ignore lint/suspicious/noDoubleEquals: the expression asks for it
  '==': (a, b) => a == b,
  // biome-ignore lint/suspicious/noDoubleEquals: the expression asks for it
  '!=': (a, b) => a != b,
};
