/*
 * Works out which statement tabs a customer gets, in display order, from the kind of user, the
 * account mode and a pilot.
 */
import { modeOf } from '@/core/accounts';
import { inPilot } from '@/core/features';
import { KovUser } from '@/core/user';
import { PILOT_APP_CONSTANTS } from '../pilots';

const corrente = { key: '0', kind: 'Checking', title: 'CONTA CORRENTE', trackingName: 'AccountStatement' } as const;
const cartoes = { key: '1', kind: 'CreditCard', title: 'FATURA DO CARTÃO', trackingName: 'BillView' } as const;
const poupanca = { key: '2', kind: 'Saving', title: 'POUPANÇA', trackingName: 'AccountSaving' } as const;
const salario = { key: '3', kind: 'Salary', title: 'CONTA SALÁRIO', trackingName: 'AccountStatementSalary' } as const;

/** The tabs for this customer. */
export function getRoutes() {
  // Comes before the savings check, so it wins when both would hold.
  if (KovUser.isPJ() || KovUser.isBrotal() || modeOf(KovUser.account) === 'AAI') return [corrente];
  if (KovUser.isContaPoupanca()) return [poupanca, cartoes];
  // The salary tab goes last, so the other three keep positions 0 to 2 whether or not the pilot is
  // on.
  return [corrente, cartoes, poupanca, ...(inPilot(PILOT_APP_CONSTANTS.SALARY_STATEMENT) ? [salario] : [])];
}
