/*
 * Supplies the payer's addresses, phones and e-mails to the quote's contacts step, and afterwards
 * sends the chosen ones with the payer's data. Records are wrapped as contacts, which pair the
 * text on the screen with the original record in item. Saving later reads item, not the text. A
 * new address is stored with the company at once, while a new phone or e-mail stays in the draft
 * until the payer is saved.
 */
import { formatPhone, splitPhone } from '@/core/text';
import { PostalCode } from '@/journeys/address/postal-code';
import { sendAdjustEvent } from '../kit/tags';
import { writePlace } from '../kit/texts';
import { type Contact, saveNumbered } from '../quote/contacts/contacts';
import type { QuoteProduct } from '../quote/quote';
import { dentalLookUp, mapCepAddress } from './address';
import { DENTAL_TAGS } from './constants';
import type { DentalDraft } from './draft';
import { listAddresses, listEmails, listPhones, saveAddress, saveBeneficiary } from './operations';
import { checkIsColdProposal, numberOf } from './proposal/proposal';
import type { DentalAddress } from './records';

const contact = (id: string | number, item: unknown, label: string, description?: string): Contact => ({
  id: String(id),
  label,
  description,
  item,
});

/**
 * The id joins area code and number, so a typed phone gets the same id as a listed one with the
 * same digits.
 */
const ofPhone = (ddd: string | number, number: string | number) =>
  contact(`${ddd}${number}`, { numeroDdd: Number(ddd), numeroTelefone: Number(number) }, formatPhone(`${ddd}${number}`));
const ofEmail = (email: string) => contact(email, email, email);

/**
 * The address number becomes the id here and is later sent as codigoEndereco, so the record must
 * already have one.
 */
const ofAddress = (address: DentalAddress) =>
  contact(
    address.numeroSequencialEndereco,
    address,
    [address.textoLocalizacao, address.textoComplementoLocalizacao].filter(Boolean).join(', '),
    writePlace({
      district: address.textoBairroLocalizacao,
      city: address.textoMunicipioLocalizacao,
      state: address.textoUfLocalizacao,
      cep: address.numeroCepLocalizacao,
    }),
  );

/** The payer's contact details. New ones are only used for this proposal, and don't change the customer's registration. */
export const dentalContacts: QuoteProduct<DentalDraft>['contacts'] = {
  address: {
    screen: 'DentalContactListScreen',
    list: async () => (await listAddresses()).map(ofAddress),
    lookUp: dentalLookUp,
    async add({ cep, nomeLogradouro, numero, complemento, bairro, cidade, uf, codigoMunicipio }) {
      // The company's record has no field of its own for the house number, so it is joined to the
      // street after a comma.
      const place = { nmLgr: `${nomeLogradouro}, ${numero}`, txCmptNmLgr: complemento, nmBai: bairro };
      const address = mapCepAddress(
        { ...place, cdMun: codigoMunicipio as unknown as number, nmMun: cidade, sgUf: uf },
        PostalCode.digits(cep),
      );
      // The record built above has no address number yet. The list and numberOf are passed along
      // so that the number can be found among the stored addresses.
      const saved = await saveNumbered<DentalAddress>(address, {
        save: () => saveAddress(address),
        list: () => listAddresses(),
        numberOf: ({ numeroSequencialEndereco }) => numeroSequencialEndereco,
      });
      return ofAddress(saved);
    },
  },
  phone: {
    screen: 'DentalContactListScreen',
    list: async () => (await listPhones()).map((each) => ofPhone(each.numeroDdd, each.numeroTelefone)),
    async add({ phone }) {
      const { ddd, phoneNumber } = splitPhone(phone);
      return ofPhone(ddd, phoneNumber);
    },
  },
  email: {
    screen: 'DentalContactListScreen',
    isOptional: true,
    list: async () => (await listEmails()).map(({ textoEmail }) => ofEmail(textoEmail)),
    add: async ({ email }) => ofEmail(email.trim()),
  },
};

/** Sends the payer's address and contact details to the dental company. */
export async function saveResponsible(draft: DentalDraft): Promise<Partial<DentalDraft> | false> {
  sendAdjustEvent(DENTAL_TAGS.KovSeg_Dental_BTM_EnderecoAvancar_V2);
  const numeroCotacao = numberOf(draft);
  const { people, contacts = {}, quotation } = draft;
  if (!people?.responsible) throw new TypeError('Nobody pays for the proposal yet');
  // The order matters: the chosen phone replaces the one from the registration. Without an e-mail,
  // an empty text is sent.
  const responsible = {
    ...people.responsible,
    ...contacts.phone?.item,
    textoEmail: contacts.email?.item ?? '',
    codigoEmail: 0,
    codigoEndereco: contacts.address?.item.numeroSequencialEndereco,
  };
  // Asked right before saving, because the proposal may have been completed elsewhere in the
  // meantime. False means that nothing was sent.
  if (!(await checkIsColdProposal(numeroCotacao))) return false;
  await saveBeneficiary({ numeroCotacao, ...responsible });
  // The payer goes back into the draft with the contact details, and the quotation gets the
  // address number too.
  return {
    people: { ...people, responsible },
    quotation: { ...quotation, numeroSequencialEndereco: responsible.codigoEndereco },
  };
}
