/*
 * Tests coupons, points and automatic conversion through their screens and operations against a
 * sandbox bank. A gateway stands before that bank, so a test can replace the answer to one
 * operation and count how often it was sent. Time is simulated as well: tests about monthly
 * conversions advance the bank's clock and then look at points and entries. The expected numbers
 * follow from the sandbox customer's 31,400 points.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import type { Navigation } from '@/core/navigation';
import * as opening from '@/core/open';
import { KovRNFiles, KovRNPlatform } from '@/core/shell';
import { prepareStage, press, pressEnter, pressLabel, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, withoutContent } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { goOn } from './conversion/AutomaticConversionScreen';
import { confirmAutomaticConversion, findConversion } from './conversion/operations';
import { share } from './coupons/CupomDetailScreen';
import { couponCard } from './coupons/cards';
import { AvaliacaoCupomCliente, BenefitsListLocations, ListarCuponsPorMunicipio } from './coupons/operations';
import { confirmRefund, SaldoPontara } from './points/operations';
import { pointUses } from './points/uses';
import { GravarErroCanal } from './shared/systems';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Noon on 12 January 2027, as months count from 0. Day 10 has passed by then, so a monthly
// conversion on that day first happens on 10 February.
prepareStage(new Date(2027, 0, 12, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Each test gets a new bank, so points spent or answers replaced in one don't reach the next.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Gives back the customer who logged in, whose points and accounts tests can then read directly.
 */
const enter = (screen: string, params = {}) => enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('marina'), screen, params);
const down = answering(503, { error: 'Serviço indisponível' });

test('a coupon has space for short texts on its card', () => {
  const card = (nomeBeneficio: string, textoDescricaoBeneficio: string) =>
    couponCard({ id: 1, nomeBeneficio, textoDescricaoBeneficio, textoEnderecoImagem: '' });
  // The longest texts that stay whole. One character more and the label is cut to 16 plus three
  // dots, which is 19 again; the description to 34 plus three, which is 37.
  expect(card('a'.repeat(19), 'b'.repeat(37))).toMatchObject({ label: 'a'.repeat(19), description: 'b'.repeat(37) });
  expect(card('a'.repeat(20), 'b'.repeat(38))).toMatchObject({
    label: `${'a'.repeat(16)}...`,
    description: `${'b'.repeat(34)}...`,
  });
});

test("if the points can't be loaded they aren't shown as zero, and the error is reported once", async () => {
  gateway.at(SaldoPontara, down);
  // The error log fails too, which must neither hide the message nor lead to further reports.
  gateway.at(GravarErroCanal, down);
  await enter('BenefitsHome');
  await see('Não disponíveis agora');
  expect(screen.queryByText('0 pts')).toBeNull();
  // Compares the two counts instead of expecting one, so the test holds however often the balance
  // is requested.
  expect(gateway.sent(GravarErroCanal)).toBe(gateway.sent(SaldoPontara));
});

test('a coupon is liked, disliked, or neither, whatever the bank stores', async () => {
  // Every rating fails to be stored, yet the buttons have to follow the customer's choice.
  gateway.at(AvaliacaoCupomCliente, down);
  await enter('CupomDetailScreen', { id: '4', cameFromNewCentralCard: true });
  await see('LEIAMAIS');
  await press('Gostei');
  await see('Você gostou');
  await press('Não gostei');
  await see('Você não gostou');
  await see('Gostei');
  // Pressing the current choice again takes it back.
  await press('Você não gostou');
  await see('Não gostei');
  // One request for each press: liked, disliked, neither.
  await waitFor(() => expect(gateway.sent(AvaliacaoCupomCliente)).toBe(3));
});

// Android gets the link inside the message. On iOS the message ends after the line break, because
// the link is only passed as url.
test.each([
  ['android', 'https://loja.test/1', 'Leve dois\nhttps://loja.test/1'],
  ['ios', 'https://loja.test/1', 'Leve dois\n'],
] as const)('on %s a coupon is shared once, with its link %s', async (platform, textoLink, message) => {
  vi.spyOn(KovRNPlatform, 'getPlatform').mockReturnValue(platform);
  const shared = vi.spyOn(KovRNFiles, 'shareText').mockResolvedValue();
  const coupon = { id: 1, titulo: '', descricao: 'Leve dois', textoEnderecoImagem: '', nomeParceiro: 'B', textoRegra: '' };
  await share({ ...coupon, dataValidade: '2026-12-31', textoLink, codigoTipoAvaliacao: 0 });
  expect(shared).toHaveBeenCalledWith({ message, url: textoLink, title: 'Vantagem', dialogTitle: 'Compartilhar Cupom' });
});

