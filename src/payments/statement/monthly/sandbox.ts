/*
 * Answers the monthly statement from the sandbox's ledger, and copies two habits of the service: a
 * month without movements is refused, and balance rows can only be told by their second text.
 */
import { answer, refuse } from '@/sandbox';
import { isMovement, PERIOD_BALANCE } from '../record/entry';
import { blockOf, monthSpan } from '../record/sandbox';
import { NO_ENTRIES, requestMonthlyStatement } from './operations';

export const answers = [
  answer(requestMonthlyStatement, ({ body, bank, account }) => {
    if (body.mesAno && !body.mesAno.includes('/')) throw refuse(400, 'O mês deve vir como MM/AAAA');
    // `monthSpan` takes the month without the slash that this service requires.
    const { lancamentos: rows = [], ...block } = blockOf(account, monthSpan(bank, body.mesAno?.replace('/', '')));
    if (!rows.some(isMovement)) throw refuse(422, `${NO_ENTRIES} NO PERIODO`);
    const lancamentos = rows.map((row) =>
      isMovement(row) ? row : { ...row, textoHistorico: 'Saldo do dia', textoSubHistorico: PERIOD_BALANCE },
    );
    return { contas: [{ ...block, lancamentos }] };
  }),
];
