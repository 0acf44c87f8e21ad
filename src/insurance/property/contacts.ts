/*
 * Converts phones, e-mails and addresses, whether listed by the insurer or typed by the customer,
 * to one `Contact` shape, and writes the chosen ones to a quote. The untouched source data travels
 * in `item`, which `saveContacts` later unpacks to build its requests. It saves the phone, then
 * the e-mail, then the address, and reports the ids after each step through `keep`. Adding a
 * contact sends nothing by itself. The draft needs its contacts, user and quotation before saving.
 */
import { optional } from '@/core/query';
import { formatPhone, isYes, onlyDigits, splitPhone } from '@/core/text';
import type { Values } from '@/design-system/form';
import { foldText } from '@/design-system/search/matchesText';
import { PostalCode } from '@/journeys/address/postal-code';
import { writePlace } from '../kit/texts';
import { type Contact, type ContactScreen, saveNumbered } from '../quote/contacts/contacts';
import { mustHave } from '../quote/quote';
import { locatorOf, type PropertyDraft, quotationOf } from './draft';
import type { Address } from './object/questionary';
import { consultUserEmailList, type PropertyOperations } from './operations';
import { OperationType, type WireAddress } from './records';

interface Phone {
  ddd: string;
  phone: string;
}

/**
 * The id is the area code joined to the number, so "11" and "987654321" give "11987654321". A
 * typed number therefore gets the same id as the equal listed one, and `saveContacts` can compare
 * ids to see whether the phone changed.
 */
const phoneContact = ({ ddd, phone }: Phone, isPreferred = false): Contact => ({
  id: ddd + phone,
  label: formatPhone(ddd + phone),
  isPreferred,
  item: { ddd, phone } satisfies Phone,
});

const emailContact = (email: string, isPreferred = false): Contact => ({ id: email, label: email, isPreferred, item: { email } });

/**
 * A listed address uses its number as id, so 7 becomes "7". A typed one has no number and falls
 * back to postal code and street, such as "01001000 Rua A, 10".
 */
export const addressContact = (address: Address): Contact => ({
  id: String(address.id ?? `${address.cep} ${address.publicPlace}`),
  label: [address.publicPlace, address.complement].filter(Boolean).join(', '),
  description: writePlace({ district: address.neighborhood, city: address.city, state: address.uf, cep: address.cep }),
  item: address,
});

/**
 * The `id` set here is the number that `saveAddress` looks for. `typedAddress` leaves it out,
 * which is how the two kinds are told apart later.
 */
export const readAddress = (wire: WireAddress): Address => ({
  id: wire.numeroSequencialEndereco,
  cityId: wire.codigoMunicipioEndereco,
  city: wire.textoMunicipioEndereco,
  publicPlace: wire.textoLogradouro,
  complement: wire.textoComplemento,
  neighborhood: wire.textoBairro,
  uf: wire.siglaUnidadeFederacao,
  cep: PostalCode.digits(wire.numeroCep),
});

/** Converts the values of `AddressFields` to an address. */
export const typedAddress = (values: any): Address => ({
  cityId: values.codigoMunicipio,
  city: values.cidade,
  publicPlace: [values.nomeLogradouro, values.numero].filter(Boolean).join(', '),
  complement: values.complemento ?? '',
  neighborhood: values.bairro,
  uf: values.uf,
  cep: onlyDigits(values.cep),
});

/** The customer's mobile or landline numbers. */
export const phoneSource = ({ servicePhones }: PropertyOperations, isMobile = true) => ({
  async list() {
    const { listaTelefone = [] } = await servicePhones();
    // With `isMobile` false this keeps whatever isn't "celular", not one particular landline type.
    // An answer without a list gives no contacts.
    return listaTelefone
      .filter(({ textoLinhaComunicacao }) => (textoLinhaComunicacao.toLowerCase() === 'celular') === isMobile)
      .map((wire) =>
        phoneContact(
          { ddd: String(wire.numeroDiscagemDiretaDistancia), phone: String(wire.numeroTelefone) },
          isYes(wire.indicadorPreferencial),
        ),
      );
  },
  async add({ phone }: Values) {
    const { ddd, phoneNumber } = splitPhone(phone);
    return phoneContact({ ddd, phone: phoneNumber });
  },
});

/** The customer's known contact details, for the shared contact steps. New ones are sent to the insurer with their step. */
export const proponentContacts = (
  operations: PropertyOperations,
  screens: Record<'phone' | 'email' | 'address', ContactScreen>,
) => ({
  phone: {
    screen: screens.phone,
    name: 'Celular',
    ...phoneSource(operations),
  },
  email: {
    screen: screens.email,
    list: async () =>
      (await consultUserEmailList()).map(({ textoEmail, indicadorEmailPreferencial }) =>
        emailContact(textoEmail, isYes(indicadorEmailPreferencial)),
      ),
    add: async ({ email }: Values) => emailContact(email.trim()),
  },
  address: {
    screen: screens.address,
    name: 'Endereço de correspondência',
    // The numbers stay in `item`, so choosing a listed address spares `saveAddress` a search for
    // it.
    list: async () => (await operations.consultListUserAddress()).map(readAddress).map(addressContact),
    add: async (values: Values) => addressContact(typedAddress(values)),
  },
});

