/*
 * Holds the texts, fields and password rules of the login form for the four kinds of customer, and
 * turns a stored account into one line of text. A record finds its entry through its mode in lower
 * case, so the values here have to match those modes. For a current account the check digits are
 * appended first, then the digits are masked if that is wanted, and line breaks are prevented
 * last.
 */
import { type AccountMode, type AccountRecord, modeOf } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import type { TextFieldPropsType } from '@/design-system/components/field/TextField';

// Texts and fields of the login for each kind of customer.

type FieldName = 'dependenciaOrigem' | 'numeroContratoOrigem' | 'chave' | 'cpfNaoCorrentista' | 'chaveCliente';

interface AccountType {
  value: 'pf' | 'pj' | 'nc' | 'aai';
  title: string;
  description: string;
  /** Above the form's fields. */
  formHeader: string;
  /** The fields that identify an account, with the bank's names. */
  fields: ({ name: FieldName; label: string; missing: string } & Pick<TextFieldPropsType, 'type' | 'keyboard'>)[];
  /**
   * Only company accounts set alphanumeric; the other kinds share one password definition.
   */
  password: { label: string; alphanumeric?: boolean };
  /** Describes a stored account. Empty if its record lacks the necessary numbers. */
  describe(account: AccountRecord): string;
}

/** Prevents line breaks inside a number. */
const unbroken = (text: string) => text.replace(' ', '\u00A0').replace('-', '-\u2060');

/**
 * The spaces around the dot stay ordinary, so a narrow screen can break the line between branch
 * and account but not within either.
 */
export const describeNumbers = (branch: string, number: string) =>
  `${unbroken(`Agência ${branch}`)} · ${unbroken(`Conta ${number}`)}`;

/**
 * A missing digit becomes an empty array, which flat() removes: 45678 alone gives "45678", and
 * with the digit 0 it gives "45678-0". Testing the digit for truth would lose that 0.
 */
const withDigit = (number: number, digit?: number | string) => [number, digit ?? []].flat().join('-');
const labelled = (label: string, value?: string) => (value ? `${label} ${value}` : '');

/** "45678-9" becomes "••••8-9", which is enough to recognise one's own account. */
const hide = (number: string) => number.replace(/\d(?=\d)/g, '•');

/** Whether customers can hide their account numbers from people nearby. */
export const canHideNumbers = () => FeatureFlag.isFeatureEnabledRuleException('ESCONDE_MASCARA');

const eightDigits = { label: 'Senha de 8 dígitos' };

export const accountTypes: AccountType[] = [
  {
    value: 'pf',
    title: 'Pessoa física',
    description: 'Para você que tem conta corrente ou poupança.',
    formHeader: 'Qual sua agência, conta e senha?',
    fields: [
      { name: 'dependenciaOrigem', label: 'Agência', type: 'agency', missing: 'Digite a agência com o dígito' },
      { name: 'numeroContratoOrigem', label: 'Conta', type: 'account', missing: 'Digite a conta com o dígito' },
    ],
    password: eightDigits,
    describe({ accountPF: { branch, branch_digit, number, number_digit }, showMask }) {
      if (!branch || !number) return '';
      const numbers = [withDigit(branch, branch_digit), withDigit(number, number_digit)];
      // Both the record and the bank's feature have to ask for masking. Branch 1234-5 is then
      // shown as "•••4-5".
      const [shownBranch, shownNumber] = showMask && canHideNumbers() ? numbers.map(hide) : numbers;
      return describeNumbers(shownBranch, shownNumber);
    },
  },
  {
    value: 'pj',
    title: 'Pessoa jurídica',
    description: 'Para você que movimenta a conta de uma empresa.',
    formHeader: 'Qual sua chave e senha?',
    fields: [{ name: 'chave', label: 'Chave da empresa', keyboard: 'capitals', missing: 'Digite sua chave da empresa' }],
    password: { label: 'Senha alfanumérica de 8 dígitos', alphanumeric: true },
    describe: ({ accountPJ }) => labelled('Chave', accountPJ.enterpriseKey),
  },
  {
    value: 'nc',
    title: 'Não correntista',
    description: 'Para você que aproveita os produtos e serviços mesmo sem conta corrente.',
    formHeader: 'Qual seu CPF e senha?',
    fields: [{ name: 'cpfNaoCorrentista', label: 'CPF', type: 'cpf', missing: 'Digite seu CPF' }],
    password: eightDigits,
    // Masks the first three and last two digits whatever showMask says: 22255588846 becomes
    // "•••.555.888-••". The pattern expects eleven digits without punctuation; other text stays as
    // it is.
    describe: ({ accountNC }) => labelled('CPF', accountNC.cpf?.replace(/^\d{3}(\d{3})(\d{3})\d{2}$/, '•••.$1.$2-••')),
  },
  {
    value: 'aai',
    title: 'Conta no exterior',
    description: 'Para você que tem conta em uma de nossas agências fora do Brasil.',
    formHeader: 'Qual sua chave e senha?',
    fields: [{ name: 'chaveCliente', label: 'Chave do cliente', keyboard: 'capitals', missing: 'Digite sua chave' }],
    password: eightDigits,
    // Unlike the other parts of a record, this one may be absent altogether.
    describe: ({ accountAAI }) => labelled('Chave', accountAAI?.chaveCliente),
  },
];

/**
 * The cast hides that find can return undefined, so a new account mode needs an entry in the table
 * before it gets here.
 */
export const typeOfMode = (mode: AccountMode) => accountTypes.find(({ value }) => value === mode.toLowerCase()) as AccountType;
export const typeOf = (account: AccountRecord) => typeOfMode(modeOf(account));
