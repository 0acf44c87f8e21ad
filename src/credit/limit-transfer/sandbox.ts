/*
 * Carries out a limit transfer in the sandbox by lowering the overdraft of the current account and
 * raising the line's added limit by the same amount. The checks come before both changes, so a
 * refused transfer leaves no trace.
 */
import { ANY, answer, cents, checkArrears, currentAccountOf, drawPdf, reais, refuse, writeMoney } from '@/sandbox';
import { clausesOf } from '../authorisation/sandbox';
import { addedLimitsOf, findLine, limitLeft, revolvingLimitOf } from '../lines/sandbox';
import { transferLimit } from './operations';

export const answers = [
  answer(
    transferLimit,
    async ({ bank, customer, body }) => {
      const issuedAt = bank.clock.now();
      const line = findLine(customer, issuedAt, body);
      const amount = cents(body.valorTransferencia);
      if (!clausesOf(customer).areSigned) throw refuse(422, 'Aceite as cláusulas gerais antes de transferir');
      checkArrears(customer, issuedAt);
      const account = currentAccountOf(customer);
      // Written as a negated comparison so that NaN is refused as well, which amount <= 0 would
      // let through.
      if (!account || !line.takesLimit || !(amount > 0) || amount > revolvingLimitOf(customer, issuedAt))
        throw refuse(422, 'Limite indisponível');
      account.overdraft -= amount;
      const added = addedLimitsOf(customer);
      // Earlier transfers to the line are kept: 60,000 cents after 100,000 make 160,000.
      added[line.code] = (added[line.code] ?? 0) + amount;
      const facts = [
        { label: 'De', value: 'Cheque especial' },
        { label: 'Para', value: line.name },
      ];
      const receipt = {
        title: 'Transferência de limite',
        amount: writeMoney(amount),
        blocks: [{ facts }],
        issuedAt,
      };
      // Computed after the change above, so the limit in the answer already includes the
      // transferred amount.
      return { valorLimiteDisponivel: reais(limitLeft(line, customer, issuedAt)), base64Comprovante: await drawPdf(receipt) };
    },
    { fields: { codigoLinhaCredito: ANY, valorTransferencia: ANY } },
  ),
];
