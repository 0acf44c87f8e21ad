/*
 * Adds the statement screen to the sandbox menu for companies and answers its request from the
 * account's balance, overdraft and scheduled entries.
 */
import { ANY, addUp, answer, futureEntriesOf, type MenuEntry, reais } from '@/sandbox';
import { fetchCompanyStatement, OTHER_INFORMATION } from './operations';

export const menu: MenuEntry[] = [
  { group: 'Minhas finanças', place: 6, text: 'Extrato da empresa', screen: 'CompanyAccountStatement', kinds: ['PJ'] },
];

/**
 * Zero counts as a credit.
 */
const signOf = (amount: number) => (amount < 0 ? 'D' : 'C');

export const answers = [
  answer(
    fetchCompanyStatement,
    ({ account, bank }) => {
      // The scheduled entries depend on the bank's clock and not on the dates in the request.
      const scheduled = futureEntriesOf(account, bank.clock.now());
      // Added up with signs: -300 and 100 give -200, which is sent as the absolute value 200 with
      // "D", since the real answer has no signs either.
      const total = addUp(scheduled.map(({ amount }) => amount));
      return {
        valorSaldo: reais(account.balance),
        lancamentosFuturos: scheduled.map(({ amount, description, counterpart }) => ({
          codigoHistorico: amount < 0 ? 144 : 821,
          textoHistorico: [description, counterpart].filter(Boolean).join(' - '),
          valor: reais(Math.abs(amount)),
          sinalLancamentoFuturo: signOf(amount),
        })),
        valorTotalLancamentoFuturo: reais(Math.abs(total)),
        codigoNaturezaContabilFuturo: signOf(total),
        outrosValores: account.overdraft
          ? [{ tipo: OTHER_INFORMATION, texto: 'Limite da conta', valor: reais(account.overdraft) }]
          : [],
      };
    },
    { fields: { dataInicio: ANY, dataFim: ANY } },
  ),
];
