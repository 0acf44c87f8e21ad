/*
 * Drives the statement, balance and synchronisation screens against a sandbox bank and checks both
 * what customers see and what the gateway is asked. A test usually logs a customer in, prepares
 * the bank, enters a screen and then waits for texts. The order matters: overhear, misbehave and
 * standBefore affect only what is requested after them, so they come before the step whose
 * requests they concern. A few tests call operations or helpers directly, without a screen. Names,
 * balances and dates in the expectations come from the sandbox's data.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { KovNavigation, pressBack } from '@/core/navigation';
import { registerJourneyOpener } from '@/core/ports';
import { renewAnswers } from '@/core/query';
import { press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { answering, rewritten, standBefore } from '@/journeys/testing';
import { startSandbox, writeMoney } from '@/sandbox';
import { type BankAccount, withConsent } from '../accounts/account';
import { fetchLinkedAccounts, fetchOwnAccounts } from '../accounts/operations';
import { fetchBankList, mustPresentStatementItem, updateBankView } from '../banks/operations';
import { loadLinkedBanks } from '../banks/store';
import { linkTo, OTHER_BANKS, unlink } from '../books/sources/sandbox';
import { fetchEvents } from '../entries/operations';
import { financeScreens } from '../screens';
import { updateBanksSync } from '../synchronization/operations';
import { enter, gone, overhear, prepareManager } from '../testing';
import { fetchBalanceFutureEvents, fetchBalances } from './operations';

// Ostrel renders nothing. It only has to be a known route, because the test of a bank linked in
// the meantime pushes it on top of the statement.
prepareManager({ ...financeScreens, Ostrel: { screen: () => null } });

let sandbox: ReturnType<typeof startSandbox>;
// Tests unlink banks, end consents and replace answers, so a shared sandbox would let one test
// change the outcome of the next.
beforeEach(() => {
  sandbox = startSandbox();
});

test('the statement ends today and the expected balance at the end of the month; a bank is removed after the gateway has saved that', async () => {
  const { accounts, otherAccounts } = await sandbox.logIn('marina');
  // Listening starts before the screen is entered, so index 0 below is the screen's own first
  // request.
  const sent = overhear(sandbox.bank);
  await enter('EventsStatement');
  await see('Restaurante Quintal');
  // The order of otherAccounts decides the names here: the first balance belongs to Serra Azul,
  // the second to Nuvem.
  const [serraAzul, nuvem] = otherAccounts.map(({ balance }) => balance);
  // The expected total counts the customer's own accounts 0 and 2 but not account 1. It is kept
  // without Serra Azul because that is the total once this bank has been removed.
  const withNuvem = accounts[0].balance + accounts[2].balance + nuvem;
  await see(writeMoney(withNuvem + serraAzul));
  // She is in the pilot in which only the server stores the selected banks.
  expect(sent(fetchBankList)[0]).toEqual({ numeroSequencialAcionamento: 0, codigoTipoAcionamentoOperacao: 2 });
  // The period is cut off at the 20th, the sandbox's current day, although the month goes on. The
  // list of banks is empty even though other banks are shown, since the server knows the selection
  // itself.
  expect(sent(fetchEvents)[0]).toMatchObject({
    dataInicio: '2026-05-01',
    dataFim: '2026-05-20',
    listaInstituicaoParticipante: [],
  });
  // Unlike the entries, the expected balance looks ahead, so its period runs to the 31st.
  expect(sent(fetchBalanceFutureEvents)[0]).toMatchObject({ startDate: '2026-05-01', endDate: '2026-05-31' });

  // From here saving the selection fails until recover is called. The total must still include
  // Serra Azul after the error message is closed; a screen that removed the bank before the answer
  // came would show the smaller total.
  const recover = sandbox.bank.misbehave(updateBankView, 'fail');
  (await see('Serra Azul'))[0].click();
  await press('OK');
  await see(writeMoney(withNuvem + serraAzul));
  recover();
  // The same press now succeeds, so the total drops by Serra Azul's balance and its entry leaves
  // the list.
  (await see('Serra Azul'))[0].click();
  await see(writeMoney(withNuvem));
  await gone('Restaurante Quintal');
});

test('after the introduction the first synchronisation is awaited, and failed banks are mentioned', async () => {
  await sandbox.logIn('bento');
  const sent = overhear(sandbox.bank);
  // The introduction opens on top of the statement, and the statement must stay idle until it is
  // closed.
  await enter('EventsStatement', { goBack: true });
  await see('Todos os seus bancos em um só extrato');
  // No entries may have been requested yet, and the notice about expiry must not show through.
  // Both begin only after the customer goes back.
  expect(sent(fetchEvents)).toEqual([]);
  expect(screen.queryByText(/prestes a vencer/)).toBeNull();
  pressBack();
  await see(/prestes a vencer/);
  await see('Restaurante Quintal');
  // Each pair holds the request's sequence number and how many banks it names. The first request
  // names none, and the two repeated ones count on to 1 and 2 and name three banks. For this
  // customer the app sends the selection along, unlike for the customer in the pilot above.
  expect(sent(fetchBankList).map((body) => [body.numeroSequencialAcionamento, body.listaInstituicaoParticipante.length])).toEqual(
    [
      [0, 0],
      [1, 3],
      [2, 3],
    ],
  );
  await press('Saiba mais.');
  await see('Sem resposta');
  // The older screen is the only one above the statement, so a single step back is enough to
  // return.
  expect(stack()).toEqual(['Start', 'EventsStatement', 'OldLastBankSynchronization']);
  pressBack();
  await gone('Sem resposta');
  (await see('Nuvem'))[0].click();
  // Deselecting Nuvem shortens the list in the latest request from three banks to two. The request
  // follows the press with a delay, hence the waiting.
  await waitFor(() => expect(sent(fetchBankList).at(-1).listaInstituicaoParticipante).toHaveLength(2));
});

test('waiting too long is an error, and the next attempt starts counting again', async () => {
  await sandbox.logIn('otavio');
  // The bank answers each time that the customer should keep waiting, so the count can only end by
  // reaching its limit.
  standBefore(sandbox.bank).at(fetchBankList, answering(200, { indicadorVisualizacaoEspera: 'S' }));
  // The fourteen calls return the counts 0 to 13. The fifteenth is rejected, and the one after it
  // returns 0 again, which shows that the failure resets the counter. Without that, a retry would
  // fail at once.
  for (let count = 0; count < 14; count += 1) expect((await loadLinkedBanks('HOME')).requestCount).toBe(count);
  await expect(loadLinkedBanks('HOME')).rejects.toThrow(/demorando/);
  expect((await loadLinkedBanks('HOME')).requestCount).toBe(0);
});

test('a balance without accounts or without an amount is not shown as zero, and the entries are shown', async () => {
  await sandbox.logIn('otavio');
  const gateway = standBefore(sandbox.bank);
  // A count of zero accounts makes loadBalances throw, so the message about the unavailable
  // balance appears instead of an amount.
  gateway.at(fetchBalances, answering(200, { quantidadeRegistroConta: 0 }));
  // The expected balance is null here, which has to appear as a dash and not as zero.
  gateway.at(fetchBalanceFutureEvents, answering(200, { valorTransacaoKovara: 0, valorSaldoPrevisto: null }));
  await enter('EventsStatement');
  await see(/Saldo indisponível/);
  await see('—');
  // The entries come from a separate request and must appear although both balances are missing.
  await see('Mercado da Praça');
  await see('Quer ver outros bancos aqui?');
  expect(screen.queryByText('Entradas e saídas')).toBeNull();
});

test('customers are only invited to add other banks if the bank wants that', async () => {
  await sandbox.logIn('otavio');
  standBefore(sandbox.bank).at(mustPresentStatementItem, answering(200, { indicadorApresentacao: 'N' }));
  await enter('EventsStatement');
  // Waiting for an entry first gives the page time to load. Checked earlier, the invitation would
  // be absent in any case and the test would prove nothing.
  await see('Mercado da Praça');
  expect(screen.queryByText('Quer ver outros bancos aqui?')).toBeNull();
});

test('a bank linked in the meantime appears when the customer returns', async () => {
  const visit = { customer: await sandbox.logIn('marina'), bank: sandbox.bank };
  // All links are removed before the screen is entered, so the statement starts with the
  // invitation and without entries from other banks.
  for (const institution of OTHER_BANKS) unlink(visit, institution);
  await enter('EventsStatement');
  // The opener replaces the journey for linking a bank: it puts Ostrel on top of the statement,
  // which stays in the stack below.
  registerJourneyOpener((_, navigation) => {
    navigation.push('Ostrel');
    return true;
  });
  await press('Vamos lá');
  await waitFor(() => expect(stack()?.at(-1)).toBe('Ostrel'));
  // The link is made directly in the sandbox while Ostrel is on top, so the app isn't told about
  // it. The entry can only appear if the statement asks again when the customer returns. The link
  // gets the current time as its last synchronisation, so its data count as present.
  linkTo(visit, OTHER_BANKS[0]).syncedAt = sandbox.bank.clock.now();
  pressBack();
  await see('Restaurante Quintal');
});

test('when a consent has ended by itself, customers learn why the bank is missing', async () => {
  const visit = { customer: await sandbox.logIn('marina'), bank: sandbox.bank };
  // The consent ends exactly at the current moment, which must already count as ended.
  linkTo(visit, OTHER_BANKS[1]).until = sandbox.bank.clock.now();
  await enter('EventsStatement');
  await see(/^O Nuvem não aparece mais/);
});

test('a search shows its totals; another reference day changes the period, also for income and expenses', async () => {
  await sandbox.logIn('otavio');
  const sent = overhear(sandbox.bank);
  await enter('EventsStatement');
  await type('Faça a busca aqui', 'aluguel');
  // The search finds one entry in the period from 1 to 20 May. The steps below show that it lies
  // before the 10th.
  await see('1 lançamento');
  await pressLabel('Opções');
  await press('Dia de início do período financeiro');
  await pressLabel('Dia 10');
  await press('CONFIRMAR');
  // With day 10 as reference, the period that contains 20 May runs from 10 May to 9 June. The
  // entry found before is no longer in it, but it is in the previous period, from 10 April to 9
  // May, which is chosen next.
  await see('10/mai a 09/jun');
  await see('Não existem lançamentos');
  await pressLabel(/abril$/);
  await see('1 lançamento');
  await press('Entradas e saídas');
  // The chosen period is carried over to income and expenses, but the search text isn't:
  // textoFiltro is empty again.
  await waitFor(() =>
    expect(sent(fetchEvents).at(-1)).toMatchObject({
      dataInicio: '2026-04-10',
      dataFim: '2026-05-09',
      codigoNaturezaContabil: 'C',
      textoFiltro: '',
    }),
  );
  await press('Resultado do período');
  await see('Foi o que sobrou no período');
});

test("a hidden card stays hidden even if the banks can't be reloaded, and disappears from the statement", async () => {
  await sandbox.logIn('marina');
  const sent = overhear(sandbox.bank);
  await enter('EventsStatement');
  await see('Restaurante Quintal');
  await pressLabel('Opções');
  await press('Visualização de bancos');
  // The list of banks fails only from here on, after the statement and the switches have loaded.
  // Saving the switch still works, so only the reload that follows it fails.
  sandbox.bank.misbehave(fetchBankList, 'fail');
  // Turning the card off saves the change, then shows the warning and, because the reload is
  // rejected, the message about the selection too.
  await press('Serra Azul • Cartão de crédito');
  await see('Atenção ao desativar!');
  await see('Não foi possível atualizar a seleção de bancos.');
  // One request is expected and no second one that undoes it, so the failed reload doesn't revert
  // the switch.
  expect(sent(updateBanksSync)).toEqual([
    { numeroMarcaParticipanteOpenbanking: 21, numeroSequencialConta: 22, indicadorExibicaoDadoConta: 'N' },
  ]);
  // Back on the statement, the card's entry must be gone, so the entries are loaded again even
  // without a new list of banks.
  KovNavigation.navigation?.goBack();
  await gone('Restaurante Quintal');
});

test("a synchronisation whose status can't be loaded isn't shown as running", async () => {
  await sandbox.logIn('marina');
  await enter('EventsStatement');
  await see(/Atualizando os dados/);
  // The synchronisation must be seen running before its status starts to fail, otherwise this
  // would test a failed first load.
  sandbox.bank.misbehave(fetchBankList, 'fail');
  await see(/demorando para responder/);
  await see('Restaurante Quintal');
});

test('if neither list of accounts can be loaded, there is one message, and both are requested again together', async () => {
  await sandbox.logIn('marina');
  // Own and linked accounts come from separate operations. Both fail, and the returned functions
  // end the failures one by one.
  const recover = [fetchOwnAccounts, fetchLinkedAccounts].map((operation) => sandbox.bank.misbehave(operation, 'fail'));
  await enter('BalancesCentral');
  await see(/Serviço indisponível no momento$/);
  // The message of a slower request could still follow, so the messages are counted only when
  // nothing is loading.
  await waitFor(() => expect(screen.queryByLabelText('Carregando')).toBeNull());
  expect(screen.getAllByText(/Serviço indisponível no momento$/)).toHaveLength(1);
  // Both failures end before the retry. A single press must then bring back an own account and one
  // at another bank.
  for (const mend of recover) mend();
  await press('Tentar de novo');
  await see('1234 • 45678-9');
  await see('0001 • 5520418-3');
});

test('an account at another bank opens its own statement, even while that bank is hidden', async () => {
  const { otherAccounts } = await sandbox.logIn('marina');
  const balance = writeMoney(otherAccounts[1].balance);
  // The bank with brand 22 is hidden by a direct call before any screen opens, so the screens
  // start from this state.
  await updateBankView({ indicadorExibicaoDadoInstituicao: 'N', numeroMarcaParticipanteOpenbanking: 22 });
  const sent = overhear(sandbox.bank);
  await enter('BalancesCentral');
  // Hiding a bank affects the general statement but not the balances, so the amount is still
  // listed.
  await see(balance);
  pressBack();
  await see('Mercado da Praça');
  await press('Kovara');
  await see(balance);
  await press('0001 • 5520418-3');
  await see('Táxi Capital');
  expect(screen.queryByText('Mercado da Praça')).toBeNull();
  // The request names only the account's own bank, even though this bank is hidden. That keeps the
  // customer's other entries out of the statement.
  expect(sent(fetchEvents).at(-1).listaInstituicaoParticipante).toEqual([
    { codigoInstituicaoParticipante: '402', numeroMarcaOpenBank: '22' },
  ]);
});

test("whoever has no other banks is invited to add them, but not if the bank doesn't tell", async () => {
  await sandbox.logIn('marina');
  const gateway = standBefore(sandbox.bank);
  // A failed request doesn't tell whether there are linked accounts. The gateway's message is
  // shown, and the invitation must not be.
  gateway.at(fetchLinkedAccounts, answering(422, { error: 'Consulta indisponível' }));
  await enter('BalancesCentral');
  await see('Consulta indisponível');
  expect(screen.queryByText('Seus bancos em um único lugar')).toBeNull();
  // A successful answer without a list does mean that there are none. Renewing the answers makes
  // the open screen ask again, so it needn't be entered anew.
  gateway.at(fetchLinkedAccounts, answering(200, {}));
  await renewAnswers();
  await see('Seus bancos em um único lugar');
});

test('the statement of an account at another bank also opens from the balances, whether its numbers are texts or not', async () => {
  const { otherAccounts } = await sandbox.logIn('marina');
  const gateway = standBefore(sandbox.bank);
  // Branch and account codes in the balances become texts of at least four characters, for example
  // 1 becomes "0001".
  const asText = rewritten((name, value) => (/^codigo(Agencia|Conta)/.test(name) ? String(value).padStart(4, '0') : value));
  // The linked accounts give the same account code as a number. The two answers then disagree in
  // type, and the statement opens only if they are compared regardless of it.
  const asNumber = rewritten((name, value) => (name === 'codigoContaParticipanteOpenFinance' ? Number(value) : value));
  gateway.at(fetchBalances, asText);
  gateway.at(fetchLinkedAccounts, asNumber);
  await enter('BalancesCentral');
  await see(writeMoney(otherAccounts[1].balance));
  KovNavigation.navigation?.navigate('BalancesDetails');
  await see('Saldo das contas');
  await press('0001 • 5520418-3');
  await see('Táxi Capital');
  expect(screen.queryByText('Mercado da Praça')).toBeNull();
});

test('the accounts at other banks are asked for only once, even if the customer then opens one from the balances', async () => {
  await sandbox.logIn('marina');
  const gateway = standBefore(sandbox.bank);
  await enter('BalancesCentral');
  await see('0001 • 5520418-3');
  KovNavigation.navigation?.navigate('BalancesDetails');
  await see('Saldo das contas');
  await press('0001 • 5520418-3');
  await see('Táxi Capital');
  // Two screens need the linked accounts, and the second must use the answer of the first. Here
  // sent gives the number of requests, not their bodies as overhear does.
  expect(gateway.sent(fetchLinkedAccounts)).toBe(1);
});

test("an account at another bank never gets the consent of the customer's other account there", () => {
  // This consent matches the account below in brand and branch, so only the account number, added
  // further down, can tell the two apart.
  const other = {
    numeroMarcaParticipanteOpenFinance: 7,
    codigoContaParticipanteOpenFinance: 'B',
    nomeInstituicao: 'Capital',
    numeroSequenciaAutorizacaoCompartilhamentoOpenFinance: 3,
    codigoAgenciaTitular: 1,
  };
  const account: BankAccount = { bank: { brand: 7, name: 'Capital' }, branch: 1, number: 55, balance: 'unknown' };
  // The number "0055" equals 55 once the zeros are ignored, so the account gets share number 3.
  // Number 66 is another account at the same branch, so the share number stays undefined.
  const consents = ['0055', 66].map((codigoContaTitular) => withConsent(account, [{ ...other, codigoContaTitular }]).shareNumber);
  expect(consents).toEqual([3, undefined]);
});