test("the first town's coupons are never shown for another one", async () => {
  await enter('CouponsLocationScreen');
  await see('Sobremesa grátis');
  // Replaced only after the first town's coupons are on screen, so that just the next town fails.
  // Coupons left over from before would then be noticed.
  gateway.at(ListarCuponsPorMunicipio, down);
  await press('Brasília, DF');
  await press('Goiânia, GO');
  await see('Não foi possível carregar');
  expect(screen.queryByText('Sobremesa grátis')).toBeNull();
});

test("the coupons of the customer's own town need no list of towns", async () => {
  // Only the list of towns fails; the coupons must appear next to the message about it.
  gateway.at(BenefitsListLocations, down);
  await enter('CouponsLocationScreen');
  await see('Sobremesa grátis');
  await see(/Não foi possível consultar as outras cidades/);
});

test("the first town is the customer's own, even without coupons there", async () => {
  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('sebastiao'), 'CouponsLocationScreen');
  await see('Rio Verde, GO');
  await see('Nenhum cupom aqui agora');
});

test('points refund a purchase once; a refusal costs nothing', async () => {
  const marina = await enter('PointsScreen');
  const [account] = marina.accounts;
  const before = account.balance;
  await press('Rede Clara');
  await press('Trocar 4.995 pts');
  await see('26.405 pts');
  // 31,400 less 4,995 points is 26,405, and the balance, in cents, grows by R$ 99,90.
  expect([marina.points, account.balance - before]).toEqual([26_405, 9990]);
  await waitFor(() => expect(screen.queryByText('Rede Clara')).toBeNull());

  // The refusal comes from the gateway this time, and the points must stay at 26,405.
  gateway.at(confirmRefund, answering(422, { error: 'Pontos insuficientes' }));
  await press(/^Padaria Aurora/);
  await press(/^Trocar .* pts/);
  await see('Pontos insuficientes');
  expect(marina.points).toBe(26_405);
});

test('cashback with points is only explained the first time', async () => {
  await sandbox.logIn('marina');
  // Answering true counts as opened, which is the condition for remembering the introduction.
  const opened = vi.spyOn(opening, 'open').mockResolvedValue(true);
  const [cashback, transfer] = ['cashback', 'transfer'].map((use) => pointUses.find(({ id }) => id === use)?.target);
  const openCashback = async () => {
    opened.mockClear();
    // An empty object will do for the navigation, since the mocked open doesn't use it.
    (cashback as (navigation: Navigation) => void)({} as Navigation);
    await waitFor(() => expect(opened).toHaveBeenCalledOnce());
    return (opened.mock.calls[0][0] as any).params;
  };
  const journey = { serviceName: 'cbac-com-pto', partnerName: 'consumo-pontos', entryPoint: 'welcome' };
  expect(await openCashback()).toEqual({ ...journey, requestParams: { onboarding: 'n' } });
  // Tried repeatedly because the target doesn't return its promise: the introduction may be marked
  // as seen only after open was called.
  await waitFor(async () => expect(await openCashback()).toEqual({ ...journey, requestParams: { onboarding: 's' } }));
  expect(transfer).toMatchObject({ params: { serviceName: 'transferencia-pontos', entryPoint: 'transferencia-ponto' } });
  opened.mockRestore();
});

test('the bank converts its own products; partners handle all others', () => {
  const opened = vi.spyOn(opening, 'open').mockResolvedValue(true);
  const navigate = vi.fn();
  const product = (codigoProduto: number) => ({ codigoProduto, nomeProduto: String(codigoProduto), textoProduto: '' });
  // Codes 0 to 2 are expected to stay in the app, and 3 to open the partner's journey. Product 0,
  // the first in the list, is expected as the current one.
  const listProducts = [0, 1, 2, 3].map(product);
  const choose = (code: number) =>
    goOn({ listaProduto: listProducts, productSelect: product(code), pointsPontara: 31_400 }, {
      navigate,
    } as unknown as Navigation);
  for (const code of [0, 1, 2]) choose(code);
  expect(navigate).toHaveBeenCalledTimes(3);
  expect(navigate).toHaveBeenLastCalledWith('Step1CashbackAutomatic', {
    screenOrigin: 'Cashback',
    listProducts,
    currentProduct: product(0),
    productSelect: product(2),
  });
  choose(3);
  // Still three, so the partner's product didn't navigate as well.
  expect(navigate).toHaveBeenCalledTimes(3);
  expect(opened.mock.calls[0][0]).toMatchObject({
    params: {
      ...{ serviceName: 'conversao-automatica', partnerName: 'consumo-pontos', entryPoint: 'switch-textos' },
      requestParams: { pointsPontara: 31_400, productSelect: product(3), currentProduct: product(0), listProducts },
    },
  });
  opened.mockRestore();
});

