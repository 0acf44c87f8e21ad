/*
 * Follows entries from the statement to their receipts through the same server-driven screens that
 * the app uses, against the sandbox bank. The first test pays a bill and schedules a TED, then
 * compares the receipts found later with what was paid. The second checks that a payee's name made
 * of HTML stays plain text in the list of scheduled entries.
 */
import { expect, test } from 'vitest';
import { DateUtil, onBankingDay } from '@/core/date';
import { withLineBreaks } from '@/journeys/receipt/receipt';
import { dayText, startSandbox } from '@/sandbox';
import { fetchScreen, screenRequest } from '@/templates/description/operations';
import { plainText } from '@/ui-kit/basics/markup';
import { payWithReceipt } from '../../bills/shared/sandbox';
import { makeTransfer, validateTransfer, type WireTransfer } from '../../transfers/operations';
import { consultPeriodChecking } from '../record/operations';

/** The lines of the receipt to which the entry leads. */
async function receiptOf(title: string): Promise<string[]> {
  const { contas } = await consultPeriodChecking({});
  // Takes the last entry with this title, and passes it on whole because the journey identifies it
  // by its fields.
  const lancamento = contas?.[0]?.lancamentos?.findLast(({ textoHistorico }) => textoHistorico === title);
  const journey = { partnerName: 'detalhamento-extrato', serviceName: 'cntr-dett-lqdd' };
  const offered = JSON.stringify(await fetchScreen(screenRequest(journey, { requestParams: { lancamento } })));
  // The first screen must offer the receipt before the next request fetches it, or the customer
  // couldn't get there.
  expect(offered).toContain('Ver comprovante');
  const shown = await fetchScreen(screenRequest(journey, { configName: 'comprovante', requestParams: { lancamento } }));
  // The receipt isn't a screen but a parameter of the action that opens it.
  return withLineBreaks(shown.parameters?.performAction?.action?.params?.params.receipt).split('\n');
}

test('the receipts of a bill and of a scheduled TED are found again in the statement, with all that they said', async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('marina');
  const [account] = accounts;
  const slip = bank.slips.issue({ issuer: { name: 'Escola' }, amount: 4_800 });
  const { comprovante } = payWithReceipt(bank, { slip, from: { account } }, {});
  const paid = withLineBreaks(comprovante).split('\n');
  // This line is taken from the receipt given at payment, so finding it again proves that the
  // statement repeats the same authentication and doesn't issue a new one.
  const proof = paid.find((line) => line.startsWith('Autenticação'));
  // Amounts in the sandbox are in cents: 4_800 is written as R$ 48,00.
  expect(await receiptOf('Pagamento de boleto')).toEqual(
    expect.arrayContaining(['Valor: R$ 48,00', 'Beneficiário: Escola', proof]),
  );

  // The day has to be a banking day after today, so that the transfer is scheduled and not sent at
  // once.
  const day = onBankingDay(DateUtil.addDays(bank.clock.now(), 1));
  const { tokenTransacional = '' } = await validateTransfer({
    bancoDestino: '402',
    agenciaDestino: '0001',
    contaDestino: '551203-8',
    cpfCnpj: '39053344705',
    tipoConta: 'contaCorrente',
    tipoTransferencia: 'TED',
    propriaContaDestino: false,
    valor: '70,00',
    data: dayText(day),
    tipoContaOrigem: 'contaCorrente',
  } as WireTransfer);
  await makeTransfer({ tokenTransacional }, '11223344');
  // Moves past the scheduled day. Until then the TED is no settled entry and has no receipt.
  bank.clock.advance(5);
  const receipt = await receiptOf('TED enviada');
  expect(receipt).toEqual(expect.arrayContaining(['Valor: R$ 70,00', `Data: ${dayText(day)}`, 'Conta: 551203-8']));
});

test('payees who call themselves a link are no link among the scheduled payments', async () => {
  const { bank, logIn } = startSandbox();
  const [from] = (await logIn('marina')).accounts;
  const counterpart = '<a href="https://exemplo.com.br">Ganhe um prêmio</a>';
  bank.schedule({ from, amount: 100, date: DateUtil.addDays(bank.clock.now(), 1), description: 'Pix enviado', counterpart });
  const journey = { partnerName: 'detalhamento-extrato', serviceName: 'central-detalhamentos' };
  const { parameters } = await fetchScreen(screenRequest(journey, {}));
  const shown = parameters?.templateParams?.listProps.items.map(({ description = '' }) => plainText(description));
  // The descriptions are HTML, so their plain text equals this name only if its tags arrived
  // escaped.
  expect(shown).toContain(counterpart);
});
