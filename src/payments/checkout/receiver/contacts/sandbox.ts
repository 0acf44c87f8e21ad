/*
 * Answers the contact operations in the sandbox from a list of contacts kept for each customer.
 * Lookups go through contactsOf, and addContact appends to the same list, so that an added contact
 * can be listed and found. Unknown documents and incomplete or duplicate contacts are refused with
 * status 422.
 */
import { nameInRegister } from '@/pix/shared/sandbox';
import { ANY, answer, type Bank, businesses, type Customer, refuse } from '@/sandbox';
import type { Contact } from './operations';
import * as operations from './operations';

/**
 * Small enough that the three samples need two pages: from 0 come two contacts with 'S' and 2 as
 * the continuation, from 2 comes one with 'N'.
 */
const PAGE = 2;

/**
 * The samples differ on purpose in what they contain: two addresses and a nickname, no address at
 * all, and a business with a CNPJ but no phone or e-mail.
 */
function sampleContacts(bank: Bank): Omit<Contact, 'codigoPessoa'>[] {
  const { marina, bento } = bank.customers;
  // The first two digits of the phone are the ddd and the rest is the number, so "61999990000"
  // gives 61 and 999990000.
  const person = ({ mainHolder: { name, document }, email, phone }: Customer) => ({
    nome: name.toUpperCase(),
    cpf: Number(document),
    emails: { listaEmails: email ? [{ textoEmail: email }] : [] },
    telefones: { listaTelefones: [{ ddd: Number(phone.slice(0, 2)), numeroTelefone: Number(phone.slice(2)) }] },
  });
  const inBrasilia = { bairro: 'Asa Sul', municipio: 'Brasília', uf: 'DF' };
  const inSaoPaulo = { bairro: 'Bela Vista', municipio: 'São Paulo', uf: 'SP', cep: 1310100 };
  // The first contact lists sequence 2 before 1, so its newest address is found only by comparing
  // sequences, as formatContact does. The order of the contacts determines their numbers, 1 to 3.
  return [
    {
      ...person(marina),
      nomePreferencial: 'Marina',
      enderecos: {
        listaEnderecos: [
          { ...inBrasilia, sequencialEndereco: 2, logradouro: 'SQS 116 Bloco B, 304', cep: 70297410 },
          { ...inSaoPaulo, sequencialEndereco: 1, logradouro: 'Avenida Paulista, 1200, conjunto 81' },
        ],
      },
    },
    bank.actAs(bento.users[0], () => person(bento)),
    {
      nome: businesses.market.name,
      cnpj: Number(businesses.market.document),
      enderecos: {
        listaEnderecos: [{ ...inSaoPaulo, sequencialEndereco: 1, logradouro: 'Avenida Paulista, 120', complemento: 'Loja 4' }],
      },
    },
  ];
}

/**
 * Only aurora starts with the samples; other customers start with an empty list.
 */
const contactsOf = (bank: Bank, customer: Customer) =>
  customer.records('checkout contacts', (): Contact[] =>
    customer === bank.customers.aurora ? sampleContacts(bank).map((each, place) => ({ ...each, codigoPessoa: place + 1 })) : [],
  );

export function contactOf(bank: Bank, customer: Customer, fits: (contact: Contact) => boolean): Contact {
  const contact = contactsOf(bank, customer).find(fits);
  // The message has to contain CONTACT_NOT_FOUND, because existingContact recognizes a free
  // document by this code and treats other refusals as failures.
  if (!contact) throw refuse(422, `Contato não localizado (${operations.CONTACT_NOT_FOUND})`);
  return contact;
}

const numberOf = ({ codigoPessoa }: Contact) => ({ codigoPessoa });

export const answers = [
  answer(
    operations.getContactList,
    ({ bank, customer, body: { numeroOrdemContinuacao: from } }) => {
      // Sorts a copy by name, so the stored list keeps the order in which contacts were added.
      const all = [...contactsOf(bank, customer)].sort((one, other) => one.nome.localeCompare(other.nome));
      const page = all.slice(from, from + PAGE).map(({ codigoPessoa, nome }) => ({ codigoPessoa, nome }));
      return {
        listaPessoas: page.length > 0 ? page : undefined,
        numeroOrdemContinuacao: from + page.length,
        maisPessoas: all.length > from + PAGE ? ('S' as const) : ('N' as const),
      };
    },
    { fields: { numeroOrdemContinuacao: ANY } },
  ),
  answer(operations.getContactInfo, ({ bank, customer, body }) =>
    contactOf(bank, customer, (each) => each.codigoPessoa === body.codigoPessoa),
  ),
  answer(
    operations.getContactExistsCpf,
    ({ bank, customer, body }) => numberOf(contactOf(bank, customer, ({ cpf }) => cpf === body.cpf)),
    { fields: { cpf: ANY } },
  ),
  answer(
    operations.getContactExistsCnpj,
    ({ bank, customer, body }) => numberOf(contactOf(bank, customer, ({ cnpj }) => cnpj === body.cnpj)),
    { fields: { cnpj: ANY } },
  ),
  answer(operations.getDocumentName, ({ bank, body }) => ({
    nome: nameInRegister(bank, body.cpfCnpj),
  })),
  answer(operations.addContact, ({ bank, customer, body }) => {
    const all = contactsOf(bank, customer);
    if (!body.nome || !(body.cpf || body.cnpj)) throw refuse(422, 'Informe o nome e o documento do contato');
    // Compares the first document that isn't 0 or absent on each side, so a missing CPF never
    // makes two businesses look alike.
    if (all.some(({ cpf, cnpj }) => (cpf || cnpj) === (body.cpf || body.cnpj))) throw refuse(422, 'Este contato já existe');
    // Numbers follow the length of the list, which works because no answer here removes a contact.
    // The length is read before push adds the entry: with three contacts the new one gets 4, which
    // is also the length returned afterwards.
    all.push({ ...body, nome: body.nome.toUpperCase(), codigoPessoa: all.length + 1 });
    return { codigoPessoa: all.length };
  }),
];
