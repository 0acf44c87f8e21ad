import { StringUtil } from '@/core/text';
import { writePlace } from '../kit/texts';
import type { Contact } from '../quote/contacts/contacts';
import type { QuoteProduct } from '../quote/product';
import { LIFE_TAGS, type LifeDraft } from './draft';
import { addAddress, addEmail, addPhone, listAddresses, listEmails, listPhones } from './operations';
import type { WireAddress, WireEmail, WirePhone } from './records';

const entry = (item: { numeroSequencial: number }, label: string, description?: string): Contact => ({
  id: String(item.numeroSequencial),
  label,
  description,
  item,
});

const phoneEntry = (phone: WirePhone) => entry(phone, StringUtil.formatPhone(`${phone.numeroDdd}${phone.numeroTelefone}`));
const emailEntry = (email: WireEmail) => entry(email, email.textoEmail);

function formatAdress(address: WireAddress) {
  const { textoLogradouro, textoBairro, textoMunicipio, textoUnidadeFederativa, numeroCep } = address;
  return entry(
    address,
    textoLogradouro,
    writePlace({ district: textoBairro, city: textoMunicipio, state: textoUnidadeFederativa, cep: numeroCep }),
  );
}

export const lifeContacts: QuoteProduct<LifeDraft>['contacts'] = {
  phone: {
    screen: 'PhoneListScreen',
    tag: LIFE_TAGS.KovSegVidaBTMAlterarTelefone,
    list: async () => ((await listPhones()).listaTelefone ?? []).map(phoneEntry),
    async add({ phone }) {
      const { ddd, phoneNumber } = StringUtil.splitDDDAndPhoneNumber(phone);
      return phoneEntry(await addPhone({ numeroDdd: Number(ddd), numeroTelefone: Number(phoneNumber) }));
    },
  },
  email: {
    screen: 'EmailListScreen',
    tag: LIFE_TAGS.KovSegVidaBTMAlterarEmail,
    list: async () => ((await listEmails()).listaEmail ?? []).map(emailEntry),
    add: async ({ email }) => emailEntry(await addEmail({ textoEmail: email.trim() })),
  },
  address: {
    screen: 'AddressListScreen',
    tag: LIFE_TAGS.KovSegVidaBTMAlterarEndereco,
    list: async () => ((await listAddresses()).listaEndereco ?? []).map(formatAdress),
    add: ({ nomeLogradouro, numero, complemento, bairro, cidade, uf, cep }) =>
      addAddress({
        textoLogradouro: [nomeLogradouro, numero, complemento].filter(Boolean).join(', '),
        textoBairro: bairro,
        textoMunicipio: cidade,
        textoUnidadeFederativa: uf,
        numeroCep: Number(StringUtil.keepOnlyNumbers(cep)),
      }).then(formatAdress),
  },
};
