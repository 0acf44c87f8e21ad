import { flag } from '@/core/text';
import { ANY, answer, type Customer, contactsOf, contactTextsOf, keepContact, refuse } from '@/sandbox';
import { deliveryAddressesOf } from '../delivery/sandbox';
import {
  createEmailRequest,
  deleteEmailRequest,
  type EmailChange,
  getAddress,
  getEmailsRequest,
  getPhone,
  updateEmailRequest,
} from './operations';

const emailsOf = (customer: Customer) => contactsOf(customer, 'email').list;
const permissionsOf = ({ records }: Customer) => records('e-mail permissions', () => new Map<number, number[]>());

function find(customer: Customer, number: number) {
  const email = emailsOf(customer).find(({ numeroSequencial }) => numeroSequencial === number);
  if (!email) throw refuse(404, 'E-mail não encontrado');
  return email;
}

function write(customer: Customer, { textoEmail, preferencial, listaPermissao }: EmailChange, known?: ReturnType<typeof find>) {
  const emails = emailsOf(customer);
  if (emails.some((other) => other !== known && other.textoContato === textoEmail)) {
    throw refuse(422, 'Este e-mail já está no seu cadastro');
  }
  const email = keepContact(customer, 'email', textoEmail, { former: known?.textoContato, isMain: preferencial });
  if (listaPermissao) permissionsOf(customer).set(email.numeroSequencial, listaPermissao);
}

export const answers = [
  answer(getAddress, ({ customer }) => deliveryAddressesOf(customer)),
  answer(getPhone, ({ customer }) => contactTextsOf(customer, 'telefone').map((numeroTelefone) => ({ numeroTelefone }))),
  answer(getEmailsRequest, ({ customer }) => ({
    listaEmail: emailsOf(customer).map(({ numeroSequencial, textoContato }) => ({
      codigoSequencia: numeroSequencial,
      textoEmail: textoContato,
      indicadorEmailPreferencial: flag(textoContato === customer.email),
      listaPermissao: permissionsOf(customer).get(numeroSequencial),
    })),
  })),
  answer(createEmailRequest, ({ customer, body }) => write(customer, body), { fields: { textoEmail: ANY } }),
  answer(updateEmailRequest, ({ customer, body }) => write(customer, body, find(customer, body.codigoSequencial)), {
    fields: { codigoSequencial: ANY, textoEmail: ANY },
  }),
  answer(deleteEmailRequest, ({ customer, body }) => {
    const email = find(customer, body.codigoSequencial);
    if (email.textoContato === customer.email) throw refuse(422, 'Este é o seu e-mail principal');
    emailsOf(customer).splice(emailsOf(customer).indexOf(email), 1);
  }),
];
