import { PRE_DEFINED_PATTERNS } from './known-patterns';
import { type FieldType, type MaskCore, maskFor } from './mask';
import { patternMask } from './pattern';

/** The interface for custom masks, if none of the named ones fits. */
export interface Mask {
  /** `shown` is the text in the field before the change. */
  getValue(text: string, shown?: string): string;
  getMaxLength(): number;
  getPlaceholder(): string;
  getErrorMessage(text?: string): string;
  removeMask(text: string): string;
  /** Whether the typed or pasted text contains more than `getValue` keeps. */
  isTooLong?(text: string): boolean;
  setSettings?(settings: any): void;
  setTranslator?(texts: any): void;
  setMaskPattern?(pattern: any): void;
  ValidPatters?: object;
}

const OPERATIONS = ['getValue', 'getMaxLength', 'getPlaceholder', 'getErrorMessage', 'removeMask'];

export const isVizMask = (value: any): value is Mask =>
  typeof value === 'object' && value !== null && OPERATIONS.every((name) => value[name] !== undefined);

const { account, agency, email } = PRE_DEFINED_PATTERNS;
/** Patterns that don't consist of digits and fixed characters. */
const irregular = new Map<unknown, FieldType>([
  [account, 'conta'],
  [agency, 'agencia'],
  [email, 'email'],
]);

/** A mask based on one of the named ones, whose pattern can be replaced. */
export class CoreMask implements Mask {
  readonly ValidPatters = PRE_DEFINED_PATTERNS;

  constructor(
    protected core: MaskCore,
    private placeholder = '',
  ) {}

  getValue(text: string, shown?: string) {
    return this.core.format(text, shown);
  }
  getMaxLength() {
    return this.core.maxLength;
  }
  getPlaceholder() {
    return this.placeholder;
  }
  getErrorMessage(text = '') {
    return this.core.error(text);
  }
  removeMask(text: string) {
    return this.core.raw(text);
  }
  isTooLong(text: string) {
    return this.core.isTooLong?.(text) ?? false;
  }
  setMaskPattern(pattern: string | RegExp) {
    const type = irregular.get(pattern);
    this.core = type ? maskFor(type) : patternMask([String(pattern)], { check: this.core.error });
  }
  /** Only here because screens call it. The masks have their own messages. */
  setTranslator(_texts: unknown) {}
  setSettings(_settings: object) {}
}
