import { afterEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import { fetchScreen, screenRequest, sendOrder } from '@/templates/description/operations';
import { startSandbox } from '../start';

afterEach(() => void vi.useRealTimers());

const recharge = (configName: string, requestParams = {}) =>
  screenRequest({ partnerName: 'mobile-kov', serviceName: 'recarga-celular' }, { configName, requestParams });

const chosen = { operadora: 'Brisa', telefone: '(61) 99876-5432', valor: '2000', aceite: true, paymentMode: 'CONTA_CORRENTE' };

test.each(['marina', 'aurora'] as const)(
  "a recharge by %s requires a login and a password, and appears in the month's statement",
  async (name) => {
    const { logIn } = startSandbox();
    await expect(sendOrder(recharge('pay', chosen), '11223344')).rejects.toThrow(/Entre na sua conta/);
    const [account] = (await logIn(name)).accounts;
    const before = account.balance;
    await expect(sendOrder(recharge('pay', chosen))).rejects.toThrow(/senha/);
    await sendOrder(recharge('pay', chosen), '11223344');
    expect(before - account.balance).toBe(2000);
    expect(JSON.stringify(await fetchScreen(recharge('history')))).toContain('Brisa, (61) 99876-5432');
  },
);

test('a monthly recharge is scheduled for every month, and can be ended as a whole', async () => {
  const { logIn, bank } = startSandbox();
  const [account] = (await logIn('marina')).accounts;
  const year = bank.clock.now().getFullYear() + 1;
  const programmed = { ...chosen, programar: true, dia: `31/01/${year}`, meses: 3 };
  const { parameters } = await fetchScreen(recharge('payment', programmed));
  expect(parameters?.footerParams?.passwordButton?.title).toBe('Agendar R$ 20,00 para (61) 99876-5432');
  await sendOrder(recharge('pay', programmed), '11223344');
  const planned = () => account.scheduled.filter(({ amount }) => amount === 2000);
  expect(planned().map(({ date }) => DateUtil.format(date, 'MM/YYYY'))).toEqual([`01/${year}`, `02/${year}`, `03/${year}`]);
  planned()[0].endSeries?.();
  expect(planned()).toEqual([]);
});

test('a purchase in the shop can be sent back once, until seven days after its delivery', async () => {
  vi.setSystemTime(new Date(2027, 0, 12, 10));
  const { logIn, bank } = startSandbox();
  const { accounts } = await logIn('marina');
  const shop = (configName: string, requestParams = {}) =>
    screenRequest({ partnerName: 'mobile-kov', serviceName: 'lojinha' }, { configName, requestParams });
  const bag = { sacola: { caneca: 1 }, entrega: 'expressa', aceite: true, paymentMode: 'POUPANCA' };
  const before = accounts[1].balance;
  for (const _ of [1, 2]) await sendOrder(shop('pay', bag), '11223344');
  expect(before - accounts[1].balance).toBe(2 * 6_980);
  await sendOrder(shop('giveBack', { pedido: 1 }), '11223344');
  expect(before - accounts[1].balance).toBe(6_980);
  await expect(sendOrder(shop('giveBack', { pedido: 1 }), '11223344')).rejects.toThrow(/já foi devolvido/);
  vi.setSystemTime(new Date(2027, 0, 12, 20));
  bank.clock.advance(9);
  expect(JSON.stringify(await fetchScreen(shop('order', { pedido: 2 })))).toContain('21/01/2027');
  bank.clock.advance(1);
  await expect(sendOrder(shop('giveBack', { pedido: 2 }), '11223344')).rejects.toThrow(/prazo/);
});
