/*
 * Defines which bank details each type of destination needs and how they are checked. Field
 * definitions are combined into forms under the BankForm codes, and verificaOpcoesDeBanco picks
 * the code from the country, the IBAN indicator and a switch. The account screen cleans the input
 * with readCode before it calls a field's problem function, so the checks expect upper case
 * without blanks or dots.
 */
import { isValidIBAN } from 'ibantools';
import { isYes } from '@/core/text';
import { CODIGO_ESTADOS_UNIDOS } from '../../codes';
import type { SendDraft } from '../flow';
import { isSwitchedOn } from '../operations';

/** The exchange system's codes for the different types of bank details. */
export const BankForm = { OTHER_US_BANK: 0, KOV_EUA: 1, ABA: 2, IBAN: 3, OTHER_COUNTRY: 4 } as const;

interface BankField {
  /** The field of the order that this fills. */
  name: 'numeroContaBeneficiario' | 'textoCodigoSwift' | 'textoCodigoCompensacao';
  label: string;
  hint?: string;
  isOptional?: boolean;
  maxLength: number;
  /**
   * Returns the message to show, or an empty text if the code is accepted.
   */
  problem(code: string): string;
}

const unless = (isRight: (code: string) => boolean, problem: string) => (code: string) => (isRight(code) ? '' : problem);

/**
 * Six letters and two letters or digits, optionally followed by three more, which gives a length
 * of 8 or 11 and nothing in between.
 */
export const isSwift = (code: string) => /^[A-Z]{6}[A-Z\d]{2}([A-Z\d]{3})?$/.test(code);

/**
 * The weights repeat over the nine digits, and the sum must be divisible by 10. For 123456780 it
 * is 3+14+3+12+35+6+21+56+0 = 150, which passes. With a final 1 it is 151, which fails.
 */
const ABA_WEIGHTS = [3, 7, 1];
export const isAba = (code: string) =>
  /^\d{9}$/.test(code) && [...code].reduce((sum, digit, place) => sum + Number(digit) * ABA_WEIGHTS[place % 3], 0) % 10 === 0;

const swift: BankField = {
  name: 'textoCodigoSwift',
  label: 'Código SWIFT do banco',
  hint: '8 ou 11 letras e números',
  maxLength: 11,
  problem: unless(isSwift, 'Confira o código SWIFT: são 8 ou 11 letras e números.'),
};
const account: BankField = {
  name: 'numeroContaBeneficiario',
  label: 'Número da conta',
  maxLength: 34,
  problem: unless((code) => /^[A-Z\d/-]+$/.test(code), 'Confira o número da conta.'),
};
/**
 * Keeps the name from account, so the IBAN is stored as the account number. A form can therefore
 * contain one of the two, but not both.
 */
const iban: BankField = {
  ...account,
  label: 'IBAN',
  hint: 'Começa com as duas letras do país',
  maxLength: 42,
  problem: unless(isValidIBAN, 'Confira o IBAN: um dos números ou letras não está certo.'),
};
const aba: BankField = {
  name: 'textoCodigoCompensacao',
  label: 'Código ABA do banco',
  hint: '9 números',
  maxLength: 9,
  problem: unless(isAba, 'Confira o código ABA: um dos 9 números não está certo.'),
};
/**
 * Fills the same field of the order as the ABA code, so the two don't belong in one form.
 */
const clearing: BankField = {
  name: 'textoCodigoCompensacao',
  label: 'Código de compensação (opcional)',
  hint: 'Alguns países usam um código da agência',
  isOptional: true,
  maxLength: 15,
  problem: () => '',
};

interface Form {
  title: string;
  /** The subject of the bank's explanation for this form. */
  subject: string;
  fields: BankField[];
}
export const bankForms: Record<number, Form> = {
  [BankForm.OTHER_US_BANK]: { title: 'Conta nos Estados Unidos', subject: 'SWIFT', fields: [swift, account] },
  [BankForm.KOV_EUA]: { title: 'Conta no Kov EUA', subject: 'KOV_EUA', fields: [account] },
  [BankForm.ABA]: { title: 'Conta nos Estados Unidos', subject: 'ABA', fields: [aba, account] },
  [BankForm.IBAN]: {
    title: 'Qual é o IBAN?',
    subject: 'IBAN',
    fields: [iban, { ...swift, label: 'Código SWIFT (opcional)', isOptional: true }],
  },
  [BankForm.OTHER_COUNTRY]: { title: 'Conta de destino', subject: 'SWIFT', fields: [swift, account, clearing] },
};

/** Removes blanks and dots, and converts the code to upper case. */
export const readCode = (text = '') => text.replace(/[\s.]/g, '').toUpperCase();

/** Loads which bank details are needed for the destination. */
export async function verificaOpcoesDeBanco({ dossier, codigoControleBancoEstadoUnidos }: SendDraft): Promise<number> {
  // The operator ?? keeps the code 0, which stands for another bank with a SWIFT code. With ||
  // that choice would turn into KOV_EUA.
  if (dossier.codigoPaisDestino === CODIGO_ESTADOS_UNIDOS) return codigoControleBancoEstadoUnidos ?? BankForm.KOV_EUA;
  if (!isYes(dossier.indicadorExigenciaCodigoIban)) return BankForm.OTHER_COUNTRY;
  // The switch is queried only for countries that require an IBAN. While it is off, they get the
  // general form.
  return (await isSwitchedOn('IBANQEL-DSTV')) ? BankForm.IBAN : BankForm.OTHER_COUNTRY;
}