test("points that were converted to the partner's are on their way for two days", async () => {
  await sandbox.logIn('marina');
  await confirmAutomaticConversion({ codigoProduto: 3, percentualConversao: 100, diaConversao: 10 }, '11223344');
  const pending = async () => (await findConversion()).pendenciaDotz?.quantidadePonto;
  // Leads to 11 February, a day after the conversion of all 31,400 points.
  sandbox.bank.clock.advance(30);
  expect(await pending()).toBe(31_400);
  // On 13 February the two days are over and nothing is pending any more.
  sandbox.bank.clock.advance(2);
  expect(await pending()).toBeUndefined();
});

test("points can't be converted to savings by somebody who has none", async () => {
  const offered = async () => (await findConversion()).listaProduto?.some(({ codigoProduto }) => codigoProduto === 2);
  await sandbox.logIn('marina');
  expect(await offered()).toBe(true);
  await sandbox.logIn('teresa');
  expect(await offered()).toBe(false);
});

test('the half that customers keep stays stored in the following months, also after another choice of product', async () => {
  const marina = await sandbox.logIn('marina');
  const half = { codigoProduto: 1, percentualConversao: 50, diaConversao: 10 };
  await confirmAutomaticConversion(half, '11223344');
  // Passes two conversion days, 10 February and 10 March. The first leaves half of 31,400, and the
  // second must not halve those 15,700 again.
  sandbox.bank.clock.advance(70);
  expect(marina.points).toBe(15_700);
  await confirmAutomaticConversion({ ...half, codigoProduto: 2 }, '11223344');
  // Only these new points are halved by the next conversion: 15,700 + 500 = 16,200.
  marina.points += 1_000;
  sandbox.bank.clock.advance(70);
  expect(marina.points).toBe(16_200);
  // At 100 percent the points kept so far are converted too, which leaves none.
  await confirmAutomaticConversion({ ...half, percentualConversao: 100 }, '11223344');
  sandbox.bank.clock.advance(35);
  expect(marina.points).toBe(0);
});

test('a signed conversion turns points into money every month until the customer ends it', async () => {
  const marina = await enter('AutomaticConversionScreen');
  const converted = () => marina.accounts[0].entries.filter(({ description }) => description === 'Conversão de pontos');
  await press('Cashback na conta');
  await press('Continuar');
  await see(/sem você pedir/);
  await press('Continuar');
  await press('Metade dos pontos');
  await press('Continuar');
  await press('Ativar conversão');
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
  await see('A primeira será em 10/02/2027.');
  expect(gateway.sent(confirmAutomaticConversion)).toBe(1);

  sandbox.bank.clock.advance(30);
  sandbox.bank.clock.catchUp();
  // The 15,700 converted points bring 31,400 cents, two for each point.
  expect([marina.points, converted().map(({ amount }) => amount)]).toEqual([15_700, [31_400]]);

  await pressLabel('Fechar');
  await press('Continuar');
  await press('Continuar');
  await press('15');
  await press('Continuar');
  // Only the day was changed, so the half chosen earlier must still be there.
  for (const kept of ['50%', 'Todo dia 15']) await see(kept);
  // The confirmation now comes back without content, and the flow has to go on all the same.
  gateway.at(confirmAutomaticConversion, withoutContent);
  await press('Ativar conversão');
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
  await pressLabel('Fechar');
  await press('Não converter');
  await press('Continuar');
  await press('Continuar');
  await press('Parar a conversão');
  await type(/^Senha de 8/, '11223344');
  await pressEnter();
  await see('Conversão encerrada');
  sandbox.bank.clock.advance(60);
  sandbox.bank.clock.catchUp();
  // Sixty days after the end, the first conversion is still the only one.
  expect(converted()).toHaveLength(1);
});
