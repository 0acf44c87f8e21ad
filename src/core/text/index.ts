import { clone } from './clone';

export { compareCodes, toBase64, withoutAccents, withoutHiddenMarks } from './characters';
export { writeContract } from './contract-number';
export { countOf, writeMonths } from './countOf';
export { formatDocument, isCnpj, isValidCnpj, isValidCpf } from './documents';
export { flag, isNo, isYes, readFlag, readParameters } from './flag';
export { GAP, ifNumber, markGaps, writeNumber } from './gap';
export { type Cents, type ForeignAmount, inReais, Money, type WithoutCents, writeMoney, writeReais } from './money';
export { capitalizeFirst, capitalizeTyped, capitalizeWithExceptions, upperFirst } from './names';
export { OWN_BANK } from './own-bank';
export { StringUtil } from './string-util';

export const ObjectUtil = { cloneObject: clone };

/** Published in place of a number that couldn't be loaded. */
export const NotFound: unique symbol = Symbol('NotFound');
export const WiseZero = 0;
export const noOpsCB = () => {};
