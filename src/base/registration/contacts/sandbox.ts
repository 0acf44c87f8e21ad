import { SMS_CODE } from '@/base/device/sandbox';
import { type Answer, answer, type ContactKind, type Customer, contactsOf, keepContact, MAIN_CONTACT, refuse } from '@/sandbox';
import { addContact, confirmContact, deleteContact, findContacts, makeMainContact, resendContactCode } from './operations';

function find(customer: Customer, kind: ContactKind, number: number) {
  const contact = contactsOf(customer, kind).list.find(({ numeroSequencial }) => numeroSequencial === number);
  if (!contact) throw refuse(404, 'Contato não encontrado');
  return contact;
}

export const answers: Answer[] = [
  answer(findContacts, ({ body, customer }) => ({
    listaContato: contactsOf(customer, body.tipo).list.map((contact) => ({
      ...contact,
      ...(customer.mode === 'PJ' && body.tipo === 'telefone' && { codigoTipoTelefone: contact.textoContato.length > 10 ? 2 : 1 }),
      indicadorPrincipal: contact.textoContato === customer[MAIN_CONTACT[body.tipo]] ? ('S' as const) : ('N' as const),
    })),
  })),
  answer(addContact, ({ body, customer }) => {
    const contacts = contactsOf(customer, body.tipo);
    if (contacts.list.some(({ textoContato }) => textoContato === body.textoContato)) {
      throw refuse(422, 'Este contato já está no seu cadastro');
    }
    contacts.next = body.textoContato;
  }),
  answer(resendContactCode, () => {}),
  answer(confirmContact, ({ body, customer }) => {
    const contacts = contactsOf(customer, body.tipo);
    if (!contacts.next) throw refuse(422, 'Este código não vale mais', { providencia: 'Comece de novo.' });
    if (body.codigo !== SMS_CODE) throw refuse(403, 'Código incorreto', { providencia: 'Confira a última mensagem.' });
    keepContact(customer, body.tipo, contacts.next);
    contacts.next = undefined;
  }),
  answer(makeMainContact, ({ body, customer }) => {
    customer[MAIN_CONTACT[body.tipo]] = find(customer, body.tipo, body.numeroSequencial).textoContato;
  }),
  answer(deleteContact, ({ body, customer }) => {
    const contact = find(customer, body.tipo, body.numeroSequencial);
    if (contact.textoContato === customer[MAIN_CONTACT[body.tipo]]) {
      throw refuse(422, 'Este é o seu contato principal', { providencia: 'Escolha outro como principal antes de excluir.' });
    }
    const { list } = contactsOf(customer, body.tipo);
    list.splice(list.indexOf(contact), 1);
  }),
];
