import { parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { onlyDigits } from '@/core/text';
import { KovUser } from '@/core/user';
import { documentDigits } from '../../shared/document';
import { COUNTRY_CODE } from '../../shared/key';
import { PersonType } from '../../shared/tables';
import { KEY_KINDS } from '../kinds';
import type { Inclusion } from '../operations';

/** A selected or typed key, with the names of the request. */
export type KeyItem = Pick<
  Inclusion,
  | 'codigoIdentificadorUnicoContaBancoCentralBrasil'
  | 'tipoChave'
  | 'nomeEnderecoVirtualPagamento'
  | 'codigoPaisVinculado'
  | 'numeroDiscagemDireta'
  | 'numeroTelefoneVinculado'
>;

const createKeyItem = (tipoChave: KeyItem['tipoChave'], text: string): KeyItem => ({
  tipoChave,
  codigoIdentificadorUnicoContaBancoCentralBrasil: text.trim().toLowerCase(),
});

export const formatClientKey = (document?: number | string) =>
  KovUser.isPJ()
    ? createKeyItem(KEY_KINDS.CNPJ, documentDigits(document, PersonType.LEGAL_ENTITY))
    : createKeyItem(KEY_KINDS.CPF, documentDigits(document));

export const emailItem = (address: string) => createKeyItem(KEY_KINDS.EMAIL, address);

export const randomItem: KeyItem = { ...createKeyItem(KEY_KINDS.EVP, ''), nomeEnderecoVirtualPagamento: KEY_KINDS.EVP.label };

/** Foreign numbers are typed with their country code. */
export const parsePhoneToE164Format = (typed: string, isForeign = false) => (isForeign ? '+' : COUNTRY_CODE) + onlyDigits(typed);

/** Converts a phone number with country code. Undefined if it isn't a valid number. */
export function createPhoneKeyItem(text: string): KeyItem | undefined {
  const phone = parsePhoneNumberFromString(text);
  if (!phone?.isValid() || !phone.isPossible()) return undefined;
  // The format is "+55 61 99999 0000", so the area code is the second group.
  const [ddi, ddd, ...rest] = phone.formatInternational().split(/\D+/).filter(Boolean);
  const parts = {
    codigoPaisVinculado: Number(ddi),
    numeroDiscagemDireta: Number(ddd),
    numeroTelefoneVinculado: Number(rest.join('')),
  };
  return Object.values(parts).every(Boolean) ? { ...createKeyItem(KEY_KINDS.TELEFONE, phone.number), ...parts } : undefined;
}
