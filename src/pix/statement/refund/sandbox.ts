import { ANY, type Answer, answer, cents, formatCents, pixWords, refuse } from '@/sandbox';
import { consultRefund } from '../../payment/operations';
import { consult } from '../../payment/sandbox';
import { isInUse, isReceivedBy, leftToRefund, transferOf } from '../transfers/sandbox';

export const answers: Answer[] = [
  answer(
    consultRefund,
    (visit) => {
      const { body, bank, customer, account } = visit;
      const original = transferOf(visit, body.identificadorPagamentoOriginal ?? '');
      const isCash = body.indicadorDevolucaoRetirada === 'S';
      function check() {
        const left = leftToRefund(bank, original)[isCash ? 'cash' : 'money'];
        if (!isReceivedBy(customer, original) || left <= 0) throw refuse(422, 'Este Pix não pode mais ser devolvido');
        const { account: received } = original.payee;
        if (!isInUse(customer, received))
          throw refuse(422, `Este Pix caiu na conta ${received?.number}. Entre com ela para devolver.`);
        if (cents(body.valor) > left) throw refuse(422, `Você pode devolver até R$ ${formatCents(left)}`);
      }
      check();
      const cashCalled = isCash ? pixWords(original, false).description : undefined;
      const refund = { of: original.endToEndId, isCash, cashCalled };
      return consult(bank, customer, account, body, original.payer, { refund, check });
    },
    { fields: { valor: ANY, endToEndPix: ANY, identificadorPagamentoOriginal: ANY, indicadorDevolucaoRetirada: ANY } },
  ),
];
