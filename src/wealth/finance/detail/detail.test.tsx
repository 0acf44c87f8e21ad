/*
 * Runs the finance screens and their operations against a sandbox bank, which is started anew for
 * each test with one customer logged in and one Pix of R$ 120,00 already sent. A test usually
 * works through the visible labels, then checks the screen, the stack of screens or the bank's own
 * lines. Amounts in the bank are in cents, while forms and requests use reais. Failures are set up
 * with `standBefore` or `misbehave` just before the step that should meet them.
 */
import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { KovAccountType } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { KovNavigation, pressBack } from '@/core/navigation';
import { field, press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { answering, lostAfter, rewritten, standBefore, without } from '@/journeys/testing';
import { openAccount, startSandbox } from '@/sandbox';
import { KOV_ID } from '../banks/institutions';
import { fetchBankList, updateBankView } from '../banks/operations';
import { allLines, isSpent } from '../books/sandbox';
import { insertCategory, named } from '../categories/operations';
import { insertDivision, originalOf } from '../divisions/operations';
import { inRequest } from '../entries/entry';
import { fetchEvents } from '../entries/operations';
import { insertEvent } from '../insert/operations';
import { financeScreens } from '../screens';
import { fetchSubcategoryConsumption } from '../spending/operations';
import { fetchTaxGroupTotal } from '../tax/operations';
import { enter, gone, overhear, prepareManager } from '../testing';
import { fetchEventDetail, fetchHideEvent, onDeleteEvent } from './operations';

prepareManager(financeScreens);

let sandbox: ReturnType<typeof startSandbox>;
/**
 * This reads the bank's books directly instead of a screen or an answer, so it shows what was
 * really stored.
 */
const lines = (words: RegExp) =>
  allLines({ bank: sandbox.bank, customer: sandbox.bank.customers.otavio }).filter(({ description }) => words.test(description));
/**
 * The amount is in cents and leaves the customer's first account.
 */
const pay = (amount: number, counterpart: string) =>
  sandbox.bank.move({ from: sandbox.bank.customers.otavio.accounts[0], amount, description: 'Pix enviado', counterpart });

// The order matters: `pay` and the login both need the new sandbox. The payment of 12_000 cents is
// the one that later tests look up with `value: 120` and the date 2026-05-20.
beforeEach(async () => {
  sandbox = startSandbox();
  await sandbox.logIn('otavio');
  pay(12_000, 'Caio Ventura');
});

test('an instalment is sorted as a loan, whatever it was for; words only decide from their beginning', () => {
  const { bank } = sandbox;
  const { otavio: owner } = bank.customers;
  const [account] = owner.accounts;
  const line = { code: 1, name: 'Custeio de café' };
  const loan = bank.lend({ owner, account, line, amount: 1_000, count: 2, monthlyRate: 1 });
  // Only the first of the two instalments is paid, so the loan adds a single line matching
  // "Custeio".
  bank.repay({ loan, from: account, numbers: [1] });
  pay(500, 'Loja Concorrente');
  pay(500, 'Ótica Bela Vista');
  // The results come in the order in which the payments were made: the instalment, then the two
  // shops.
  expect(lines(/Custeio|Concorrente|Ótica/).map(({ sorted }) => sorted.nomeCategoria)).toEqual([
    'Empréstimos',
    'Sem categoria',
    'Farmácia',
  ]);
});

test("a card's refund lowers the spending in the subcategory of the purchase, and never below nothing", async () => {
  const { bank } = sandbox;
  const [card] = bank.customers.otavio.cards;
  const today = DateUtil.format(bank.clock.now(), 'YYYY-MM-DD');
  // The period starts and ends today, so only the card movements made in this test can count.
  const spentOnBooks = async () => {
    const { listaCategoria = [] } = await fetchSubcategoryConsumption({
      dataInicio: today,
      dataFim: today,
      listaInstituicaoFinanceira: [],
      codigoGrupo: 5,
    });
    return listaCategoria.map(({ valorTotalTransacaoCategoria }) => valorTotalTransacaoCategoria);
  };
  const purchase = bank.charge({ card, amount: 9_000, description: 'Livraria Maré' });
  bank.reverse({ card, purchase, amount: 2_500 });
  // The purchase of 9_000 cents less the refund of 2_500 leaves 6_500 cents, which the answer
  // gives as 65 reais.
  expect(await spentOnBooks()).toEqual([65]);
  bank.reverse({ card, purchase, amount: 6_500 });
  // The second refund uses up the remaining 6_500 cents. The subcategory then disappears from the
  // answer instead of being listed with zero.
  expect(await spentOnBooks()).toEqual([]);
});

/**
 * Waiting for "Organize" makes sure that the details are on the screen before a test presses
 * anything there or makes a request fail.
 */
async function openPix() {
  await enter('EventsStatement');
  await press('Caio Ventura');
  await see('Organize');
}

test('a Pix is found by date and amount, also at a hidden bank, and keeps the subcategory that it asks for; going back informs the caller', async () => {
  // This second payment on the same day has another amount, so the date alone isn't enough to pick
  // the right entry.
  pay(500, 'Outra Pessoa');
  // The bank is hidden before the screen opens, so the search has to include it although the
  // customer doesn't see it.
  await updateBankView({ indicadorExibicaoDadoInstituicao: 'N', numeroMarcaParticipanteOpenbanking: KOV_ID });
  const gateway = standBefore(sandbox.bank);
  const sent = overhear(sandbox.bank);
  // Only the bank knows the number that it has among the customer's banks.
  gateway.at(
    fetchBankList,
    rewritten((name, value) => (name === 'codigoInstituicao' ? 1 : value)),
  );
  const callback = vi.fn();
  await enter('CategoryEvent', { date: '2026-05-20', value: 120, callback });
  await type('Buscar subcategoria', 'viagens');
  await press('Viagens');
  await press('Somente este lançamento');
  await see('Lazer • Viagens');
  // The first request for entries carries the number 1 from the rewritten list, as a string. This
  // shows that the screen takes the bank's number from that answer.
  expect(sent(fetchEvents)[0].listaInstituicaoParticipante).toMatchObject([{ codigoInstituicaoParticipante: '1' }]);
  const subcategories = () => lines(/Caio|Outra/).map(({ sorted }) => sorted.nomeCategoria);
  // The new subcategory belongs to Caio's payment alone; the other payment of that day stays
  // unsorted.
  expect(subcategories()).toEqual(['Viagens', 'Sem categoria']);
  const { otavio: owner } = sandbox.bank.customers;
  // The stored subcategory must survive changes to the accounts: the account that paid gets
  // another type and is then no longer the customer's first.
  owner.accounts[0].type = KovAccountType.SIMPLARA;
  openAccount({ owner, branch: '1234-5', number: '90001-1' }); // it becomes the first one
  expect(subcategories()).toEqual(['Viagens', 'Sem categoria']);
  pressBack();
  // The caller is told once, on going back, and not a second time for the change itself.
  expect(callback).toHaveBeenCalledOnce();
});

test("a Pix is also found at the hidden bank if the list of banks can't be loaded", async () => {
  await updateBankView({ indicadorExibicaoDadoInstituicao: 'N', numeroMarcaParticipanteOpenbanking: KOV_ID });
  // The list of banks fails from the start, so here the entry must be found without the bank's
  // number from that list.
  standBefore(sandbox.bank).at(fetchBankList, answering(503));
  await enter('CategoryEvent', { date: '2026-05-20', value: 120 });
  await type('Buscar subcategoria', 'viagens');
  // The subcategories can only be searched once the screen has an entry to sort, so seeing one
  // shows that the payment was found.
  await see('Viagens');
});

test("a payment that isn't in the statement yet says so", async () => {
  // The amount is right but the day is one later than that of the payment, so nothing matches.
  await enter('CategoryEvent', { date: '2026-05-21', value: 120 });
  await see('Este pagamento ainda não chegou ao extrato');
});

test("what the gateway has stored is shown even if the entry can't be reloaded", async () => {
  await openPix();
  // The failure is set only after the details have loaded once. What appears from here on must
  // come from the changes themselves, because no reload succeeds.
  sandbox.bank.misbehave(fetchEventDetail, 'fail');
  await press('Categoria');
  await type('Buscar subcategoria', 'viagens');
  await press('Viagens');
  await press('Somente este lançamento');
  await see('Lazer • Viagens');
  await press('Renomear');
  // A name of spaces counts as missing: the question stays open with its message, and the next
  // name is typed into the same field.
  await type('Nome', ' ');
  await see('Dê um nome ao lançamento.');
  await type('Nome', 'Passeio');
  await press('Confirmar');
  await gone(/Pix enviado - Caio/);
});

test('a custom subcategory is applied to similar entries, and deleting it leaves them without one', async () => {
  // The two payments share the counterpart but not the amount, so being similar can't depend on
  // the amount.
  pay(3000, 'Feira Livre');
  pay(4500, 'Feira Livre');
  const gateway = standBefore(sandbox.bank);
  await enter('EventsStatement');
  await pressLabel(/^Categoria de .*Feira Livre: Alimentação/);
  await press('Pessoal');
  await press('Adicionar nova');
  await type('Nome', 'Compras para a minha mãe');
  await press('Adicionar');
  await press('Este e todos os semelhantes');
  const subcategories = () => [...new Set(lines(/Feira Livre/).map(({ sorted }) => sorted.nomeCategoria))];
  // The `Set` has one member only if both entries got the same subcategory. The 24 characters
  // typed are stored as the first 20, which drops the last word.
  await waitFor(() => expect(subcategories()).toEqual(['Compras para a minha']));
  // The new subcategory is sent as one for debits, like the entry, and as not belonging to the
  // system's own.
  expect(gateway.lastTo(insertCategory)).toMatchObject({
    codigoNaturezaContabilCategoria: 'D',
    indicadorCategoriaPadraoSistema: 'N',
  });

  await pressLabel(/^Categoria de .*Feira Livre: Pessoal/);
  await press('Pessoal');
  await pressLabel('Excluir Compras para a minha');
  // The request is answered after the press returns, which is why the next line waits. Both
  // entries must lose the subcategory, not just the one from which it was deleted.
  await press('EXCLUIR');
  await waitFor(() => expect(subcategories()).toEqual(['Sem categoria']));
});

test('an entry is only marked or unmarked as an invoice after a warning', async () => {
  await openPix();
  await press('Categoria');
  await press('Cartão de Crédito');
  // The warning comes before the question about which entries to change, so confirming it doesn't
  // yet store anything.
  await see(/Você sugeriu a categoria "Fatura"/);
  await press('CONFIRMAR');
  await press('Somente este lançamento');
  await see('Cartão de Crédito • Cartão de Crédito');
  // An entry marked as an invoice no longer counts as spending, so the filter leaves nothing.
  expect(lines(/Caio/).filter(isSpent)).toEqual([]);
  await press('Categoria');
  // Going the other way has its own warning, as soon as the category is pressed again.
  await see(/pode aparecer duplicado/);
});

test('the parts of a split entry never exceed it, also after a lost answer, and return their amount when they are removed', async () => {
  const gateway = standBefore(sandbox.bank);
  await openPix();
  await press('Dividir lançamento');
  await type('Descrição', 'Presente');
  // This is one cent more than the whole entry of R$ 120,00, the smallest amount that must be
  // refused.
  await type('Valor', '120,01');
  await press('Salvar divisão');
  await see('O valor pode ser de até R$ 120,00.');
  await type('Valor', '45,50');
  await press('Salvar divisão');
  // The rest is 120,00 − 45,50 = 74,50.
  await see('Resta R$ 74,50');
  // The server needs this for a subcategory that it still has to create. Whether it has created this one isn't known.
  expect(gateway.lastTo(insertDivision)).toMatchObject({ codigoNaturezaContabilCategoria: 'D' });
  expect(gateway.lastTo(insertDivision)).not.toHaveProperty('indicadorCategoriaPadraoSistema');
  // In the books the original shrinks to what is left and the part gets its own line: 7450 + 4550
  // is still 12000 cents.
  expect(lines(/Caio|Presente/).map(({ amount }) => amount)).toEqual([-7450, -4550]);

  await press('ADICIONAR DIVISÃO');
  await type('Descrição', 'Jantar');
  await type('Valor', '74,50');
  // The bank stores this part but its answer is lost. The screen has to find the part in the list,
  // or the customer might add it twice.
  gateway.at(insertDivision, lostAfter);
  await press('Salvar divisão');
  await see('Resta R$ 0,00');
  // With nothing left to divide, the button for another part is no longer offered.
  await gone('ADICIONAR DIVISÃO');
  await press('EXCLUIR DIVISÕES');
  // With two parts none is checked beforehand, so one has to be chosen before the button for
  // deleting works.
  await pressLabel(/^Jantar: /);
  await press('EXCLUIR');
  await see('Resta R$ 74,50');
  pressBack();
  // A part was removed from this screen, so going back skips the details below it and returns to
  // the first screen.
  await waitFor(() => expect(stack()).toEqual(['Start']));

  // The statement is opened afresh, to reach the remaining part from the list and walk from it to
  // the original.
  KovNavigation.navigation?.navigate('EventsStatement');
  await press('Presente');
  await press('Ver divisões');
  await see('Resta R$ 74,50');
  pressBack();
  await press('Ver lançamento original');
  await see('Valor antes de dividir');
});

test('deleting an entry also leaves the screen of its part, from which it was opened', async () => {
  const food = named({
    codigoCategoria: 12,
    nomeCategoria: 'Padaria',
    codigoGrupoCategoriaVinculado: 1,
    codigoNaturezaContabilCategoria: 'D',
    indicadorCategoriaPadraoSistema: 'S',
  });
  // The entry is added by hand because the bank refuses to delete others.
  const added = await insertEvent({
    ...food,
    textoDescricao: 'Festa',
    valorTransacao: 80,
    codigoNaturezaContabilTransacao: 'D',
    dataTransacao: '2026-05-20',
    timestampSolicitacaoSincronizacao: '',
    listaInstituicaoParticipante: [],
  });
  // The part takes 30 of the 80 reais. It is added directly through the operation, since the form
  // isn't what this test is about.
  await insertDivision({ ...originalOf(inRequest(added)), ...food, textoDescricao: 'Bolo', valorTransacao: 30 });
  await enter('EventsStatement');
  await press('Bolo');
  await press('Ver lançamento original');
  // The entry is deleted but the answer is lost, so the app can't be sure. It must still leave the
  // screens, besides showing the alert that is closed with "ok".
  standBefore(sandbox.bank).at(onDeleteEvent, lostAfter);
  await press('EXCLUIR LANÇAMENTO');
  await press('EXCLUIR');
  await press(/^ok$/i);
  // Both detail screens are gone, that of the original and that of its part below it.
  await waitFor(() => expect(stack()).toEqual(['Start', 'EventsStatement']));
  await gone('Bolo');
});

test('a name and a subcategory of the tax return are saved; if hiding fails nothing changes', async () => {
  await openPix();
  await press('Renomear');
  // The spaces around the name must not be stored, which the pattern `^Dentista$` further down
  // verifies.
  await type('Nome', ' Dentista ');
  await press('Confirmar');
  await gone('Caio Ventura');
  await press('Imposto de renda');
  await press('IRPF • Pagamentos efetuados');
  await gone('Lançamento não será declarado');
  // Only hiding fails, and only after the two other changes have been saved, so those must be
  // unaffected.
  sandbox.bank.misbehave(fetchHideEvent, 'fail');
  await press('Ocultar do Tesvar');
  await press('OK');
  expect(lines(/^Dentista$/)).toMatchObject([{ taxGroup: '1' }]);
  // The switch must return to its earlier position, or it would show a state that the bank doesn't
  // have.
  expect(await field('Ocultar do Tesvar')).toHaveProperty('checked', false);
});

test('a link to the form for new entries, which says nothing about the entry, opens it for an expense', async () => {
  // The screen is entered without parameters, so it has to choose the kind of entry itself.
  await enter('InsertEvent');
  await see('Nova despesa');
});

test("an expense added by hand moves no money, and can be deleted, even if the bank's answer doesn't identify it", async () => {
  // The answer lacks the number of the new entry. The app must learn it in another way, as
  // deleting needs it.
  standBefore(sandbox.bank).at(insertEvent, without('numeroTransacaoInstituicaoParticipante'));
  const [account] = sandbox.bank.customers.otavio.accounts;
  // The number is copied before the entry is added, for comparison with the account afterwards.
  const { balance } = account;
  await enter('EventsStatement');
  await see('Caio Ventura');
  await pressLabel('Opções');
  await press('Adicionar lançamento');
  await press('Despesa');
  await type('Descrição', 'Pipoca');
  await type('Valor', '15,00');
  await press('Categoria');
  await press('Lazer');
  await press('Cinema e passeios');
  await press('CONFIRMAR');
  await see('Lazer • Cinema e passeios');
  await press('Adicionar despesa');
  await see('Adicionado por você');
  // The line shows −1500 cents for the R$ 15,00 typed, while the balance is what it was.
  expect([lines(/Pipoca/)[0].amount, account.balance]).toEqual([-1500, balance]);

  await press('EXCLUIR LANÇAMENTO');
  await press('EXCLUIR');
  // The form isn't left in the stack either, so going back can't reach it after the deletion.
  await waitFor(() => expect(stack()).toEqual(['Start', 'EventsStatement']));
  await gone('Pipoca');
});

test('marked entries are included in the total for the tax return, and going back closes a group before the screen', async () => {
  await enter('IncomeTax');
  await press('Selecionar lançamentos');
  await pressLabel(/^Declarar .*Caio Ventura/);
  await press('IRPF • Doações efetuadas');
  await see(/ · Doações efetuadas$/);
  // The total is left first, which must lead to the screen for the tax return without the
  // selection in between.
  pressBack();
  await waitFor(() => expect(stack()).toEqual(['Start', 'IncomeTax']));
  await press('1 lançamento');
  await see('Doações efetuadas em 2026');
  // This second step back only closes the opened group; the screen itself stays and shows its help
  // again.
  pressBack();
  await see('Ajuda com IRPF');
});

test("the entries for the tax return can be opened even if the bank can't add them up", async () => {
  // Only the sum is refused. The list of entries has its own request and must not depend on it.
  standBefore(sandbox.bank).at(fetchTaxGroupTotal, answering(422));
  await enter('IncomeTax');
  await press('Doações efetuadas');
  await see('Doações efetuadas em 2026');
});
