import type { Bank } from '../bank/bank';
import { type Customer, newCustomer, type Registration } from '../bank/customers';
import { openAccount } from '../bank/ledger';
import { issueCard } from '../bank/products/cards';
import { FIRST_CARD_ENDING } from '../samples';
import { packageOf } from './card-rows';
import { fileOf } from './file';
import type { OpeningRequest } from './requests';

function holderOf(request: OpeningRequest): Customer {
  const { applicant, company, known } = request;
  const person = { name: applicant.name, document: applicant.cpf, mci: String(applicant.mci) };
  if (!company) return known ?? newCustomer({ mode: 'NC', ...person });
  const [representative] = newCustomer({ mode: 'PF', ...person }).users;
  const users = [{ ...representative, key: company.key }];
  const { name, cnpj, mci } = company;
  return newCustomer({ mode: 'PJ', name, document: cnpj, mci: String(mci), users, feePackage: packageOf(request) });
}

function registrationOf(request: OpeningRequest): Registration {
  const { basic, maritalStatus, profession, occupation, home } = fileOf(request);
  return {
    birthDate: basic.dataNascimento,
    mother: basic.nomeMae,
    maritalStatus,
    profession,
    income: occupation?.valorRenda,
    home,
  };
}

/** Turns the applicant into a normal customer, once. Passwords that they weren't asked for are the usual ones of the sandbox. */
export function openCustomer(request: OpeningRequest, bank: Bank): Customer {
  if (request.customer) return request.customer;
  const { applicant, product, passwords, card, guardian } = request;
  const customer = holderOf(request);
  if (!request.known && !request.company) customer.registration = registrationOf(request);
  if (customer !== request.known) customer.isNewcomer = true;
  if (product.accountType) {
    if (customer.mode === 'NC') customer.mode = 'PF';
    openAccount({ owner: customer, ...request.account, type: product.accountType });
  }
  // The phone was released during the application. Like every newly released phone, it's restricted for a few days.
  customer.device = 'QUARENTENA';
  customer.phone = applicant.phone ?? customer.phone;
  customer.email = applicant.email ?? customer.email;
  for (const text of Object.values(passwords)) customer.users[0].passwords[text.length as 8] = { text, wrong: 0 };
  if (card) issueCard({ owner: customer, ending: FIRST_CARD_ENDING, ...card });
  if (guardian) customer.guardians.push(guardian);
  if (!Object.values(bank.customers).includes(customer)) bank.customers[customer.mci] = customer;
  request.customer = customer;
  return customer;
}
