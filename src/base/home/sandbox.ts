/*
 * Answers the home's balance request in the sandbox from the balance of the sandbox account.
 */
import { answer, reais } from '@/sandbox';
import { readBalance } from './operations';

export const answers = [answer(readBalance, ({ account }) => ({ servicoSaldo: { saldoDisponivel: reais(account.balance) } }))];
