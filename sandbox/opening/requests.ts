import { shift } from '@/core/date/shift';
import { calculateModElevenDigit } from '@/core/text/account-number';
import { actor, nowAsks } from '../bank/asking';
import type { Bank } from '../bank/bank';
import { type Customer, registeredName, type User } from '../bank/customers';
import { nextMidnight } from '../bank/days';
import type { Card } from '../bank/products/cards';
import { createRecords, type Records } from '../bank/records';
import { refuse } from '../bank/requests/refuse';
import type { Session } from '../bank/requests/session';
import { awaitsProof, isIdentified } from './file';
import type { Product } from './products';

export interface Applicant {
  cpf: string;
  name: string;
  mci: number;
  /** Area code and number, only digits. */
  phone?: string;
  email?: string;
  /** "31.12.1990" */
  birthDate?: string;
  isStudent?: boolean;
}

/** An application for an account. Each step stores its data here, and at the end it becomes a customer. */
export interface OpeningRequest {
  protocol: number;
  product: Product;
  /** For a company, this is its representative. */
  applicant: Applicant;
  company?: { cnpj: string; name: string; mci: number; key: string; wantsAdvance?: boolean };
  guardian?: User;
  /** The CPF of the adult whom the young customer has asked for consent. */
  guardianCpf?: string;
  /** Reserved at the beginning, because the passwords belong to an account. */
  account: { branch: string; number: string };
  /** By number of digits. */
  passwords: { 8?: string; 6?: string; 4?: string };
  /** The chosen card. `limit` is in cents. */
  card?: Pick<Card, 'name' | 'limit'> & Partial<Pick<Card, 'dueDay' | 'annuity' | 'points' | 'insuresTravels'>>;
  features: Set<number>;
  /** By the task's code. Tasks that aren't in the map are pending. */
  states: Map<number, number>;
  /** The applicant left and has returned. */
  isResumed: boolean;
  /** The only visitor who can go on with it. Others have to prove first that they are the applicant (`admit`). */
  visitor?: string;
  /** The code of the task with which a new visitor has to prove that. */
  proof?: number;
  /** The application ends unless the account is open by then. */
  lastDay?: Date;
  isCancelled: boolean;
  /** Set if the applicant was already a customer. */
  known?: Customer;
  /** Set when the account has been opened. */
  customer?: Customer;
  /** Data that single steps need. */
  records: Records;
}

export const requestsOf = (bank: Bank) => bank.records<OpeningRequest[]>('account openings', () => []);

/** A person's application stays open until they have seen the result. Products without tasks belong to other journeys. */
const isOpen = ({ isCancelled, customer, company, product, states }: OpeningRequest) =>
  product.tasks.length > 0 &&
  !isCancelled &&
  !(customer && (company || states.has(product.tasks[product.tasks.length - 1].task.code)));

/** The open applications for this CPF or CNPJ, newest last. */
export const allOpen = (bank: Bank, document: string | number) =>
  requestsOf(bank).filter((each) => isOpen(each) && Number(each.company?.cnpj ?? each.applicant.cpf) === Number(document));

export const findOpen = (bank: Bank, document: string | number) => allOpen(bank, document).at(-1);

/** Applicants have a name even if the sandbox doesn't know them. */
export const applicantName = (bank: Bank, cpf: string) => registeredName(bank, cpf) ?? 'Joana Reis';

export const toldName = (request: OpeningRequest) => (isIdentified(request) ? request.applicant.name : undefined);

/** Starts an application. A company also gets its customer number and its user key. */
export function begin(bank: Bank, product: Product, person: Omit<Applicant, 'mci'>, company?: { cnpj: string; name: string }) {
  const count = requestsOf(bank).length + 1;
  const known = bank.findCustomer(person.cpf);
  const user = known?.users.find(({ cpf }) => cpf === person.cpf);
  // Youth accounts are only for people whom the bank doesn't know yet.
  if (known?.guardians.length) throw refuse(422, 'Este pedido é para maiores de 18 anos');
  const former = requestsOf(bank).find(({ applicant }) => applicant.cpf === person.cpf)?.applicant;
  const request: OpeningRequest = {
    protocol: 20_261_000 + count,
    product,
    applicant: {
      ...person,
      mci: Number(user?.mci ?? former?.mci ?? 710_000_000 + count),
      name: user?.name ?? person.name,
    },
    company: company && { ...company, mci: 720_000_000 + count, key: `KE${200_000 + count}` },
    account: { branch: '1234-5', number: `${70_000 + count}-${calculateModElevenDigit(70_000 + count)}` },
    passwords: {},
    features: new Set(),
    states: new Map(),
    isResumed: false,
    lastDay: product.daysToOpen ? shift(bank.clock.now(), product.daysToOpen, 'd') : undefined,
    isCancelled: false,
    known,
    records: createRecords(),
  };
  requestsOf(bank).push(request);
  const end = () => {
    if (!request.customer) request.isCancelled = true;
  };
  if (request.lastDay) bank.clock.at(nextMidnight(request.lastDay), end);
  return request;
}

