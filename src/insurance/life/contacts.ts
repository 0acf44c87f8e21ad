/*
 * Turns the phones, emails and addresses of the registration into the contact entries that a quote
 * offers, and saves new ones. Each entry keeps its wire record as `item`, which is what the order
 * later reads. Phones and emails are saved as typed and need no second look at the server, whereas
 * an address gets its number there.
 */
import { formatPhone, onlyDigits, splitPhone } from '@/core/text';
import { writePlace } from '../kit/texts';
import { type Contact, saveNumbered } from '../quote/contacts/contacts';
import type { QuoteProduct } from '../quote/quote';
import { LIFE_TAGS, type LifeDraft } from './draft';
import { addAddress, addEmail, addPhone, listAddresses, listEmails, listPhones } from './operations';
import type { WireAddress, WireEmail, WirePhone } from './records';

function phoneEntry(item: WirePhone): Contact {
  // The id is made of the number itself: area code 61 and number 987650001 give "61987650001". The
  // same phone thus has the same id whether it was listed or just added.
  const digits = `${item.numeroDdd}${item.numeroTelefone}`;
  return { id: digits, label: formatPhone(digits), item };
}

const emailEntry = (item: WireEmail): Contact => ({ id: item.textoEmail, label: item.textoEmail, item });

function formatAdress(item: WireAddress): Contact {
  const { numeroSequencial, textoLogradouro, textoBairro, textoMunicipio, textoUnidadeFederativa, numeroCep } = item;
  return {
    id: String(numeroSequencial),
    label: textoLogradouro,
    description: writePlace({ district: textoBairro, city: textoMunicipio, state: textoUnidadeFederativa, cep: numeroCep }),
    item,
  };
}

/**
 * The answer to `addAddress` may lack `numeroSequencial`, and the order refers to the address by
 * that number alone. The list is therefore passed along as a second place to find it.
 */
const saveAddress = (typed: Omit<WireAddress, 'numeroSequencial'>) =>
  saveNumbered<WireAddress>(typed, {
    save: () => addAddress(typed),
    list: async () => (await listAddresses()).listaEndereco ?? [],
    numberOf: ({ numeroSequencial }) => numeroSequencial,
  });

export const lifeContacts: QuoteProduct<LifeDraft>['contacts'] = {
  phone: {
    screen: 'PhoneListScreen',
    tag: LIFE_TAGS.KovSegVidaBTMAlterarTelefone,
    list: async () => ((await listPhones()).listaTelefone ?? []).map(phoneEntry),
    async add({ phone }) {
      const { ddd, phoneNumber } = splitPhone(phone);
      const added = { numeroDdd: Number(ddd), numeroTelefone: Number(phoneNumber) };
      await addPhone(added);
      return phoneEntry(added);
    },
  },
  email: {
    screen: 'EmailListScreen',
    tag: LIFE_TAGS.KovSegVidaBTMAlterarEmail,
    list: async () => ((await listEmails()).listaEmail ?? []).map(emailEntry),
    async add({ email }) {
      const added = { textoEmail: email.trim() };
      await addEmail(added);
      return emailEntry(added);
    },
  },
  address: {
    screen: 'AddressListScreen',
    tag: LIFE_TAGS.KovSegVidaBTMAlterarEndereco,
    list: async () => ((await listAddresses()).listaEndereco ?? []).map(formatAdress),
    // Empty parts are dropped before joining, so "Rua A", "10" and no complement give "Rua A, 10"
    // without a trailing comma.
    add: ({ nomeLogradouro, numero, complemento, bairro, cidade, uf, cep }) =>
      saveAddress({
        textoLogradouro: [nomeLogradouro, numero, complemento].filter(Boolean).join(', '),
        textoBairro: bairro,
        textoMunicipio: cidade,
        textoUnidadeFederativa: uf,
        numeroCep: Number(onlyDigits(cep)),
      }).then(formatAdress),
  },
};
