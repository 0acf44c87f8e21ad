/*
 * Tests the sorting of rental offers and the ordering operations without any screens. Each test
 * starts with a new sandbox, a fixed date and a logged-in customer. The second test is one long
 * story whose steps build on each other: a refused purchase, a completed one, and then a rent
 * followed over two months.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '@/sandbox';
import { orderRentOffers } from './offers';
import { listOrders, orderTerminal, type RentOffer, type TerminalOrder } from './operations';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  // The 31st is a day that February lacks, which puts the monthly rent to the test. Without fake
  // timers this changes only the date, so real timeouts keep running.
  vi.setSystemTime(new Date(2031, 0, 31, 12));
  sandbox = startSandbox();
  await sandbox.logIn('aurora');
});
afterEach(() => void vi.useRealTimers());

const offer = (text: string): RentOffer => ({
  oferta: { codigoOferta: 1, valorAluguel: 1, ofertasAluguel: { textoDescricaoOferta: text } },
});

test('rental offers are sorted by model', () => {
  // The last text names two models and ranks as a Pavo, because that keyword is tried first. The
  // capitals of ZOLT don't matter, and the two unknown models end up last in their given order.
  const texts = ['Outra A', 'ZOLT V2', 'Outra B', 'Vimbo', 'Troque a Zolt pela Pavo'];
  const ordered = orderRentOffers(texts.map(offer)).map(({ oferta }) => oferta.ofertasAluguel.textoDescricaoOferta);
  expect(ordered).toEqual(['Troque a Zolt pela Pavo', 'Vimbo', 'ZOLT V2', 'Outra A', 'Outra B']);
  expect(orderRentOffers([])).toEqual([]);
});

test("the password's header is always sent; the purchase is paid once after everything has been authorised, the rent every month", async () => {
  const handle = vi.spyOn(sandbox.bank, 'handle');
  // Reads the header from the latest request, so it must be called right after the operation it
  // checks.
  const credential = () => handle.mock.lastCall?.[0].headers['x-qor-auth-credential'];
  // The sandbox answers with an empty list, but it doesn't reach the caller, which is why the
  // screens default it to [].
  expect(await listOrders()).toEqual({});
  expect(credential()).toBe('');

  const wanted: TerminalOrder = {
    tipoPedido: 'COMPRA',
    codigoProduto: 2,
    codigoFaixaVendas: '1',
    codigoSequencialEndereco: 1,
    textoEmail: 'padaria@exemplo.com.br',
    listaDiaContato: ['Wed', 'Mon'],
    textoHorarioContato: '8h às 12h',
    dataPrimeiroContato: '2026-05-18',
    listaTermoAutorizado: [701],
  };
  const [account] = sandbox.bank.customers.aurora.accounts;
  const before = account.balance;
  // Agreement 702 is still pending, so the bank refuses.
  await expect(orderTerminal(wanted, '112233')).rejects.toThrow('Autorize a Ternio');
  expect(credential()).toBe('112233');
  await orderTerminal({ ...wanted, listaTermoAutorizado: [701, 702] }, '112233');
  // The balance was noted before both attempts, so this also shows that the refused one took
  // nothing.
  expect(before - account.balance).toBe(23_880);
  expect((await listOrders()).listaPedido).toMatchObject([{ textoEstado: 'A caminho' }]);

  // Lists just agreement 701 and still succeeds, because 702 was recorded with the purchase.
  await orderTerminal({ ...wanted, tipoPedido: 'ALUGUEL', codigoProduto: 12 }, '112233');
  const { clock } = sandbox.bank;
  // Goes from 31 January to 11 April, far enough for two rents but not for the one at the end of
  // April. Both orders, due after 7 days, have arrived by then.
  clock.advance(70);
  clock.catchUp();
  const rents = account.entries.filter(({ description }) => description === 'Aluguel de maquininha');
  expect(rents.map(({ date }) => date.getDate())).toEqual([28, 31]);
  expect((await listOrders()).listaPedido).toMatchObject([{ textoEstado: 'Entregue' }, { textoEstado: 'Entregue' }]);
});