/** Whom the bank already knows: in a joint account, it's the holder who applies. */
export const userOf = ({ known, applicant }: OpeningRequest) => known?.users.find(({ cpf }) => cpf === applicant.cpf);

// Different services use different names for the same field.
const PROTOCOL = /^(numeroProtocolo(SolicitacaoConta|Solicitacao|AberturaConta|Produto|Entrega)?|codigoProtocoloOnboarding)$/;
const PERSON = /^(codigoCliente(Operador|Consultar|Representante)?|mci|mciPF)$/;

export const isOpenTo = (session: Session, { visitor }: OpeningRequest) => !visitor || visitor === session.visitor();

interface Asking {
  bank: Bank;
  body: unknown;
  session: Session;
}

/** The application, for whoever has proved that it's theirs. */
export function requestOf(visit: Asking): OpeningRequest {
  const request = anyRequestOf(visit);
  if (isIdentified(request)) return request;
  throw refuse(403, 'Confirme antes que é você', { providencia: 'Para continuar, comece de novo pelo CPF.' });
}

/** For the first steps, before customers have proved who they are. These steps tell nothing about them. */
export function earlyRequestOf(visit: Asking): OpeningRequest {
  const request = anyRequestOf(visit);
  return request.known ? request : requestOf(visit);
}

/**
 * Finds the application by its protocol number or, if the request doesn't contain one, by the customer number of the applicant or
 * the company. The answer is then about the applicant, whoever has logged in, and also if nobody has. Only for whatever leads to that proof,
 * also on another phone: it must neither tell nor change what the applicant has entered.
 */
export function anyRequestOf({ bank, body, session }: Asking): OpeningRequest {
  const given = (name: RegExp) => Object.entries(body ?? {}).flatMap(([key, value]) => (name.test(key) && Number(value)) || []);
  const [protocols, people] = [given(PROTOCOL), given(PERSON)];
  const found = requestsOf(bank).filter(({ protocol, applicant, company }) =>
    protocols.length > 0 ? protocols.includes(protocol) : people.some((mci) => mci === applicant.mci || mci === company?.mci),
  );
  const request = found.findLast((each) => !each.isCancelled && isOpenTo(session, each)) ?? found.at(-1);
  if (!request) throw refuse(404, 'Pedido não encontrado');
  if (request.isCancelled) throw refuse(422, 'Este pedido foi cancelado');
  if (!isOpenTo(session, request)) {
    throw refuse(403, 'Este pedido continua em outro aparelho', {
      providencia: 'Para continuar neste, comece de novo pelo CPF.',
    });
  }
  const user = userOf(request);
  if (user && actor() !== user) nowAsks(user);
  return request;
}

export function cancel(request: OpeningRequest): void {
  if (request.customer) throw refuse(422, 'A conta deste pedido já foi aberta');
  if (awaitsProof(request)) {
    throw refuse(403, 'Só quem fez o pedido pode cancelar', { providencia: 'Continue o pedido e confirme que é você.' });
  }
  request.isCancelled = true;
}

/**
 * For somebody whom the bank didn't know before. They begin their other applications again, and prove their identity then. Otherwise each
 * application would create another customer in place of the first one, and set their passwords.
 */
export function endOthers(bank: Bank, opened: OpeningRequest): void {
  for (const request of requestsOf(bank)) {
    const isOfSame = !request.company && request.applicant.cpf === opened.applicant.cpf;
    if (isOfSame && request !== opened && !request.customer) request.isCancelled = true;
  }
}

/** The data that the app stores about the application. Pictures of documents use the same protocol number. */
export const describe = (request: OpeningRequest) => ({
  numeroProtocoloSolicitacaoConta: request.protocol,
  numeroProtocoloSolicitacaoImagem: request.protocol,
  codigoCliente: request.applicant.mci,
  numeroCpfSolicitacao: request.applicant.cpf,
  nomeClienteSolicitacao: toldName(request),
  codigoProdutoOferta: request.product.code,
  nomeProdutoOferta: request.product.name,
});
