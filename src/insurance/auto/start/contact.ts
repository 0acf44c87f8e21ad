/*
 * Turns the contacts known to the bank into choices for the contact screens, and sends the chosen
 * one to begin a quote. The choices and the secondary number pass through the same filter, so
 * neither can contain a number without its area code. The reply to beginQuote goes into the draft
 * as `cotacao`, from which the vehicle screen takes the quote number.
 */
import { isYes } from '@/core/text';
import { preferredFirst } from '../../quote/contacts/contacts';
import type { AutoDraft, ContactData } from '../draft';
import { sendCustomerData } from '../operations';
import type { ContactBody, CustomerContacts, WirePhone } from '../records';

const MOBILE = 3;

/** Old registrations may lack the area code. With that of another number, the insurer would call somebody else. */
const listedMobiles = ({ telefones }: CustomerContacts) =>
  (telefones?.listaTelefones ?? []).filter(
    (each) => each.listaCodigoLinhaComunicacao === MOBILE && each.listaNumeroDiscagemDiretaDistancia && each.listaNumeroTelefone,
  );

/** The insurer only accepts mobile numbers. */
export const mobilesOf = (known: CustomerContacts) =>
  preferredFirst(
    listedMobiles(known).map((item) => ({ ...contactOf(item), isPreferred: isYes(item.listaIndicadorPreferencial) })),
  );

/**
 * Area code 11 and number 987654321 give the phone '98765-4321' and the id '1198765-4321'. The
 * list screen compares this id with the contact in the draft, so the hyphen must match the one in
 * the form.
 */
function contactOf(item: WirePhone) {
  const ddd = String(item.listaNumeroDiscagemDiretaDistancia);
  const phone = String(item.listaNumeroTelefone).replace(/(\d{4})$/, '-$1');
  return { id: ddd + phone, label: `(${ddd}) ${phone}`, item: { ddd, phone } };
}

/**
 * The count decides: if it is missing or 0, the result is empty even if a list is present.
 */
export const emailsOf = ({ emails }: CustomerContacts) =>
  (emails?.quantidadeRegistro ?? 0) > 0 ? (emails?.listaEmail ?? []) : [];

/**
 * The area code and number come from the same entry, or both stay empty.
 */
export const firstContact = (known: CustomerContacts): ContactData => ({
  ddd: '',
  phone: '',
  ...mobilesOf(known).at(0)?.item,
  email: emailsOf(known).at(0) ?? '',
});

/**
 * The secondary number is the first listed mobile in the bank's order, which may equal the chosen
 * one. Without any, the chosen number is sent twice.
 */
export function contactBody({ ddd, phone, email }: ContactData, known: CustomerContacts): ContactBody {
  const number = phone.replaceAll('-', '');
  const second = listedMobiles(known).at(0);
  return {
    email,
    codigoDddTelefoneContato: ddd,
    numeroTelefoneContatoProposta: number,
    numeroTelefoneSecundario: second?.listaNumeroTelefone ?? number,
    codigoDddtelefoneSecundario: second?.listaNumeroDiscagemDiretaDistancia ?? ddd,
  };
}

/**
 * Needs the contact form to be done first.
 */
export async function beginQuote({ contactData, known = {} }: AutoDraft): Promise<Partial<AutoDraft>> {
  if (!contactData) throw new TypeError('No contact has been given');
  return { cotacao: await sendCustomerData(contactBody(contactData, known)) };
}
