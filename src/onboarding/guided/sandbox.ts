import {
  type Bank,
  checkCode,
  drawPdf,
  type OpeningRequest,
  openings,
  type Product,
  refuse,
  type Session,
  sendCode,
} from '@/sandbox';
import type { Access } from './access';

/** An applicant in one of the journeys that use a token. */
export interface Guest {
  cpf: string;
  name: string;
  phone?: string;
  email?: string;
  /** The steps that have been completed. */
  done: Set<string>;
  /** The applicant's own data. */
  file?: Partial<ReturnType<typeof openings.fileOf>>;
  isApproved?: boolean;
  /** The phone on which they have last entered a code. Only there does the bank greet them by their name, and go on with their account. */
  visitor?: string;
  /** Set once an account has been reserved. */
  request?: OpeningRequest;
}

/** An applicant's visit on one phone. */
export interface Stay {
  guest: Guest;
  /** The applicant has entered the code sent to their phone. */
  isProven: boolean;
}

const staysOf = (bank: Bank) => bank.records('stays of applicants', () => new Map<string, Stay>());

export function beginStay(bank: Bank, guest: Guest): string {
  const token = crypto.randomUUID();
  staysOf(bank).set(token, { guest, isProven: false });
  return token;
}

export function stayOf({ bank, body }: { bank: Bank; body: Access }): Stay {
  const stay = staysOf(bank).get(body.accToken);
  if (!stay) throw refuse(422, 'Sua sessão terminou', { providencia: 'Comece de novo pelo seu CPF.' });
  return stay;
}

export function provenGuest(visit: { bank: Bank; body: Access }): Guest {
  const { guest, isProven } = stayOf(visit);
  if (!isProven) throw refuse(403, 'Confirme seu celular para continuar');
  return guest;
}

const purposeOf = ({ cpf }: Guest) => `the application of ${cpf}`;

export const sendProof = (bank: Bank, guest: Guest) => sendCode(bank, purposeOf(guest));

/** Shorter codes are the first digits of the sandbox's usual one. */
export function prove({ bank, session }: { bank: Bank; session: Session }, stay: Stay, code: string, length?: number): void {
  checkCode(bank, purposeOf(stay.guest), code, length);
  stay.isProven = true;
  stay.guest.visitor = session.visitor();
}

export function checkNoAccount(bank: Bank, cpf: string): void {
  if (bank.findCustomer(cpf)?.accounts.length)
    throw refuse(422, 'Você já tem conta no Kov', { providencia: 'Entre com agência e conta.' });
}

export function requestFor(bank: Bank, guest: Guest, product: Product): OpeningRequest {
  const { cpf, name, phone, email } = guest;
  // The applicant may have opened an account since, for example on another phone. This one would replace its passwords.
  if (!guest.request?.customer) checkNoAccount(bank, cpf);
  if (!guest.request || guest.request.isCancelled) {
    guest.request = openings.begin(bank, { ...product, tasks: [] }, { cpf, name, phone, email });
  }
  guest.request.visitor = guest.visitor;
  Object.assign(openings.fileOf(guest.request), guest.file);
  return guest.request;
}

export const drawTerm = (bank: Bank, title: string, holder: string) =>
  drawPdf({
    title,
    issuedAt: bank.clock.now(),
    blocks: [{ facts: [{ label: 'Titular', value: holder }] }, { text: 'Documento de exemplo, sem valor legal.' }],
  });
