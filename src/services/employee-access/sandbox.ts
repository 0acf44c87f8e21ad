/*
 * Plays the bank's part for the employee look-up and for both lists of impediments. Requests with
 * an employee number go through `employeeOf`, which refuses numbers that belong to someone else.
 */
import { ownData } from '@/base/registration/personal-data/sandbox';
import { type Answer, answer, type Customer, type Employee, refuse } from '@/sandbox';
import { findEmployee, listImpediments, listPositionImpediments } from './operations';

/** The employee behind this login. Refuses employee numbers of anyone else. */
export function employeeOf({ employee }: Customer, registration?: string): Employee {
  if (!employee) throw refuse(403, 'Este serviço é só para quem trabalha no banco');
  if (registration !== undefined && registration !== employee.registration) throw refuse(403, 'Esta matrícula não é a sua');
  return employee;
}

export const answers: Answer[] = [
  answer(findEmployee, ({ asker: { name, document }, customer }) => {
    const { employee } = customer;
    if (!employee) return {};
    const { nomeSocial } = ownData(customer);
    const { registration: matricula, identityCard: rg } = employee;
    return { empregado: { matricula, nomeCivil: name, nomeSocial, cpf: document, rg } };
  }),
  answer(listImpediments, ({ customer, body }) => {
    const { advances } = employeeOf(customer, body.matricula);
    // An advance is running as long as one of its instalments has no `paidOn`. With two running
    // the answer stays empty, with three the impediment is reported.
    const running = advances.filter(({ instalments }) => instalments.some(({ paidOn }) => !paidOn));
    if (running.length < MOST_ADVANCES) return {};
    return { impedimentos: [{ codigo: 1, mensagem: `Você já tem ${running.length} adiantamentos em andamento.` }] };
  }),
  answer(listPositionImpediments, ({ customer, body }) => {
    // Called only for its refusal, since the position never causes an impediment here.
    employeeOf(customer, body.matricula);
    return {};
  }),
];

const MOST_ADVANCES = 3;
