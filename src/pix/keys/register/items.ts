import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';
import { documentDigits } from '../../shared/document';
import { COUNTRY_CODE } from '../../shared/key';
import { PersonType } from '../../shared/tables';
import { KEY_KINDS } from '../kinds';
import type { Inclusion } from '../operations';

/** A key that the customer chooses or types, as its inclusion names it. */
export type KeyItem = Pick<
  Inclusion,
  | 'codigoIdentificadorUnicoContaBancoCentralBrasil'
  | 'tipoChave'
  | 'nomeEnderecoVirtualPagamento'
  | 'codigoPaisVinculado'
  | 'numeroDiscagemDireta'
  | 'numeroTelefoneVinculado'
>;

const item = (tipoChave: KeyItem['tipoChave'], text: string): KeyItem => ({
  tipoChave,
  codigoIdentificadorUnicoContaBancoCentralBrasil: text.trim().toLowerCase(),
});

export const documentItem = (document?: number) =>
  KovUser.isPJ()
    ? item(KEY_KINDS.CNPJ, documentDigits(document, PersonType.LEGAL_ENTITY))
    : item(KEY_KINDS.CPF, documentDigits(document));

export const emailItem = (address: string) => item(KEY_KINDS.EMAIL, address);

export const randomItem: KeyItem = { ...item(KEY_KINDS.EVP, ''), nomeEnderecoVirtualPagamento: KEY_KINDS.EVP.label };

/** A foreign number is typed with its country code. */
export const parsePhoneToE164Format = (typed: string, isForeign = false) =>
  (isForeign ? '+' : COUNTRY_CODE) + StringUtil.keepOnlyNumbers(typed);

/** Of a number with its country code. Nothing for one that can't exist. */
export function phoneItem(text: string): KeyItem | undefined {
  const phone = parsePhoneNumberFromString(text);
  if (!phone?.isValid() || !phone.isPossible()) return undefined;
  // The area code is the first group after the country's: "+55 61 99999 0000".
  const [ddi, ddd, ...rest] = phone.formatInternational().split(/\D+/).filter(Boolean);
  const parts = {
    codigoPaisVinculado: Number(ddi),
    numeroDiscagemDireta: Number(ddd),
    numeroTelefoneVinculado: Number(rest.join('')),
  };
  return Object.values(parts).every(Boolean) ? { ...item(KEY_KINDS.TELEFONE, phone.number), ...parts } : undefined;
}
