/*
 * Holds the sample bank's branches and hands out appointments at them. Free hours aren't stored:
 * they are worked out from the visits in the customers' own lists, so adding a visit there is what
 * takes its hour. Booking asks for the free hours again before it adds anything, and a refusal
 * leaves the lists as they were.
 */
import { DateUtil } from '@/core/date';
import { isBankingDay } from '@/core/date/banking-days';
import { ofAllHolders } from './asking';
import type { Customer } from './customers';
import { refuse } from './requests/refuse';

export interface Branch {
  codigoAgencia: number;
  /** The branch's number in the bank's organisation. */
  codigoUor: number;
  nomeAgencia: string;
  textoEndereco: string;
  latitude: number;
  longitude: number;
  /** The number of people in the queue. */
  waiting: number;
}

/**
 * The organisation number is derived from the branch number: 1234 becomes 481234.
 */
const branch = (
  number: number,
  nomeAgencia: string,
  textoEndereco: string,
  place: [number, number],
  waiting: number,
): Branch => ({
  codigoAgencia: number,
  codigoUor: 480_000 + number,
  nomeAgencia,
  textoEndereco,
  latitude: place[0],
  longitude: place[1],
  waiting,
});

export const branches = [
  branch(1234, 'Asa Norte', 'SCN Quadra 2, Brasília', [-15.785, -47.884], 9),
  branch(3021, 'Asa Sul', 'SCS Quadra 6, Brasília', [-15.799, -47.889], 3),
  branch(2210, 'Lago Norte', 'SHIN CA 5, Brasília', [-15.719, -47.881], 1),
  branch(4087, 'Taguatinga Centro', 'Avenida Comercial 120, Taguatinga', [-15.833, -48.056], 14),
  branch(5150, 'Savassi', 'Rua Pernambuco 900, Belo Horizonte', [-19.938, -43.935], 5),
  // Two branches in different cities have the same name.
  branch(6012, 'Centro', 'Praça da Sé 40, São Paulo', [-23.55, -46.633], 12),
  branch(7431, 'Centro', 'Rua XV de Novembro 210, Curitiba', [-25.429, -49.271], 6),
];

/** The account manager of all sample customers. */
export const MANAGER = { name: 'Sílvia Prates', registration: '4410927', phone: '(61) 4004-0123' };

export interface BranchVisit {
  number: number;
  codigoUor: number;
  /** "DD.MM.YYYY" */
  day: string;
  /** "10:30" */
  hour: string;
  withManager: boolean;
  hasArrived: boolean;
}

/**
 * Days are compared as text, so each visit must have its day in exactly this format.
 */
export const VISIT_DAY = 'DD.MM.YYYY';
const HOURS = ['10:00', '10:30', '11:00', '11:30', '13:00', '13:30', '14:00', '14:30', '15:00', '15:30'];
const MANAGER_HOURS = ['10:30', '14:00', '15:00'];

/** The free times of a working day, every half hour. The account manager has only a few. */
export function freeHours({ customers }: { customers: Record<string, Customer> }, day: string, withManager = false): string[] {
  if (!isBankingDay(DateUtil.newDate(day))) return [];
  // Neither the branch nor the manager is compared here, so a visit takes its hour at every branch
  // and from both lists.
  const booked = Object.values(customers)
    .flatMap((customer) => ofAllHolders(customer, ({ visits }) => visits))
    .filter((visit) => visit.day === day);
  // If 14:00 is booked, the manager has 10:30 and 15:00 left.
  return (withManager ? MANAGER_HOURS : HOURS).filter((hour) => !booked.some((visit) => visit.hour === hour));
}

/**
 * Kept for the sample visit. The counter is raised before use, so the first booked visit gets
 * 70402.
 */
const FIRST = 70_401;
let visits = FIRST;

type Wish = Pick<BranchVisit, 'codigoUor' | 'day' | 'hour' | 'withManager'>;

export function bookVisit(bank: { customers: Record<string, Customer> }, customer: Customer, wish: Wish): BranchVisit {
  // This also refuses hours outside the list, such as 10:00 with the manager, and any hour on a
  // day without banking.
  if (!freeHours(bank, wish.day, wish.withManager).includes(wish.hour)) {
    throw refuse(422, 'Este horário acabou de ser ocupado', { providencia: 'Escolha outro horário.' });
  }
  const visit = { ...wish, number: ++visits, hasArrived: false };
  customer.visits.push(visit);
  return visit;
}

/**
 * Skips the check for free hours, so the visit exists even if today is a weekend or holiday.
 */
export function bookSampleVisit({ visits: booked }: Customer, today: Date) {
  const day = DateUtil.format(today, VISIT_DAY);
  booked.push({ number: FIRST, codigoUor: branches[0].codigoUor, day, hour: '15:30', withManager: false, hasArrived: false });
}
