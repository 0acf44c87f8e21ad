/*
 * Plays the bank's side of the due day: it lists the possible days and moves the day at most once
 * in thirty days.
 */
import { ANY, answer, moveDueDay, refuse } from '@/sandbox';
import { cardOfAccount, DONE } from '../store/sandbox';
import { requestDueDates, requestModifyVencimentDay } from './operations';

const DAYS = [1, 5, 10, 15, 20, 25];
const THIRTY_DAYS = 30 * 86_400_000;

export const answers = [
  answer(
    requestDueDates,
    () => ({ centralCartoesV2: { diasPossiveisVencimento: DAYS.map((diaVencimento) => ({ diaVencimento })) } }),
    { fields: { codigoModalidade: ANY } },
  ),
  answer(requestModifyVencimentDay, ({ customer, bank, body }) => {
    const card = cardOfAccount(customer, body.numeroContaCartao);
    if (!DAYS.includes(body.diaVencimento)) throw refuse(422, 'Dia de vencimento inválido');
    const now = bank.clock.now();
    const last = card.formerDueDays.at(-1);
    // A card that was never changed has no last entry and passes. After 29 days the answer is 'N';
    // after exactly 30 the change goes through.
    if (last && +now - +last.changed < THIRTY_DAYS) return { centralCartoesV2: { indicadorEfetivacaoTransacao: 'N' } };
    moveDueDay(card, body.diaVencimento, now);
    return DONE;
  }),
];
