/*
 * Plays the bank's part for the calculator in the sandbox, with a fixed rate, a greatest number of
 * instalments and the menu entry that leads to the screen. A calculation takes its amount in
 * reais, has `quote` work it out in cents and returns reais again.
 */
import { DateUtil } from '@/core/date';
import { answer, cents, type MenuEntry, quote, reais, refuse } from '@/sandbox';
import { fetchCdcInterestRate, simulateCdcInstalments } from './operations';

const RATE = { percentualJuroMensalKovara: 1.89, quantidadeMaximoParcela: 96 };
const ofChannel = { headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_NAO_CORRENTISTA' } };

export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    text: 'Calculadora de parcelas',
    description: 'Compare com o empréstimo de outro banco',
    screen: 'CdcCalculator',
    kinds: ['NC'],
  },
];

export const answers = [
  answer(fetchCdcInterestRate, () => RATE, ofChannel),
  answer(
    simulateCdcInstalments,
    ({ body, bank }) => {
      const { quantidadeParcelaKovara: count, percentualJuroMensalKovara: monthlyRate } = body;
      // The range is negated as a whole so that NaN is refused too, since comparisons with NaN are
      // false.
      if (!(count >= 1 && count <= RATE.quantidadeMaximoParcela)) throw refuse(422, 'Quantidade de parcelas inválida');
      const amount = cents(body.valorSaldoDevedorCreditoDiretoAoConsumidor);
      const { instalment, total } = quote(
        { amount, count, monthlyRate, firstDue: DateUtil.newDate(body.dataVencimento) },
        bank.clock.now(),
      );
      return { valorParcelaKovara: reais(instalment), valorTotalKovara: reais(total) };
    },
    ofChannel,
  ),
];
