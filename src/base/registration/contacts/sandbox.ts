/*
 * Plays the bank's side of the contact requests on the sandbox's customers. Adding takes two
 * steps: the new text waits in contacts.next while a code is sent, and only a confirmed code moves
 * it into the list. The main contact isn't marked in the list but kept as a text on the customer,
 * and the answers compare against it.
 */
import {
  type Answer,
  answer,
  CATEGORIES,
  type ContactKind,
  type Customer,
  checkCode,
  contactsOf,
  dayText,
  keepContact,
  MAIN_CONTACT,
  notify,
  type Party,
  provesFrom,
  refuse,
  sendCode,
} from '@/sandbox';
import { addContact, confirmContact, deleteContact, findContacts, makeMainContact, resendContactCode } from './operations';

/**
 * Returns the object in the list itself, not a copy, which deleting relies on. An unknown number
 * ends the request with a 404.
 */
function find(customer: Customer, kind: ContactKind, number: number) {
  const contact = contactsOf(customer, kind).list.find(({ numeroSequencial }) => numeroSequencial === number);
  if (!contact) throw refuse(404, 'Contato não encontrado');
  return contact;
}

/**
 * Sending, resending and checking must all use this same text. It includes the kind, so a code for
 * a new e-mail has another purpose than one for a new phone.
 */
const purposeOf = (kind: ContactKind, { mci }: Party) => `the new ${kind} of ${mci}`;

/**
 * For companies the phone type follows from the length: "61999990000" has 11 digits and gets 2, a
 * number with 10 digits gets 1.
 */
export const answers: Answer[] = [
  answer(findContacts, ({ body, customer }) => ({
    listaContato: contactsOf(customer, body.tipo).list.map((contact) => ({
      ...contact,
      ...(customer.mode === 'PJ' && body.tipo === 'telefone' && { codigoTipoTelefone: contact.textoContato.length > 10 ? 2 : 1 }),
      indicadorPrincipal: contact.textoContato === customer[MAIN_CONTACT[body.tipo]] ? ('S' as const) : ('N' as const),
    })),
  })),
  answer(addContact, ({ body, bank, customer, asker }) => {
    const contacts = contactsOf(customer, body.tipo);
    if (contacts.list.some(({ textoContato }) => textoContato === body.textoContato)) {
      throw refuse(422, 'Este contato já está no seu cadastro');
    }
    sendCode(bank, purposeOf(body.tipo, asker));
    // There is one waiting place for each kind, so a second request replaces the first.
    contacts.next = body.textoContato;
  }),
  answer(resendContactCode, ({ body, bank, asker }) => sendCode(bank, purposeOf(body.tipo, asker))),
  answer(confirmContact, ({ body, bank, customer, asker }) => {
    const contacts = contactsOf(customer, body.tipo);
    if (!contacts.next) throw refuse(422, 'Este código não vale mais', { providencia: 'Comece de novo.' });
    // Must come before keepContact, so that a refused code adds nothing.
    checkCode(bank, purposeOf(body.tipo, asker), body.codigo);
    const contact = keepContact(customer, body.tipo, contacts.next);
    // Makes a second confirmation fail with the 422 above.
    contacts.next = undefined;
    // The waiting period and the notice below are only for phones.
    if (body.tipo === 'email') return;
    contact.provesFrom = provesFrom(bank.clock);
    notify(bank, customer, {
      ...CATEGORIES.notice,
      titulo: 'Celular novo no seu cadastro',
      mensagem: `A partir de ${dayText(contact.provesFrom)}, o celular com final ${contact.textoContato.slice(-4)} confirma que é você. Se não foi você, ligue para 0800 404 0001.`,
      opens: { opr: customer.mode === 'PJ' ? 'RegistrationHomeScreen' : 'ProfileMenu' },
    });
  }),
  answer(makeMainContact, ({ body, bank, customer }) => {
    const { textoContato, provesFrom } = find(customer, body.tipo, body.numeroSequencial);
    // Contacts without provesFrom, such as newly confirmed e-mails, can become the main one at
    // once.
    if (provesFrom && bank.clock.now() < provesFrom) {
      throw refuse(422, 'Este celular é novo no seu cadastro', {
        providencia: `Por segurança, ele só pode ser o principal a partir de ${dayText(provesFrom)}.`,
      });
    }
    customer[MAIN_CONTACT[body.tipo]] = textoContato;
  }),
  answer(deleteContact, ({ body, customer }) => {
    const contact = find(customer, body.tipo, body.numeroSequencial);
    if (contact.textoContato === customer[MAIN_CONTACT[body.tipo]]) {
      throw refuse(422, 'Este é o seu contato principal', { providencia: 'Escolha outro como principal antes de excluir.' });
    }
    const { list } = contactsOf(customer, body.tipo);
    // Finds the contact by identity. With a copy indexOf would give -1, and splice would remove
    // the last contact instead.
    list.splice(list.indexOf(contact), 1);
  }),
];
