import { DateUtil } from '@/core/date';
import { throwError } from '../log';
import { maskTexts } from '../translations/shared';
import { amountMask } from './amount';
import { cnpjError, cpfError, type FieldType, type MaskCore, maskFor } from './mask';
import { patternMask } from './pattern';

/** How a mask is handed to a text field that isn't satisfied with a name. */
export interface Mask {
  /** `shown` is what the field showed before. */
  getValue(text: string, shown?: string): string;
  getMaxLength(): number;
  getPlaceholder(): string;
  getErrorMessage(text?: string): string;
  removeMask(text: string): string;
  setSettings?(settings: any): void;
  setTranslator?(texts: any): void;
  setMaskPattern?(pattern: any): void;
  ValidPatters?: object;
}

export const PRE_DEFINED_PATTERNS = {
  cpf: '999.999.999-99',
  cnpj: '99.999.999 / 9999-99',
  phone: { mobile: '(99) 99999-9999', landline: '(99) 9999-9999', international: '+999999999999999' },
  barCode: {
    barCodeBoleto: '99999.99999 99999.999999 99999.999999 9 99999999999999',
    barCodeSlip: '99999999999-9 99999999999-9 99999999999-9 99999999999-9',
  },
  account: /(\d{1,11})(\d)$/g,
  agency: /(\d{1,4})(\d)$/g,
  monthYear: '99/9999',
  cep: '99999-999',
  monthYearShort: '99/99',
  creditCard: {
    creditCardGeneral: '9999 9999 9999 9999',
    creditCardAmex: '9999 999999 99999',
    creditCardHipercard: '9999 9999 9999 9999999',
  },
  email: 'user@example.com',
};

const { phone, barCode, creditCard, ...patterns } = PRE_DEFINED_PATTERNS;

/** Stands on one of the cores; another pattern can take its place. */
class CoreMask implements Mask {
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
  setMaskPattern(pattern: string) {
    this.core = patternMask([pattern], { check: this.core.error });
  }
  /** The messages are written in the masks themselves. */
  setTranslator(_texts: unknown) {}
  setSettings(_settings: object) {}
}

interface DateSettings {
  placeholder?: string;
  maxLenght?: number;
  monthLength?: number;
  yearRange?: { initial: string; final: string };
}

const wholeDate: Required<DateSettings> = {
  placeholder: 'DD/MM/AAAA',
  maxLenght: 8,
  monthLength: 2,
  yearRange: { initial: '1900', final: '2100' },
};

/** Digits of a date that ends in its year: day, month and year, or month and year. */
function dateError(digits: string, { maxLenght, monthLength, yearRange }: Required<DateSettings>): string {
  const yearLength = yearRange.final.length;
  const year = digits.slice(-yearLength);
  const month = digits.slice(-yearLength - monthLength, -yearLength);
  const day = digits.slice(0, maxLenght - yearLength - monthLength) || '01';
  const text = `${day}/${month}/${year.padStart(4, '20')}`;
  const exists = digits.length === maxLenght && DateUtil.formatDate(text, 'DD/MM/YYYY', 'DD/MM/YYYY') === text;
  return exists && year >= yearRange.initial && year <= yearRange.final ? '' : maskTexts.error.date;
}

export class DateClass extends CoreMask {
  constructor(settings: DateSettings = {}) {
    const all = { ...wholeDate, ...settings };
    const pattern = { 4: '99/99', 6: '99/9999' }[all.maxLenght] ?? '99/99/9999';
    super(patternMask([pattern], { check: (digits) => dateError(digits, all) }), all.placeholder);
  }
}

interface NumberSettings {
  minValue?: number;
  maxValue?: number;
  precision?: number;
  hideDelimiter?: boolean;
  /** Written around a bound in a message. */
  unit?: { before?: string; after?: string };
}

class NumberMask extends CoreMask {
  private min = Number.NEGATIVE_INFINITY;
  private max = Number.POSITIVE_INFINITY;
  private unit: NumberSettings['unit'];

  constructor(private precision: number) {
    super(amountMask({ precision }));
  }

  setSettings({ minValue, maxValue, precision, hideDelimiter, unit }: NumberSettings) {
    this.unit = unit;
    this.precision = precision ?? this.precision;
    this.min = minValue ?? this.min;
    this.max = maxValue ?? this.max;
    this.core = amountMask({ precision: this.precision, delimiter: hideDelimiter ? '' : '.' });
    if (this.max < this.min) {
      throwError({
        origin: 'Decimal',
        description: 'O maxValue não pode ser inferior ao minValue ',
        extraInfos: 'Na máscara de Decimal',
      });
    }
  }

  getErrorMessage(text = '') {
    const value = Number(this.core.raw(text));
    const { before, after } = this.unit ?? {};
    const write = (bound: number) =>
      [before, this.core.format(Number(bound).toFixed(this.precision)), after].filter(Boolean).join(' ');
    if (text === '') return '';
    if (value < this.min) return `O valor mínimo deve ser ${write(this.min)}`;
    return value > this.max ? `O valor máximo deve ser ${write(this.max)}` : '';
  }
}

const digitsOnly = (mask: string[], length: number, message: string) =>
  patternMask(mask, { check: (digits) => (digits.length < length ? message : '') });

const named = (make: () => MaskCore, placeholder?: string) =>
  class extends CoreMask {
    constructor() {
      super(make(), placeholder);
    }
  };

const classic = (type: FieldType) => named(() => maskFor(type));

/** The masks that a text field knows by name. */
export const DefaultMasks: Record<string, new () => Mask> = {
  cpf: named(() => patternMask([patterns.cpf], { check: cpfError })),
  cnpj: named(() => patternMask([patterns.cnpj], { check: cnpjError })),
  phone: classic('phone'),
  barCode: named(() =>
    patternMask([barCode.barCodeBoleto, barCode.barCodeSlip], {
      choose: (digits) => (digits.startsWith('8') ? barCode.barCodeSlip : barCode.barCodeBoleto),
      check: (digits) => (digits.length < (digits.startsWith('8') ? 48 : 47) ? 'O código de barras está incompleto' : ''),
    }),
  ),
  account: classic('conta'),
  agency: classic('agencia'),
  cep: named(() => digitsOnly([patterns.cep], 8, maskTexts.error.cep)),
  monthYear: class extends DateClass {
    constructor() {
      super({ placeholder: 'MM/AAAA', maxLenght: 6 });
    }
  },
  monthYearShort: class extends DateClass {
    constructor() {
      super({ placeholder: 'MM/AA', maxLenght: 4, yearRange: { initial: '01', final: '99' } });
    }
  },
  date: DateClass,
  creditCard: named(() =>
    patternMask([creditCard.creditCardGeneral, creditCard.creditCardHipercard], {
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
};

const OPERATIONS = ['getValue', 'getMaxLength', 'getPlaceholder', 'getErrorMessage', 'removeMask'];

export const isVizMask = (value: any): value is Mask =>
  typeof value === 'object' && value !== null && OPERATIONS.every((name) => value[name] !== undefined);
