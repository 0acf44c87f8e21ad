/*
 * Translates the bank's contact records into texts for the screens and looks contacts up by
 * number, page or document. Documents are numbers at the bank and formatted texts on the screens;
 * formatContact converts in one direction and digitsOf in the other.
 */
import type { KovError } from '@/core/errors';
import { capitalizeWithExceptions, formatCnpj, formatCpf, formatPhone, isYes, onlyDigits } from '@/core/text';
import { PostalCode } from '@/journeys/address/postal-code';
import { defineRecords } from '@/journeys/lists/records';
import {
  CONTACT_NOT_FOUND,
  type Contact,
  type ContactEntry,
  getContactExistsCnpj,
  getContactExistsCpf,
  getContactInfo,
  getContactList,
} from './operations';

/** A contact in the format for the screen. Documents are formatted, and the missing one of the two is 0. */
export interface FormattedContact {
  name: string;
  cpf: string | 0;
  cnpj: string | 0;
  nickname?: string;
  email?: string;
  /**
   * formatContact sets ddd, phoneWithoutDdd and phone together or leaves out all three.
   */
  ddd?: string;
  phoneWithoutDdd?: string;
  phone?: string;
  address?: string;
  complement?: string;
  district?: string;
  city?: string;
  uf?: string;
  zipCode?: string;
}

/**
 * Uses the first phone and the first e-mail of their lists. A document that is absent or 0 fails
 * the comparison with 0 and becomes 0, which the screens treat as missing.
 */
export function formatContact({ nome, cpf, cnpj, nomePreferencial, emails, telefones, enderecos }: Contact): FormattedContact {
  const [phone] = telefones?.listaTelefones ?? [];
  // The address with the highest sequence counts as the newest: of 2 and 1, it is 2, wherever it
  // stands in the list. The list is copied because sort would reorder the bank's answer in place.
  // Without addresses, newest is undefined and the address fields are left out.
  const newest = [...(enderecos?.listaEnderecos ?? [])]
    .sort((one, other) => one.sequencialEndereco - other.sequencialEndereco)
    .at(-1);
  return {
    name: capitalizeWithExceptions(nome),
    cpf: Number(cpf) > 0 ? formatCpf(String(cpf)) : 0,
    cnpj: Number(cnpj) > 0 ? formatCnpj(String(cnpj)) : 0,
    nickname: nomePreferencial,
    email: emails?.listaEmails?.[0]?.textoEmail,
    ...(phone?.numeroTelefone && {
      ddd: String(phone.ddd),
      phoneWithoutDdd: String(phone.numeroTelefone),
      phone: formatPhone(`${phone.ddd}${phone.numeroTelefone}`),
    }),
    ...(newest && {
      address: newest.logradouro,
      complement: newest.complemento,
      district: newest.bairro,
      city: newest.municipio,
      uf: newest.uf,
      zipCode: PostalCode.write(newest.cep),
    }),
  };
}

/**
 * "012.345.678-90" becomes 1234567890: as a number, a document loses its leading zeros. A missing
 * document gives 0.
 */
export const digitsOf = (document: string | 0 = 0) => Number(onlyDigits(document));

export const loadContact = async (codigoPessoa: number) => formatContact(await getContactInfo({ codigoPessoa }));

export const contactRecords = defineRecords<ContactEntry, void, number>({
  idOf: ({ codigoPessoa }) => String(codigoPessoa),
  // The bank continues from the number that its previous answer returned; the first page starts at
  // 0.
  async loadPage(_, numeroOrdemContinuacao = 0) {
    const {
      listaPessoas: records = [],
      maisPessoas,
      numeroOrdemContinuacao: next,
    } = await getContactList({ numeroOrdemContinuacao });
    // An undefined next ends the list. An empty page ends it too, even if the bank announces more,
    // since going on might never finish.
    return { records, next: records.length > 0 && isYes(maisPessoas) ? next : undefined };
  },
});

/** Number of the contact who already has this document. */
export async function existingContact({ cpf, cnpj }: Pick<FormattedContact, 'cpf' | 'cnpj'>): Promise<number | undefined> {
  try {
    // The CPF takes precedence; the CNPJ is looked up only if there is no CPF.
    const found = await (cpf ? getContactExistsCpf({ cpf: digitsOf(cpf) }) : getContactExistsCnpj({ cnpj: digitsOf(cnpj) }));
    return found.codigoPessoa;
  } catch (failure) {
    const { message, errorCode, codigoMensagem } = failure as KovError;
    // The code may be in any of these three fields. If it is found, the function ends with
    // undefined, meaning that no contact has the document. Other failures must be thrown: taken
    // for "not found", they would make NewContactAddress add a contact that may already exist.
    if (!`${message} ${errorCode} ${codigoMensagem}`.includes(CONTACT_NOT_FOUND)) throw failure;
  }
}

export interface NewContactParams {
  /** Called with the new or existing contact after the screens for adding it have closed. */
  onNavigateBackToContactsHome?(contactId: number): void;
  contactDataFormatted?: FormattedContact;
}
