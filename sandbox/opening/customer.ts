import { KovAccountType } from '@/core/accounts';
import { shift } from '@/core/date/shift';
import { describeDelivery } from '@/journeys/address/delivery';
import { moveTo } from '../bank/addresses';
import { askingPhone } from '../bank/asking';
import type { Bank } from '../bank/bank';
import { keepContact } from '../bank/contacts';
import { type Customer, newCustomer, type Registration, type User } from '../bank/customers';
import { type Account, openAccount } from '../bank/ledger';
import { endYouth } from '../bank/majority';
import { registeredAdult, registeredHome, registeredOffice, registeredYouth } from '../bank/people';
import { releasePhone } from '../bank/phone-release';
import { issueCard } from '../bank/products/cards';
import { beginPackage } from '../bank/products/fee-packages';
import { ship } from '../bank/products/shipments';
import { isDigital, packageOf, virtualCardOf } from './card-rows';
import { fileOf } from './file';
import { endOthers, type OpeningRequest, userOf } from './requests';

/** What a company's account pays without a balance if the company has asked for that, in cents. */
const ADVANCE = 50_000;

function holderOf(request: OpeningRequest): Customer {
  const { applicant, company, known } = request;
  const person = { name: applicant.name, document: applicant.cpf, mci: String(applicant.mci) };
  if (!company) return known ?? newCustomer({ mode: 'NC', ...person });
  const [representative] = newCustomer({ mode: 'PF', ...person }).users;
  const users = [{ ...representative, key: company.key }];
  const { name, cnpj, mci } = company;
  return newCustomer({ mode: 'PJ', name, document: cnpj, mci: String(mci), users });
}

/** Customers only have to tell what has changed. */
function registrationOf(request: OpeningRequest): Registration {
  const { maritalStatus, profession, occupation, home = registeredHome } = fileOf(request);
  const known: Registration = request.known?.registration ?? { home };
  return {
    ...known,
    maritalStatus: maritalStatus ?? known.maritalStatus,
    profession: profession ?? known.profession,
    income: occupation?.valorRenda ?? known.income,
  };
}

/** Not every application asks for the birthday and the mother. */
function birthOf(request: OpeningRequest): Pick<User, 'birthDate' | 'mother'> {
  const { guardian } = request;
  const registered = userOf(request) ?? (guardian ? registeredYouth() : registeredAdult);
  const { dataNascimento: birthDate = registered.birthDate, nomeMae: mother = registered.mother } = fileOf(request).basic;
  return { birthDate, mother };
}

/** Every personal account comes with a card. It's a debit card unless the applicant has chosen a credit card. */
function sendCard(request: OpeningRequest, owner: Customer, bank: Bank, orderedIn?: Account) {
  const { company, product, card: chosen } = request;
  const isYouth = product.accountType === KovAccountType.BROTAL;
  const debit = { name: isYouth ? 'Kovara Jovem' : 'Kovara Débito', limit: 0 };
  if (company || !(chosen || product.accountType)) return;
  const card = issueCard({ owner, orderedIn, ...(chosen ?? debit), isDigital: isDigital(request) });
  if (!product.accountType) {
    const expires = shift(bank.clock.now(), 1, 'y');
    const terms = { nickname: 'Compras pela internet', limit: card.limit, purchaseLimit: 0, purchases: 0, expires, recurs: true };
    card.extras.push({ ...virtualCardOf(request), terms });
  }
  if (card.isDigital) return;
  const { delivery, home, cardName: bearer = owner.mainHolder.name } = fileOf(request);
  const to = delivery ?? home;
  ship(bank, { card, bearer, address: to ? describeDelivery({ ...to }) : 'Agência de relacionamento' });
  card.awaitsRelease = true;
}

/** Turns the applicant into a normal customer, once. Passwords that they weren't asked for are the usual ones of the sandbox. */
export function openCustomer(request: OpeningRequest, bank: Bank): Customer {
  const user = userOf(request);
  return request.customer ?? (user ? bank.actAs(user, () => open(request, bank)) : open(request, bank));
}

function open(request: OpeningRequest, bank: Bank): Customer {
  const { applicant, product, passwords, guardian } = request;
  const customer = holderOf(request);
  const user = (customer === request.known && userOf(request)) || customer.users[0];
  if (request.company) customer.registration = { home: registeredOffice };
  else {
    customer.registration = registrationOf(request);
    if (!request.known) endOthers(bank, request);
  }
  if (customer !== request.known) {
    Object.assign(customer, { isNewcomer: true, hasOnePhone: true });
    Object.assign(customer.users[0], birthOf(request));
  }
  let account: Account | undefined;
  if (product.accountType) {
    if (customer.mode === 'NC') customer.mode = 'PF';
    const overdraft = request.company?.wantsAdvance ? ADVANCE : 0;
    const holder = customer.users.length > 1 ? user : undefined;
    account = openAccount({ owner: customer, holder, ...request.account, type: product.accountType, overdraft });
    if (request.company) beginPackage(bank, account, packageOf(request));
  }
  // New customers have released this phone during their application. Who is already one may have several: only after a login the bank knows
  // which one this is, and if it was released before, its limit doesn't fall again.
  const isThisPhoneNew = customer !== request.known || (askingPhone(customer) && customer.device === 'NAO_AUTORIZADO');
  if (isThisPhoneNew) releasePhone(bank.clock, customer);
  const { phone = customer.phone, email = customer.email } = applicant;
  if (customer === request.known) {
    keepContact(customer, 'telefone', phone, { isMain: true });
    if (email) keepContact(customer, 'email', email, { isMain: true });
    const { home } = fileOf(request);
    if (home && !home.codigoSequencialEndereco) moveTo(customer, home);
  } else Object.assign(customer, { phone, email });
  for (const text of Object.values(passwords)) user.passwords[text.length as 8] = { text, wrong: 0 };
  sendCard(request, customer, bank, account);
  if (guardian) {
    customer.guardians.push(guardian);
    endYouth(bank, customer);
  }
  // With the number alone, they would come before everybody who was here first, and get their Pix keys, for example.
  if (!Object.values(bank.customers).includes(customer)) bank.customers[`new ${customer.mainHolder.mci}`] = customer;
  request.customer = customer;
  return customer;
}
