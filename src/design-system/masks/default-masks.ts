/*
 * Gives each mask a name and a class that is constructed without arguments. Most classes wrap a
 * core, taken from maskFor or built from patterns, in CoreMask; dates and numbers extend their own
 * classes with fixed settings. The table is checked with "satisfies", which keeps its exact keys,
 * and the type of the names is derived from them.
 */
import { onlyDigits } from '@/core/text';
import { maskTexts } from '../translations/shared';
import { CoreMask, type Mask } from './core-mask';
import { DateClass } from './date-mask';
import { PRE_DEFINED_PATTERNS } from './known-patterns';
import { cnpjError, type FieldType, type MaskCore, maskFor } from './mask';
import { NumberMask } from './number-mask';
import { patternMask } from './pattern';

const { phone, barCode, creditCard, ...patterns } = PRE_DEFINED_PATTERNS;

/**
 * Takes a function rather than a finished core, so the core is built when a mask is constructed
 * and not when the module loads.
 */
const named = (make: () => MaskCore, placeholder?: string) =>
  class extends CoreMask {
    constructor() {
      super(make(), placeholder);
    }
  };

/**
 * Only a hyphen marks a check digit: "34762" keeps its five digits. Reading "3476" again changes
 * nothing, so the same function can serve as format and raw.
 */
const readBranch = (text: string) => onlyDigits(text.replace(/-\s*[\dx]\s*$/i, ''));

const classic = (type: FieldType) => named(() => maskFor(type));

/** The masks that a text field accepts by name. */
export const DefaultMasks = {
  cpf: classic('cpf'),
  cnpj: named(() => patternMask([patterns.cnpj], { check: cnpjError })),
  cpfCnpj: classic('cpfcnpj'),
  digits: classic('only-numbers'),
  phone: classic('phone'),
  /** For numbers that receive a code by SMS. */
  mobile: named(() => maskFor('phone', { only9Digits: true })),
  barCode: named(() =>
    patternMask([barCode.barCodeBoleto, barCode.barCodeSlip], {
      // The first digit decides from the start. By length alone, a code of 48 digits would be laid
      // out in the 47-digit pattern until its last digit arrived.
      choose: (digits) => (digits.startsWith('8') ? barCode.barCodeSlip : barCode.barCodeBoleto),
      check: (digits) => (digits.length < (digits.startsWith('8') ? 48 : 47) ? 'O código de barras está incompleto' : ''),
    }),
  ),
  account: classic('conta'),
  agency: classic('agencia'),
  /** A branch of another bank. "3476-2" is branch 3476, and not 34762. Only the field limits its length, so that it can say so. */
  branch: named(() => ({ ...maskFor('only-numbers'), format: readBranch, raw: readBranch, maxLength: 5 })),
  cep: named(() => patternMask([patterns.cep], { check: (digits) => (digits.length < 8 ? maskTexts.error.cep : '') })),
  monthYear: class extends DateClass {
    constructor() {
      super({ placeholder: 'MM/AAAA', maxLenght: 6 });
    }
  },
  monthYearShort: class extends DateClass {
    constructor() {
      // The range needs years of two digits, because the length of its final year tells the date
      // check how many digits to read as the year.
      super({ placeholder: 'MM/AA', maxLenght: 4, yearRange: { initial: '01', final: '99' } });
    }
  },
  date: DateClass,
  creditCard: named(() =>
    patternMask([creditCard.creditCardGeneral, creditCard.creditCardHipercard], {
      // The list above only sets the upper limit, 19 digits from its last pattern. The pattern
      // returned here may be one that isn't in the list, such as 4-6-5 for numbers starting with
      // 34 or 37.
      choose: (digits) => {
        if (/^3[47]/.test(digits)) return creditCard.creditCardAmex;
        return digits.length > 16 ? creditCard.creditCardHipercard : creditCard.creditCardGeneral;
      },
      check: (digits) => (digits.length < 14 ? maskTexts.error.creditCard : ''),
    }),
  ),
  email: classic('email'),
  numeric: class extends NumberMask {
    constructor() {
      super(0);
    }
  },
  decimal: class extends NumberMask {
    constructor() {
      super(2);
    }
  },
} satisfies Record<string, new () => Mask>;

export type MaskName = keyof typeof DefaultMasks;
