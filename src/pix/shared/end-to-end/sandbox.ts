/*
 * Sandbox answers for the three operations that reserve an end-to-end identifier. All of them end
 * in reserve, and differ in how they learn whether it is for a refund: from a flag, from a payment
 * type, or not at all.
 */
import { ANY, type Answer, answer, type Bank, refuse, senderOf } from '@/sandbox';
import { newIdentifier } from '../sandbox';
import { PAYMENT_TYPE_END_TO_END } from '../tables';
import { getBacenCode, getBacenCodeV2, getScheduleBacenCode } from './operations';

const reserve = (bank: Bank, isRefund = false) => ({ identificadorBacen: newIdentifier(bank, isRefund) });
const day = { pjLogado: ANY, dataAgendamento: ANY, horarioAgendamento: ANY };

/**
 * The payer's document is compared as a number, so leading zeros make no difference.
 */
export const answers: Answer[] = [
  answer(getBacenCode, ({ bank, body }) => reserve(bank, body.tipoPagDevolucao), {
    fields: { pjLogado: ANY, tipoPagDevolucao: ANY },
  }),
  answer(
    getScheduleBacenCode,
    ({ bank, account, user, body }) => {
      // 0 means that the app doesn't know it.
      if (body.cpfCnpjPagador && body.cpfCnpjPagador !== Number(senderOf(account, user).document))
        throw refuse(422, 'CPF ou CNPJ de quem paga inválido');
      // This request has no refund field, so the default of false applies.
      return reserve(bank);
    },
    { fields: { ...day, cpfCnpjPagador: ANY } },
  ),
  answer(
    getBacenCodeV2,
    ({ bank, body }) => reserve(bank, body.tipoPagamentoGeracaoEndToEnd === PAYMENT_TYPE_END_TO_END.DEVOLUCAO),
    { fields: { ...day, tipoPagamentoGeracaoEndToEnd: ANY } },
  ),
];
