/*
 * Tests the rules behind the limits against the sandbox bank: which limit applies at an hour, when
 * a change takes effect, and what is sent and told. start sets the hour before it creates the
 * sandbox, and tests then move on with setHour, since the bank compares the time of an order with
 * the night and with changes that wait. Limits are typed in reais and come back in cents. The
 * tests without a bank check how typed values become changes and how answers and hours become
 * texts.
 */
import { afterEach, expect, it, test, vi } from 'vitest';
import { type Cents, Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { answering, standBefore } from '@/journeys/testing';
import { releasePhone, startSandbox } from '@/sandbox';
import { instalmentSource } from '../payment/credit/plans';
import { payByKey } from '../payment/testing';
import { set, settingsOf } from './book/sandbox';
import { findLimitNow, findScheduleLimit } from './limitNow';
import { byKind, cellsOf, fieldOf, getSubtitle, getUpdatedLimits, KINDS, type Typed } from './limits';
import { describeWindow, windowOf } from './night/window';
import { changePixLimits, changePixNightTime, consultPixLimits, getPixNightTime, type Limits } from './operations';
import { getDataPixLimits, requestAvailablePixLimits } from './queries';

const PASSWORD = '11223344';
const [DAY, NIGHT, SCHEDULED] = ['Pix - Diurno', 'Pix - Noturno', 'Pix agendado - Agendamentos por dia'];
const NO_FAVOURITE = 'joana@exemplo.com.br';

afterEach(() => void vi.useRealTimers());

/** Sets the hour, today or some days later. */
const setHour = (hour: number, days = 0) => vi.setSystemTime(new Date(2027, 2, 10 + days, hour));

async function start(hour: number) {
  setHour(hour);
  const sandbox = startSandbox();
  await sandbox.logIn('marina');
  return sandbox;
}

/** In the sandbox, a limit's description tells its kind. */
const inFields = (typed: Typed): Typed =>
  Object.fromEntries(KINDS.flatMap(({ name }) => Object.entries(typed).map(([id, amount]) => [fieldOf(name, id), amount])));
const change = async (typed: Typed) =>
  changePixLimits(getUpdatedLimits(byKind(await requestAvailablePixLimits()), inFields(typed)), PASSWORD);
const cell = async (id: string) => cellsOf(await requestAvailablePixLimits()).find((each) => each.id === id);
const pay = (amount: Cents, key = NO_FAVOURITE, date?: string) => payByKey(key, { amount, ...(date && { date }) });

it("compares the day's payments with a lowered limit, separately for day and night, until the night ends", async () => {
  await start(10);
  await change({ [DAY]: 100, [NIGHT]: 30 });
  // 70 of the 100 reais are used, so 3000 cents remain and 30.01 is one cent too many. The refused
  // payment counts for nothing.
  await pay(Money.cents(70));
  expect(await cell(DAY)).toMatchObject({ current: 10_000, available: 3000 });
  await expect(pay(Money.cents(30.01))).rejects.toThrow(/limite diurno permite até R\$ 30,00/);

  // The night has its own limit of 30, untouched by the payment of the morning. At 2 o'clock the
  // same night goes on and nothing is left; at 6 a new day starts with the full 100.
  setHour(21);
  await expect(pay(Money.cents(30.01))).rejects.toThrow('limite noturno');
  await pay(Money.cents(30));
  setHour(2, 1);
  await expect(pay(Money.cents(0.01))).rejects.toThrow('limite noturno');
  setHour(6, 1);
  await pay(Money.cents(100));
});

it('also holds for a Pix that a colleague ordered before the limit was lowered', async () => {
  setHour(10);
  const { bank, logIn } = startSandbox();
  const { users, unsigned, accounts } = await logIn('aurora', 2);
  const order = unsigned.find(({ amount }) => amount === 1_250_000) as (typeof unsigned)[number];
  // Sets the limit directly at the bank. set also makes the sample orders check the limits, which
  // they don't do before any change.
  const limits = (value: number) => set(bank, settingsOf(accounts[0].owner).day, value);
  limits(1_000_000);
  expect(() => bank.signOrder(accounts[0].owner, order, users[1])).toThrow('acima do seu limite Pix');
  expect(unsigned).toContain(order);
  // An increase waits for a day, so the clock has to advance before the same order can be signed.
  limits(5_000_000);
  bank.clock.advance(1);
  bank.signOrder(accounts[0].owner, order, users[1]);
  expect(accounts[0].entries.at(-1)?.amount).toBe(-1_250_000);
});

it.each([
  ['lia', 10, '500,00', 'Pix - Diurno'],
  ['lia', 21, '200,00', 'Pix - Noturno'],
  ['dalva', 21, '1.000,00', 'Pix - Noturno'],
  ['bento', 10, '1.000,00', 'Pix - Diurno'],
] as const)("%s reads at %i o'clock the limit of R$ %s that also refuses a payment", async (who, hour, told, id) => {
  setHour(hour);
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn(who);
  bank.move({ to: accounts[0], amount: 500_000, description: 'Depósito' });
  const limit = Money.cents(told);
  const cap = Money.cents(who === 'lia' ? 500 : 1000);
  expect([(await cell(id))?.current, await findLimitNow()]).toEqual([limit, limit]);
  await expect(pay(Money.sum([limit, Money.cents(0.01)]))).rejects.toThrow(`permite até R$ ${told}`);
  await pay(limit);
  // Today's limit is used up, but findScheduleLimit looks at the whole limit and not at what is
  // left of it. That of dalva stays at 50,000 because only her night starts low.
  expect([await findLimitNow(), await findScheduleLimit()]).toEqual([0, who === 'dalva' ? Money.cents(50_000) : cap]);
});

it('a newly released phone has a limit that customers are told about, also for a Pix in instalments', async () => {
  const { bank } = await start(10);
  releasePhone(bank.clock, bank.customers.marina);
  // The instalments count too: 1.000 less 600 leaves 400, or 40,000 cents.
  await payByKey(NO_FAVOURITE, { amount: Money.cents(600), source: instalmentSource });
  expect(await findLimitNow()).toBe(40_000);
  await expect(pay(Money.cents(400.01))).rejects.toThrow(
    'permite até R$ 400,00 agora. Em carência até 13/03/2027 (celular liberado há pouco), o limite é de R$ 1.000,00 por dia.',
  );
  await pay(Money.cents(400));
});

it('lowering a limit says what happens to the Pix that are already scheduled above it', async () => {
  const { bank } = await start(10);
  const { marina } = bank.customers;
  const told = async (amount: number) => getSubtitle(await change({ [DAY]: amount }));
  expect(await told(100)).toContain('Os Pix que você já agendou serão enviados');
  for (const plan of [...marina.accounts[0].scheduled]) plan.cancel();
  expect(await told(50)).toBe('Seus novos limites já estão valendo.');
});

it("a youth account can't choose a higher limit than the bank gives it", async () => {
  setHour(10);
  await startSandbox().logIn('lia');
  await expect(change({ [DAY]: 600 })).rejects.toThrow('O maior limite pelo aplicativo é de R$ 500,00');
});

it('a higher limit applies after a day, and a later reduction cancels it', async () => {
  await start(10);
  await change({ [DAY]: 100, [NIGHT]: 100 });
  expect((await change({ [DAY]: 500, [NIGHT]: 500 })).limitesPIX?.codMensagem).toBe(5);
  expect(await cell(DAY)).toMatchObject({ current: 10_000, pending: 50_000 });
  await expect(pay(Money.cents(200))).rejects.toThrow('Valor acima do seu limite Pix');
  // Lowering the night limit calls off its waiting increase. The day's isn't typed and so keeps
  // waiting; 25 hours after the request, it applies and allows 200, while the night stays at 50.
  await change({ [NIGHT]: 50 });

  setHour(11, 1);
  await pay(Money.cents(200));
  expect(await cell(NIGHT)).toMatchObject({ current: 5000, pending: undefined });
});

it.each([
  [SCHEDULED, NO_FAVOURITE, 3, 'limite para agendar'],
  ['Pessoas cadastradas - Favoritos, por dia', 'paulo@exemplo.com.br', 0, 'pessoas cadastradas'],
  ['channel 0', NO_FAVOURITE, 0, 'no aplicativo'],
])('enforces the limit %s', async (id, key, days, refusal) => {
  await start(10);
  // Only one limit is lowered in each row, so the others stay high enough and the refusal must
  // name this one. The third column is the number of days until the payment.
  await change({ [id]: 50 });
  await expect(pay(Money.cents(50.01), key, bankDay(days))).rejects.toThrow(refusal);
  await pay(Money.cents(50), key, bankDay(days));
});

it('a later start of the night only applies from the next day', async () => {
  await start(10);
  // With a night limit of 0, a payment of one real shows whether it is night. At 21 o'clock on the
  // first day the old start at 20 still holds, so it is refused; a day later the night begins at
  // 22 and it goes through.
  await change({ [NIGHT]: 0 });
  expect(windowOf((await getPixNightTime()).horarios)).toEqual({ start: '200000', end: '060000' });
  await changePixNightTime({ inicioHorarioNovo: '220000' }, PASSWORD);
  expect(windowOf((await getPixNightTime()).horarios)).toEqual({ start: '220000', end: '060000', former: '200000' });
  setHour(21);
  await expect(pay(Money.cents(1))).rejects.toThrow('limite noturno');
  setHour(21, 1);
  await pay(Money.cents(1));
});

it('loads the limits for scheduled payments first, and stops if that fails', async () => {
  const gateway = standBefore((await start(10)).bank);
  const { limitsData, limitsDataAgendado } = await getDataPixLimits();
  expect([limitsData, limitsDataAgendado].map((each) => each.tipoLimite?.[0].grupoDesc)).toEqual([DAY, SCHEDULED]);
  gateway.at(consultPixLimits, answering(503, { error: 'Fora do ar' }));
  await expect(getDataPixLimits()).rejects.toThrow();
  // Two requests come from the complete load and one from the failed load, which never got to its
  // second.
  expect(gateway.sent(consultPixLimits)).toBe(3);
});

it('only sends what has changed', () => {
  const [day, night] = [
    { grupoDesc: DAY, limiteAtual: 100 },
    { grupoDesc: NIGHT, limiteAtual: 1000 },
  ];
  // These roles have no description, so their place in the list gives the id: 'role 1' is the one
  // with 80. Its new value of 0 must be sent although it is falsy, while the day's 100 equals the
  // current limit and is dropped.
  const roles = [{ limiteAtualPapel: 70 }, { limiteAtualPapel: 80 }];
  const limitesPIX = { tipoLimite: [day, night], limitePapel: roles } as unknown as Limits;
  expect(getUpdatedLimits({ limitesPIX }, inFields({ [DAY]: 100, 'role 1': 0 }))).toEqual({
    limitesPIX: { tipoLimite: [], limiteCanal: [], limitePapel: [{ limiteAtualPapel: 80, limiteNovoPapel: 0 }] },
    limitesPIXAgendado: { tipoLimite: [] },
    limitesPIXPessoasCadastradas: { tipoLimite: [] },
  });
});

it('changes one kind of limit even if another has the same description', () => {
  const limits = (limiteAtual: number) => ({ tipoLimite: [{ grupoDesc: 'Diurno', limiteAtual }] }) as Limits;
  // fieldOf puts the kind into the name. Without it, both entries would share the key 'Diurno' and
  // 5000 would replace 200.
  const typed = { [fieldOf('limitesPIX', 'Diurno')]: 200, [fieldOf('limitesPIXAgendado', 'Diurno')]: 5000 };
  const changed = getUpdatedLimits({ limitesPIX: limits(1000), limitesPIXAgendado: limits(5000) }, typed);
  expect(changed.limitesPIX.tipoLimite).toMatchObject([{ limiteNovo: 200 }]);
  expect(changed.limitesPIXAgendado.tipoLimite).toEqual([]);
});

test.each([
  [5, 5, 'a,b'],
  [0, 5, 'people'],
  [0, 0, 'scheduled'],
])('the results %i by day and %i for registered people are described as "%s"', (day, people, subtitle) => {
  // The first row shows that the limits by day come before those for registered people, the last
  // that the scheduled ones are used if neither has a 5.
  const result = (codMensagem: number, ...lines: string[]) => ({ codMensagem, registroH: lines.map((texto) => ({ texto })) });
  expect(
    getSubtitle({
      limitesPIX: result(day, 'a', 'b'),
      limitesPIXPessoasCadastradas: result(people, 'people'),
      limitesPIXAgendado: result(0, 'scheduled'),
    }),
  ).toBe(subtitle);
});

it("shows the usual night hours if the bank doesn't send any", () => {
  expect(describeWindow(windowOf([]))).toBe('Das 20h às 06h');
  expect(describeWindow({ start: '000000', end: '060000' }, true)).toBe('Das 0h às 6h');
  // An offset of 300 minutes puts the phone two hours behind Brasília, so the text has to say
  // whose hours these are.
  const zone = vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(300); // in Acre
  expect(describeWindow(windowOf([]))).toBe('Das 20h às 06h, em Brasília');
  zone.mockRestore();
});

it('counts a scheduled payment towards the allowance of its own day on a phone that was only recently released', async () => {
  setHour(10);
  const { logIn } = startSandbox();
  const { accounts } = await logIn('bento');
  await pay(Money.cents(700));
  const tomorrow = bankDay(1);
  // 900 would exceed the 300 left today. It passes because the cap of 1.000 is taken for the day
  // of the payment; tomorrow then has 100 left.
  await pay(Money.cents(900), NO_FAVOURITE, tomorrow);
  await expect(pay(Money.cents(200), NO_FAVOURITE, tomorrow)).rejects.toThrow(/permite até R\$ 100,00/);
  expect(accounts[0].scheduled.some(({ amount }) => amount === 90_000)).toBe(true);
});

test("at 18, a customer's limits stay the same, whether or not they have looked at them before", async () => {
  const { bank, logIn } = await start(10);
  // Five years make lia an adult. The first look at her limits in this test comes after that, so
  // they have to be drawn from her former youth account and not from her age.
  bank.clock.advance(366 * 5);
  const lia = await logIn('lia');
  expect(lia.guardians).toEqual([]);
  const limits = async () => Promise.all([DAY, NIGHT].map(async (id) => (await cell(id))?.current));
  expect(await limits()).toEqual([50_000, 20_000]);
});
