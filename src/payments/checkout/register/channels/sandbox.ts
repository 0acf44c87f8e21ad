// A charge as a Pix code, slip or link. Pix and slips are paid in their own areas, from where the payments are imported.
import { DateUtil } from '@/core/date';
import { codeOf, hasKey, issue } from '@/pix/charges/record/sandbox';
import { asPerson } from '@/pix/shared/sandbox';
import { type Bank, LINK_PAGE, refuse, type Slip } from '@/sandbox';
import { PAYMENT_TYPE } from '../../shared/codes';
import { type Charge, checkPayable, notePix, noteSlip } from '../sandbox';

/** The operation that opens the payer's screens. */
export const PAY_OPERATION = 'CCK';

export const linkOf = ({ number }: Charge) =>
  LINK_PAGE + btoa(`rn=${JSON.stringify({ opr: PAY_OPERATION, solicitationNumber: number })}`);

/** The code as text, for copying or for drawing a QR code. */
export function pixCodeOf(bank: Bank, charge: Charge): string {
  checkPayable(bank, charge);
  const { receiver, name, amount, isSingle, due, lastDay, debtor, pixKey } = charge;
  if (!receiver.account || !charge.kinds.includes(PAYMENT_TYPE.PIX)) throw refuse(422, 'Esta cobrança não aceita Pix');
  const payee = asPerson(bank, receiver.account);
  charge.pix ??= issue(bank, {
    payee,
    key: pixKey ?? payee.keys[0],
    name,
    amount,
    isSingle,
    debtor,
    due: due && { ...due, lastDay: lastDay ?? DateUtil.addDays(due.day, 365), rebate: 0 },
    expiresAt: lastDay && new Date(new Date(lastDay).setHours(23, 59, 59)),
    onPaid: (payment) => notePix(bank, charge, payment),
  });
  if (!hasKey(bank, charge.pix)) {
    throw refuse(422, 'A chave desta cobrança não recebe mais Pix', {
      providencia: 'Para pagar por Pix, é preciso uma nova cobrança.',
    });
  }
  return codeOf(charge.pix);
}

export function slipOf(bank: Bank, charge: Charge): Slip {
  checkPayable(bank, charge);
  const { receiver, amount, due } = charge;
  if (!due || !charge.kinds.includes(PAYMENT_TYPE.BOLETO)) throw refuse(422, 'Esta cobrança não aceita boleto');
  charge.slip ??= bank.slips.issue({
    issuer: receiver,
    payer: bank.findCustomer(charge.debtor?.document),
    debtor: bank.findParty(charge.debtor?.document),
    amount,
    due: due.day,
    lastDay: charge.lastDay,
    discounts: due.discounts,
    fine: due.fine,
    monthlyInterest: due.interest,
    onPaid: (paid) => noteSlip(bank, charge, paid),
  });
  return charge.slip;
}
