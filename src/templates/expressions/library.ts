// All that an expression can call. Nothing here takes a function, and nothing changes what it is given.
import { entryOf } from '../description/reading';
import { Pattern } from './pattern';

export type Functions = Record<string, (...values: any[]) => unknown>;

const { abs, ceil, floor, max, min, round } = Math;
const ofMath: Functions = { abs, ceil, floor, max, min, round };

export const builtIn: Functions = {
  Number,
  String,
  Boolean,
  parseInt: Number.parseInt,
  parseFloat: Number.parseFloat,
  isNaN: (value) => Number.isNaN(Number(value)),
  'Number.isInteger': Number.isInteger,
  ...Object.fromEntries(Object.entries(ofMath).map(([name, calculate]) => [`Math.${name}`, calculate])),
};

const borrowed = (owner: any, names: string): Functions =>
  Object.fromEntries(names.split(' ').map((name) => [name, (target, ...values) => owner[name].apply(target, values)]));

const ofText: Functions = {
  ...borrowed(
    String.prototype,
    'charAt endsWith includes indexOf slice startsWith substring toLowerCase toString toUpperCase trim',
  ),
  split: (text: string, separator) => text.split(String(separator)),
  replace: (text: string, sought, replacement) =>
    sought instanceof Pattern ? sought.replace(text, String(replacement)) : text.replace(String(sought), () => replacement),
  /** Good for asking whether it matches: no groups are captured. */
  match: (text: string, pattern) => (pattern as Pattern).test(text) || null,
};
const ofList = borrowed(Array.prototype, 'includes indexOf join slice');
const ofNumber = borrowed(Number.prototype, 'toFixed toString');
const ofPattern: Functions = { test: (pattern: Pattern, text) => pattern.test(String(text)) };

/** A method of a value, as a function that takes the value first. */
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