/** With the complement, because the customer may know several flats in one building. */
const textOf = ({ cep, publicPlace, complement }: Address) => foldText([cep, publicPlace, complement].join(' '));

/**
 * Saves an address in the quote, instead of the one with the given id. Returns its id there, and its number, which the proposal needs.
 * Only the list of the customer's addresses contains the number. The bank may write a street in another way than the customer.
 */
export async function saveAddress(
  operations: PropertyOperations,
  draft: PropertyDraft,
  address: Address,
  { id = '', unnumbered }: { id?: string; unnumbered?: string } = {},
) {
  const load = async () => (await operations.consultListUserAddress()).map(readAddress);
  // Compares folded text, so both sides must pass through `textOf`.
  const isSame = (each: Address) => textOf(each) === textOf(address);
  // An address that already has a number needs no request here. Otherwise the list is loaded
  // before sending, to find out whether the customer already has this address. The code below
  // accepts an undefined result.
  let listed = address.id ? undefined : await optional(load());
  // If several listed addresses match, the last one wins. Without a match `known` stays undefined,
  // and the number has to be found after saving.
  const known = address.id ?? listed?.findLast(isSame)?.id;
  /** Only loaded again after the address has been sent. */
  async function list() {
    // Hands out the early list once and clears it, so the first call can reuse it while the next
    // one makes a new request. A kept list would never show the address just added.
    const before = listed;
    listed = undefined;
    return before ?? load();
  }
  // Shared with `save`, which replaces it with the id from the answer. It is held outside because
  // the result of `save` carries only the number.
  let savedId: string | undefined = id;
  async function save(): Promise<Partial<Address>> {
    const { dados } = await operations.includeAddress({
      ...locatorOf(draft),
      nomeIdentificadorEndereco: id,
      numeroSequencialEnderecoKovara: known,
      indicadorPrincipal: 1,
      indicadorTipoEndereco: 'P',
      nomeLogradouro: address.publicPlace,
      nomeNumero: '',
      nomeComplemento: address.complement,
      nomeBairro: address.neighborhood,
      nomeCep: address.cep,
      nomeMunicipio: address.city,
      nomeUnidadeFederacao: address.uf,
      nomePais: 'Brasil',
    });
    savedId = dados?.nomeIdentificadorEndereco;
    return { id: known };
  }
  // A known number takes a single request. Otherwise `saveNumbered` gets `save` and `list` to work
  // out the number.
  const { id: number } = known
    ? await save()
    : await saveNumbered<Address>(address, { save, list, numberOf: (each) => each.id, unnumbered });
  return { id: savedId, number };
}

/**
 * Saves the chosen phone, e-mail and address in the quote. `keep` stores their ids, so that saving again changes them instead of
 * adding new ones.
 */
export async function saveContacts(
  operations: PropertyOperations,
  draft: PropertyDraft,
  keep: (changes: Partial<PropertyDraft>) => void,
): Promise<undefined> {
  const { phone, email, address } = mustHave(draft.contacts, 'contacts');
  const { nome, cpf } = mustHave(draft.user, 'the proponent');
  let registered = { ...draft.registered };
  // Merges into the running copy, because `draft` isn't read again between the steps. Each call
  // passes the full set on, including `owners`. If the e-mail request fails, the phone is already
  // noted, and a retry doesn't send it again.
  const note = (ids: typeof registered) => {
    registered = { ...registered, ...ids };
    keep({ registered });
  };

  // The request below always adds a phone, so the same number must not be sent twice. With
  // "11987654321" noted, only another number gets through.
  if (phone && phone.id !== registered.phone) {
    const { ddd, phone: number }: Phone = phone.item;
    await operations.includeProponentPhone({
      telefone: {
        numeroIdentificadorPrincipal: 1,
        nomeContato: nome,
        textoDiscagemDiretaDistanciaTelefone: ddd,
        numeroTelefone: Number(number),
        textoTipoTelefone: 'C',
      },
      textoCpfCadastroNacPessoasJuridicas: cpf,
      textoIdentificadorTelefone: '',
      textoOperacao: OperationType.Incluir,
      textoLocalizadoCotacao: quotationOf(draft).textLocationQuotation,
    });
    note({ phone: phone.id });
  }

  // Unlike the phone, the e-mail is sent on each save. The first time it is added with an empty
  // id; once an id is noted, that entry is changed instead.
  if (email) {
    const { dados } = await operations.includeProponentEmail({
      ...locatorOf(draft),
      email: { numeroIdentificadorPrincipal: 1, nomeEmail: email.item.email, textoTipoEmail: 'P' },
      nomeCpfPessoaJuridicaProponente: cpf,
      nomeIdentificadorEmail: registered.email ?? '',
      nomeOperacao: registered.email ? OperationType.Alterar : OperationType.Incluir,
    });
    note({ email: dados.textoNumeroIdentificadorEmail });
  }

  if (address) {
    // On the first save `registered.address` is undefined, so the default empty id applies.
    const { id, number } = await saveAddress(operations, draft, address.item, { id: registered.address });
    note({ address: id, addressNumber: number });
  }
}
