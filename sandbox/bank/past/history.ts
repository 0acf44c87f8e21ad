import { onBankingDay } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { describeDelivery } from '@/journeys/address/delivery';
import { businesses } from '../../businesses';
import { type Shop, shops } from '../../shop/catalogue';
import { asBank, ofAllHolders } from '../asking';
import { bookSampleVisit } from '../branches';
import type { Customer, Home, SampleCustomers } from '../customers';
import type { Account, Move } from '../ledger';
import { sumOf } from '../money';
import { releasePhone } from '../phone-release';
import { findPlan, winNextDraw } from '../products/bonds';
import { annuityOfAdditional, type Card, newPlastic } from '../products/cards';
import { buyFromPartner } from '../products/cashback';
import { keepCheque } from '../products/cheques';
import { missNext } from '../products/dues';
import { packagesFor } from '../products/fee-list';
import { beginPackage } from '../products/fee-packages';
import { buyUnfinishedHome } from '../products/homes';
import { findProduct, rateIn } from '../products/investment-products';
import { invoicesOf, keepInvoices, settleInvoice } from '../products/invoices';
import { FINANCING_LINE, keptOf, RURAL_LINE, RURAL_NOTE_LINE, ruralReleaseNumber, USED_VEHICLE_LINE } from '../products/loans';
import { sendNotices } from '../products/notice-plans';
import type { PlanTerms } from '../products/pensions';
import { insuring, type PolicyTerms } from '../products/policies';
import type { Quota, QuotaTerms } from '../products/quotas';
import { keepSavings } from '../products/savings';
import { ship } from '../products/shipments';
import { sendRefundTo } from '../products/tax-refund';
import { INCOME_AT, nextDebit, repeat } from '../schedule';
import { leaveUnsigned } from '../signatures';
import type { World } from '../world';
import { EVERYDAY_MONTHS } from './everyday';
import { CARD_SALES, goesOn, type Habit, habitsOf, INTERNET_DAY, isRegularIncome, MONTHS_ELSEWHERE, THIRTEENTH } from './habits';
import { advancePay, keepPayroll } from './payroll';

/** The age of the oldest contracts. */
const MONTHS = 60;
/** For this many recent months, what the customers didn't spend stays in their accounts. */
const SAVING_MONTHS = 6;

/**
 * Gives the sample customers a history and some scheduled payments. Everything really happens, on the bank's clock, so the
 * figures always add up.
 */
export function liveThroughYears(customers: SampleCustomers, world: World): void {
  const today = new Date();
  keepAccounts(customers, world, today);
  asBank(() => keepSavings(world, () => Object.values(customers), monthsAgo(today, MONTHS)));
  saveElsewhere(customers, world, today);
  followHabits(customers, world, today);
  goOn(customers, world, today);
  keepPayroll(customers.teresa, world, monthsAgo(today, EVERYDAY_MONTHS));
  // Teresa's dental treatment.
  world.clock.at(monthsAgo(today, 4, 3, 10), () => advancePay(customers.teresa, world, 480_000, 24));
  borrow(customers, world, today);
  buyHome(customers, world, today);
  releaseRuralCredit(customers, world, today);
  sellHarvest(customers, world, today);
  investYearAgo(customers, world, today);
  saveForRetirement(customers, world, today);
  saveForPurchases(customers, world, today);
  insure(customers, world, today);
  saveInBonds(customers, world, today);
  shop(customers, world, today);
  buyFromPartners(customers, world, today);
  payInvoices(customers, world, today);
  plan(customers, world, today);
  leaveToSign(customers, world, today);
  sellByCard(customers, world, today);
  sellOnOrder(customers, world, today);
  takeCheques(customers, world, today);
  bookSampleVisit(customers.marina, today);
  world.clock.catchUp();
  borrowBySlip(customers, world, today);
  financeVehicles(customers, world);
  payForServices(customers, world);
  releasePhone(world.clock, customers.bento);
  for (const customer of [customers.marina, customers.bento]) {
    customer.taxRefund = { amount: 284_000, date: inDays(shift(today, 2, 'M'), 0) };
    sendRefundTo(world, customer.taxRefund, customer.accounts[0]);
  }
}

/** Begins packages of services and notices by SMS. */
function payForServices({ marina, aurora }: SampleCustomers, world: World) {
  for (const { accounts, mode } of [marina, aurora]) beginPackage(world, accounts[0], { code: packagesFor({ mode })[1].code });
  sendNotices(world, marina, { DDD: marina.phone.slice(0, 2), number: marina.phone.slice(2) });
  for (const number of ['998881001', '998881002']) sendNotices(world, aurora, { DDD: '61', number });
}

const monthsAgo = (today: Date, months: number, day = 1, hour = 7) =>
  new Date(today.getFullYear(), today.getMonth() - months, day, hour);

const inDays = (today: Date, days: number) => new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);

/** The accounts in which every month before the last six starts with the same balance. */
function levelledAccounts({ marina, aurora, lia, helena, otavio, bento, sebastiao, teresa }: SampleCustomers) {
  return [
    [marina.accounts[0], 1_012_055, 'Transferência enviada'],
    [marina.accounts[1], 1_850_000, 'Saque'],
    [aurora.accounts[0], 4_260_000, 'Distribuição de lucros'],
    [lia.accounts[0], 8_000, 'Saque'],
    [helena.accounts[0], 640_000, 'Wire transfer'],
    [helena.accounts[1], 215_000, 'Wire transfer'],
    [otavio.accounts[0], 95_000, 'Saque'],
    [bento.accounts[0], 734_200, 'Transferência enviada'],
    [sebastiao.accounts[0], 2_480_000, 'Insumos agrícolas'],
    [teresa.accounts[0], 610_000, 'Transferência enviada'],
  ] satisfies [Account, balance: number, surplus: string][];
}

/** Brings accounts back to their usual balance every month. Otherwise everyone would be rich after five years. */
function keepAccounts(customers: SampleCustomers, { clock, move }: World, today: Date) {
  const usual = levelledAccounts(customers);
  for (let months = MONTHS; months >= SAVING_MONTHS; months -= 1) {
    clock.at(monthsAgo(today, months), () => {
      for (const [account, balance, description] of usual) {
        const surplus = account.balance - balance;
        const { currency } = account;
        if (surplus > 0) move({ from: account, amount: surplus, currency, description });
        if (surplus < 0)
          move({ to: account, amount: -surplus, currency, description: currency === 'USD' ? 'Deposit' : 'Depósito' });
      }
    });
  }
}

/** What a habit does in the given month, on one of its days. Income and TEDs only arrive on banking days. */
function happening(habit: Habit, place: number, month: Date, day: number): Move & { date: Date } {
  const { days: _, monthsAgo: __, isIncome, isTed, varies, amount, ...words } = habit;
  const isRegular = isRegularIncome(habit);
  // The minutes are limited so that the time never reaches the next day.
  const [hour, minute] = isRegular ? [INCOME_AT, place % 60] : [8, (place * 37) % 900];
  const date = new Date(month.getFullYear(), month.getMonth(), day, hour, minute);
  // Not random, so that every start gives the same amounts.
  const change = varies ? ((day * 7 + date.getMonth() * 5 + place * 3) % 21) - 10 : 0;
  return {
    ...words,
    date: isRegular || isTed ? onBankingDay(date) : date,
    currency: (habit.from ?? habit.to)?.currency,
    amount: Math.round(amount * (1 + change / 100)),
  };
}

function followHabits(customers: SampleCustomers, { clock, move }: World, today: Date) {
  const habits = [...habitsOf(customers).entries()];
  const levelled = levelledAccounts(customers).map(([account]) => account);
  for (let months = MONTHS; months >= 0; months -= 1) {
    for (const [place, habit] of habits) {
      const { monthsAgo: [first, last] = [MONTHS, 0], from, to } = habit;
      if (months > first || months < last) continue;
      // The balance of all other accounts is the result of all years.
      if (months > EVERYDAY_MONTHS && levelled.some((account) => account === from || account === to)) continue;
      for (const day of habit.days) {
        const { date, ...order } = happening(habit, place, monthsAgo(today, months), day);
        if (date <= today) clock.at(date, () => move(order));
      }
    }
  }
}

/** What the customers have at Serra Azul and Nuvem at the beginning of each month. */
function saveElsewhere({ marina, bento }: SampleCustomers, { clock, move }: World, today: Date) {
  const deposits = [126_045, 48_310];
  for (const { otherAccounts } of [marina, bento]) {
    for (const [place, to] of otherAccounts.entries()) {
      const deposit = { to, amount: deposits[place], description: 'Transferência recebida', meaning: 'own' as const };
      clock.at(monthsAgo(today, MONTHS_ELSEWHERE), () => move(deposit));
    }
  }
}

/** Salaries, sales and pocket money arrive as they always have, and the accounts at other banks are used as before. */
function goOn(customers: SampleCustomers, { schedule }: World, today: Date) {
  for (const [place, habit] of habitsOf(customers).entries()) {
    if (!goesOn(habit)) continue;
    const { to } = habit;
    const earner = habit.description === 'Salário' && to === to?.owner.accounts[0] ? to?.owner : undefined;
    for (const day of habit.days) {
      const repeated = repeat(schedule, (before) => {
        const last = before?.date ?? today;
        const thisMonth = happening(habit, place, last, day);
        const next = thisMonth.date > last ? thisMonth : happening(habit, place, monthsAgo(last, -1), day);
        const kept = earner && (() => keptOf(earner, { salary: next.amount, since: last, until: next.date }));
        const onEnd = (ending: string) => {
          if (ending === 'done') for (const instalment of kept?.() ?? []) instalment.isKept = true;
        };
        return { ...next, isAgreed: true, isCancellable: next.from !== undefined, kept, onEnd };
      });
      if (earner) earner.salary = repeated;
    }
    if (habit.description === 'Salário') payThirteenth(habit, schedule, today);
  }
}

/** Every December, employers pay one more salary. */
function payThirteenth({ from, to, amount, counterpart }: Habit, schedule: World['schedule'], today: Date) {
  const paidIn = (year: number) => onBankingDay(new Date(year, 11, 20, INCOME_AT));
  repeat(schedule, (last) => {
    const { date } = last ?? { date: today };
    const year = date.getFullYear();
    const words = { from, to, amount, counterpart, description: THIRTEENTH, isAgreed: true };
    return { ...words, date: paidIn(year) > date ? paidIn(year) : paidIn(year + 1) };
  });
}

function borrow({ marina }: SampleCustomers, { clock, move, lend }: World, today: Date) {
  const [account] = marina.accounts;
  clock.at(monthsAgo(today, 8, 15, 10), () => {
    const line = { code: 2874, name: 'Crédito para reforma' };
    const { amount, contract } = lend({ owner: marina, account, line, amount: 1_850_000, count: 36, monthlyRate: 1.59 });
    move({ to: account, amount, description: line.name, reference: contract });
    move({ from: account, amount, description: 'Pagamento de boleto', counterpart: 'Construtora Pedra Lisa' });
  });
}

/** The deposit came from the sale of another home. */
function buyHome({ marina }: SampleCustomers, { clock, move }: World, today: Date) {
  const [account] = marina.accounts;
  const flat = { name: 'Residencial Ipê Branco', unit: 'Apartamento 804', block: 'Torre B', builder: 'Construtora Pedra Lisa' };
  const terms = { contract: `4${marina.mainHolder.mci}`, value: 24_000_000, deposit: 3_500_000, instalment: 160_000 };
  clock.at(shift(shift(today, -20, 'M'), 6, 'd'), () => {
    move({ to: account, amount: terms.deposit, description: 'Transferência recebida', counterpart: 'Cartório do Lago' });
    buyUnfinishedHome(clock, { ...flat, ...terms, account });
  });
}

/** She has two vehicles on credit. The bank has paid the dealer, and waits for photos of them. */
function financeVehicles({ marina }: SampleCustomers, { lend }: World) {
  const line = { code: USED_VEHICLE_LINE, name: 'Crédito Veículo Usado' };
  const items = ['Aurora Brisa 1.0', 'Corisco City 160'];
  const purchase = { name: items.join(' e '), value: 5_600_000, items };
  const terms = { amount: 4_200_000, count: 48, monthlyRate: 1.69 };
  lend({ owner: marina, account: marina.accounts[0], contract: '770412', line, purchase, ...terms });
}

/** The first third of Sebastião's rural contracts has been released, and he has spent it. */
function releaseRuralCredit({ sebastiao }: SampleCustomers, { clock, move, lend }: World, today: Date) {
  const [account] = sebastiao.accounts;
  const released: [contract: string, name: string, amount: number, daysAgo: number, supplier: string][] = [
    ['60099', 'Custeio de bovinos de corte', 2_060_000, 70, 'Agropecuária Boa Terra'],
    ['60101', 'Custeio de café arábica', 9_201_000, 40, 'Viveiro Alto da Serra'],
  ];
  for (const [reference, name, amount, daysAgo, counterpart] of released) {
    clock.at(shift(today, -daysAgo, 'd'), () => {
      const firstDue = shift(clock.now(), 12, 'M');
      const line = { code: RURAL_LINE, name };
      const terms = { amount, count: 1, monthlyRate: 0.64, firstDue, debits: { usesOverdraft: false, paysOverdue: true } };
      const contract = ruralReleaseNumber(reference, 1);
      lend({ owner: sebastiao, account, line, reference, contract, ...terms });
      move({ to: account, amount, description: 'Crédito rural', reference: contract });
      move({ from: account, amount, description: 'Insumos agrícolas', counterpart });
    });
  }
}

/** Sebastião has sold three rural product notes. The last one has already been paid back. */
function sellHarvest({ sebastiao }: SampleCustomers, { clock, move, lend }: World, today: Date) {
  const [account] = sebastiao.accounts;
  const sold = shift(today, -95, 'd');
  const nextMonth = new Date(sold.getFullYear(), sold.getMonth() + 1, 10);
  const notes: [number: string, amount: number, count: number, firstDue: Date][] = [
    ['70311', 120_000, 6, nextMonth],
    ['70312', 85_000, 1, shift(today, 4, 'M')],
    ['70298', 64_000, 1, shift(today, -20, 'd')],
  ];
  for (const [reference, amount, count, firstDue] of notes) {
    clock.at(sold, () => {
      const line = { code: RURAL_NOTE_LINE, name: 'Cédula de produto rural' };
      const terms = { amount, count, monthlyRate: 1.12, firstDue };
      lend({ owner: sebastiao, account, line, reference, contract: reference, ...terms });
      move({ to: account, amount, description: line.name, reference });
    });
  }
}

const INVESTED_MONTHS = 14;

/** Marina's investments have reached round amounts by today. Their next yield is in a month. */
function investYearAgo({ marina }: SampleCustomers, { clock, move, invest }: World, today: Date) {
  const [account] = marina.accounts;
  const began = shift(shift(today, -INVESTED_MONTHS, 'M'), -1, 'm');
  const months = Array.from({ length: INVESTED_MONTHS }, (_, passed) => shift(began, passed + 1, 'M'));
  const wanted = [
    { product: findProduct('5501'), worth: 318_044 },
    { product: findProduct('3001'), worth: 1_200_000 },
    { product: findProduct('3002'), worth: 540_000 },
  ].map((each) => ({
    ...each,
    amount: Math.round(months.reduce((left, month) => left / (1 + rateIn(each.product, month) / 100), each.worth)),
  }));
  // Only from today, because in the past there was always enough money in her account.
  clock.at(today, () => void marina.redemptionOrder.push('301'));
  clock.at(began, () => {
    const total = sumOf(wanted);
    move({ to: account, amount: total, description: 'Transferência recebida', counterpart: 'Revenda Estrada Nova' });
    for (const { product, amount, worth } of wanted) {
      const investment = invest({ account, product, amount });
      // Because of rounding, the result may differ by a cent or two.
      clock.at(today, () => {
        investment.movements[investment.movements.length - 1].amount += worth - investment.balance;
      });
    }
  });
}

/** The codes of the two ways in which withdrawals are taxed. */
const [PROGRESSIVE, REGRESSIVE] = [1, 2];

function saveForRetirement({ marina, bento, lia }: SampleCustomers, { clock, openPlan }: World, today: Date) {
  const own = (owner: Customer) =>
    ({
      owner,
      account: owner.accounts[0],
      participant: owner.mainHolder.name,
      name: 'Rodudoz Futuro',
      exit: shift(today, 24, 'y'),
    }) as const;
  const taxedAtExit = { modality: 'PGBL', taxation: REGRESSIVE } as const;
  const allSafe = [100, 0, 0, 0];
  const saved: [months: number, PlanTerms][] = [
    [54, { ...own(marina), ...taxedAtExit, initial: 170_000, monthly: 30_000, direction: [60, 25, 15, 0] }],
    [
      26,
      {
        ...own(marina),
        name: 'Rodudoz Júnior',
        participant: lia.mainHolder.name,
        nickname: 'Faculdade da Lia',
        modality: 'VGBL',
        taxation: PROGRESSIVE,
        exit: shift(today, 6, 'y'),
        initial: 35_000,
        monthly: 15_000,
        direction: allSafe,
      },
    ],
    [1, { ...own(bento), ...taxedAtExit, initial: 80_000, monthly: 20_000, direction: allSafe }],
  ];
  for (const [months, terms] of saved) clock.at(shift(shift(today, -months, 'M'), -3, 'd'), () => void openPlan(terms));
}

/** Marina's car is paid, and its quota has won. Bento stopped paying for his motorcycle for lack of money. */
function saveForPurchases({ marina, bento }: SampleCustomers, { clock, joinConsortium }: World, today: Date) {
  const motorcycle = { group: 4107, kind: 'motocicleta', goods: 'MOTOCICLETA 160', instalment: 28_000, months: 72 };
  const car = { group: 3021, kind: 'automóvel', goods: 'AUTOMÓVEL BÁSICO', instalment: 88_000, months: 54 };
  const join = (months: number, terms: QuotaTerms, then: (quota: Quota) => void = () => {}) =>
    clock.at(monthsAgo(today, months, 10, 9), () => then(joinConsortium(terms)));
  join(60, { ...car, number: 118, account: marina.accounts[0] }, (quota) => Object.assign(quota, { letter: 55_031 }));
  join(today.getDate() < 10 ? 4 : 3, { ...motorcycle, number: 32, account: marina.accounts[0] });
  join(12, { ...motorcycle, number: 57, account: bento.accounts[0] }, ({ payments }) => {
    clock.at(monthsAgo(today, 8, 9), () => missNext(payments));
  });
}

/** The instalments of these loans are paid at other banks, so they don't appear in any account. */
function borrowBySlip({ rafael, bento }: SampleCustomers, { lend }: World, today: Date) {
  const ago = (months: number) => shift(shift(today, -months, 'M'), -10, 'd');
  const personal = { code: 2978, name: 'Crédito Pessoal' };
  lend({ owner: rafael, line: personal, amount: 180_000, count: 12, monthlyRate: 4.9, isTaxed: true, date: ago(3) });
  const home = { code: FINANCING_LINE, name: 'Financiamento imobiliário' };
  const purchase = { name: 'Casa em Águas Claras', value: 24_000_000 };
  const terms = { amount: 9_600_000, count: 96, monthlyRate: 0.82, date: ago(20) };
  const { instalments } = lend({ owner: bento, line: home, purchase, ...terms });
  // He forgot to pay the latest instalment.
  Object.assign(instalments[19], { paidOn: undefined, paid: undefined });
}

/** Marina's home insurance ends soon, so that it can be renewed. */
function insure({ marina, aurora, bento, sebastiao }: SampleCustomers, world: World, today: Date) {
  const account = ({ accounts }: Customer) => ({ account: accounts[0] });
  const daughter = {
    nomeBeneficiarioContrato: 'Nina Siqueira Lima',
    codigoParentesco: '2',
    codigoNivelParentescoBeneficiarioContrato: 'Filho(a)',
    percentualParticipacaoBeneficiarioContrato: 100,
  };
  const signed: [daysAgo: number, PolicyTerms][] = [
    [
      340,
      {
        id: 410_000,
        owner: marina,
        group: 'residencial',
        product: 'Seguro residencial',
        plan: 'Apartamento',
        coverages: [
          { name: 'Incêndio e explosão', amount: 30_000_000 },
          { name: 'Roubo e furto', amount: 1_500_000 },
        ],
        assistances: ['Chaveiro', 'Encanador', 'Eletricista'],
        ...insuring(marina.registration.home as Home),
        premiums: [23_880],
        payer: account(marina),
      },
    ],
    [
      70,
      {
        id: 409_999,
        owner: aurora,
        group: 'empresarial',
        product: 'Seguro empresarial',
        plan: 'Comércio',
        coverages: [
          { name: 'Incêndio e explosão', amount: 80_000_000 },
          { name: 'Lucros cessantes', amount: 12_000_000 },
        ],
        assistances: ['Chaveiro'],
        ...insuring(aurora.registration.work as Home),
        premiums: Array(12).fill(14_990),
        payer: account(aurora),
      },
    ],
    [
      40,
      {
        id: 409_998,
        owner: bento,
        group: 'vida',
        product: 'Seguro de vida',
        plan: 'Família',
        coverages: [{ name: 'Morte', amount: 10_000_000 }],
        assistances: ['Assistência funeral', 'Consulta por vídeo'],
        beneficiaries: [daughter],
        premiums: Array(12).fill(3290),
        payer: { card: bento.cards[0] },
      },
    ],
    [
      100,
      {
        id: 409_997,
        owner: sebastiao,
        group: 'rural',
        crop: 'Milho',
        product: 'Seguro rural',
        plan: 'Safra de milho',
        coverages: [{ name: 'Granizo e geada', amount: 12_000_000 }],
        assistances: ['Guincho'],
        premiums: [99_900],
        payer: account(sebastiao),
      },
    ],
  ];
  for (const [daysAgo, terms] of signed) world.clock.at(shift(today, -daysAgo, 'd'), () => void world.insure(terms));
}

/** One of Marina's ends soon, and the two others can be invested again. Teresa's wins next month. */
function saveInBonds({ marina: owner, teresa }: SampleCustomers, { clock, openBond }: World, today: Date) {
  const [account] = owner.accounts;
  const bought: [months: number, id: number, plan: number][] = [
    [35, 700_101, 360],
    [13, 700_102, 122],
    [12, 700_103, 120],
  ];
  for (const [months, id, plan] of bought) {
    const date = shift(shift(today, -months, 'M'), -5, 'd');
    clock.at(date, () => void openBond({ id, owner, plan: findPlan(plan), payer: { account } }));
  }
  const lucky = { id: 700_104, owner: teresa, plan: findPlan(360), payer: { account: teresa.accounts[0] } };
  clock.at(shift(shift(today, -3, 'M'), -10, 'd'), () => {
    const bond = openBond(lucky);
    clock.at(shift(today, -1, 'd'), () => winNextDraw(clock, bond));
  });
}

function shop({ marina, aurora, rafael, helena, otavio, bento }: SampleCustomers, { clock, charge }: World, today: Date) {
  const bought: [Card, daysAgo: number, amount: number, description: string, instalments?: number][] = [
    [marina.cards[0], 130, 189_900, 'Eletro Planalto', 4],
    [marina.cards[1], 75, 42_680, 'Locadora Rota Livre'],
    [marina.cards[0], 40, 134_990, 'Passagens Aéreas Andorinha', 6],
    [marina.cards[0], 9, 18_450, 'Farmácia Boa Hora'],
    [marina.cards[0], 4, 21_300, 'Posto Eixo Sul'],
    [marina.cards[0], 1, 8_732, 'Mercado São Bento'],
    [marina.cards[1], 12, 96_000, 'Pousada Mar Aberto', 3],
    [aurora.cards[0], 6, 412_000, 'Fornos Brasa Viva', 10],
    [rafael.cards[0], 3, 15_990, 'Livraria Entrelinhas'],
    [otavio.cards[0], 5, 32_900, 'Calçados Passo Firme', 2],
    [helena.cards[0], 64, 21_940, 'Sunrise Airlines'],
    [helena.cards[0], 38, 6_215, 'Green Corner Market'],
    [helena.cards[0], 20, 8_990, 'Palm Street Books'],
    [helena.cards[0], 3, 4_280, 'Green Corner Market'],
    [bento.cards[0], 45, 87_000, 'Ótica Bela Vista', 3],
    [bento.cards[0], 15, 231_055, 'Móveis Casa Nova', 5],
  ];
  const abroad = {
    card: marina.cards[1],
    amount: 13_250,
    description: 'Museu do Farol',
    foreign: { currency: 978, amount: 2_150 },
  };
  clock.at(shift(today, -5, 'd'), () => charge(abroad));
  for (const [card, daysAgo, amount, description, instalments] of bought) {
    clock.at(shift(today, -daysAgo, 'd'), () => charge({ card, amount, description, instalments }));
  }

  for (const card of [bento, helena].flatMap(({ cards }) => cards.filter(({ awaitsRelease }) => awaitsRelease))) {
    const address = describeDelivery(card.owner.registration?.home ?? {});
    clock.at(shift(today, -7, 'd'), () => void ship({ clock }, { card, address }));
  }

  const travel = marina.cards[1];
  const expires = new Date(today.getFullYear() + 2, 11, 31);
  const terms = { nickname: 'Reservas', limit: 250_000, purchaseLimit: 0, purchases: 0, expires, recurs: false };
  const virtual = { ...newPlastic('virtual'), worksAbroad: true, terms };
  travel.extras.push(virtual, newPlastic('bracelet'));
  const [shared] = marina.cards;
  const bearer = { name: 'Caio Duarte', cpf: '39053344705', limit: 80_000 };
  const additional = { ...newPlastic('additional'), bearer, annuity: annuityOfAdditional(shared) };
  clock.at(shift(today, -6, 'd'), () => {
    shared.extras.push(additional);
    charge({ card: shared, plastic: additional, amount: 5_480, description: 'Cinema Boa Vista' });
  });
  clock.at(shift(today, -11, 'd'), () => {
    for (const booking of travel.purchases) booking.plastic = virtual;
  });
}

/** The last purchase hasn't been confirmed by its shop yet. */
function buyFromPartners({ marina, bento }: SampleCustomers, world: World, today: Date) {
  const bought: [Customer, daysAgo: number, amount: number, shop: string, confirmedAfter: number][] = [
    [marina, 52, 149_880, 'tomada-e-cia', 4],
    [marina, 30, 7_990, 'livraria-mare-alta', 4],
    [bento, 20, 12_600, 'quintal-da-moda', 4],
    [marina, 13, 17_980, 'casa-jatoba', 4],
    [marina, 12, 14_700, 'quintal-da-moda', 30],
  ];
  for (const [{ accounts }, daysAgo, amount, id, confirmedAfter] of bought) {
    const shop = shops.find((each) => each.id === id) as Shop;
    const date = shift(today, -daysAgo, 'd');
    const order = { from: accounts[0], amount, shop, confirmed: shift(date, confirmedAfter, 'd') };
    world.clock.at(date, () => buyFromPartner(world, order));
  }
}

/** Every invoice was paid on time, except Bento's last one. */
function payInvoices(customers: SampleCustomers, { clock }: World, today: Date) {
  const cards = () => Object.values(customers).flatMap((customer) => ofAllHolders(customer, (holder) => holder.cards));
  keepInvoices(clock, cards, monthsAgo(today, SAVING_MONTHS));
  for (const card of cards()) {
    for (let months = SAVING_MONTHS; months >= 0; months -= 1) {
      const due = monthsAgo(today, months, card.dueDay);
      if (due > today) continue;
      clock.at(due, () => {
        const open = card.owner === customers.bento && invoicesOf(card, today).find(({ state }) => state === 'ABERTA');
        if (open && open.due.getMonth() === (due.getMonth() + 1) % 12) return;
        const isOwed = invoicesOf(card, due).some(({ state }) => state === 'FECHADA');
        const [from] = card.owner.accounts;
        if (isOwed) settleInvoice(clock, { card, due, from, currency: from?.currency });
      });
    }
  }
}

/** The bakery's card sales that haven't been paid out yet. */
function sellByCard({ aurora }: SampleCustomers, { clock, move, schedule }: World, today: Date) {
  const { ternio, balcao } = businesses;
  const acquirers = { Ternio: ternio.document, 'Balcão Pagamentos': balcao.document };
  const sales: [days: number, keyof typeof acquirers, Card['brand'], amount: number, used: number][] = [
    [1, 'Ternio', 'VISA', 312_480, 0],
    [1, 'Ternio', 'MASTERCARD', 198_735, 0],
    [4, 'Balcão Pagamentos', 'ELO', 86_420, 0],
    [8, 'Ternio', 'VISA', 154_000, 250_000],
    [15, 'Balcão Pagamentos', 'MASTERCARD', 271_190, 60_000],
    [22, 'Ternio', 'AMEX', 43_950, 0],
  ];
  for (const [days, counterpart, brand, amount, used] of sales) {
    const date = onBankingDay(inDays(today, days));
    const sale = { brand, used, cnpj: acquirers[counterpart] };
    const [to] = aurora.accounts;
    schedule({ to, amount, description: CARD_SALES, counterpart, date, sale });
    if (used > 0)
      clock.at(shift(today, -9, 'd'), () => move({ to, amount: used, description: 'Antecipação de vendas', counterpart }));
  }
}

/** What the bakery has delivered and its buyers will pay. */
function sellOnOrder({ aurora }: SampleCustomers, { schedule }: World, today: Date) {
  const orders: [order: number, counterpart: string, amount: number, days: number][] = [
    [3101, 'Hotel Ipê Amarelo', 1_250_000, 30],
    [3102, 'Hotel Ipê Amarelo', 480_000, 45],
    [3103, 'Mercado Boa Safra', 2_130_000, 60],
  ];
  for (const [order, counterpart, amount, days] of orders) {
    const date = onBankingDay(inDays(today, days));
    schedule({ to: aurora.accounts[0], amount, description: 'Ordem de compra', counterpart, date, order });
  }
}

/** The cheques that the bakery has left with the bank. */
function takeCheques({ aurora }: SampleCustomers, world: World, today: Date) {
  const cheques: [from: string, amount: number, days: number, rejection?: string][] = [
    ['Hotel Ipê Amarelo', 428_000, 12],
    ['Escola Pequeno Saber', 193_550, 27],
    ['Bufê Dona Zélia', 76_000, 5, 'Assinatura ilegível'],
  ];
  for (const [place, [from, amount, days, rejection]] of cheques.entries()) {
    const numbers = { number: 850_014 + 37 * place, protocol: 5_520_101 + place };
    keepCheque(world, aurora.accounts[0], { ...numbers, from, amount, date: onBankingDay(inDays(today, days)), rejection });
  }
}

/** Bills that are debited every month. The next one is known when the last one is due. */
function plan({ marina, aurora, otavio, bento, helena }: SampleCustomers, { clock, move, schedule }: World, today: Date) {
  function payRent(from: Account, first: Date) {
    const terms = { from, amount: 165_000, currency: from.currency, description: 'Rent', counterpart: 'Maple Street Homes' };
    const planAfter = (last?: { date: Date }) => {
      const date = last ? nextDebit(last.date, first.getDate()) : first;
      const reference = `MII8${date.getFullYear()}${String(date.getMonth() + 1).padStart(2, '0')}`;
      return { ...terms, date, reference, isCancellable: true };
    };
    repeat(schedule, planAfter);
  }
  function debit(from: Account, first: Date, amount: number, description: string) {
    const terms = { from, by: from.owner.users[0], amount, description, isCancellable: true, repeats: 'monthly' as const };
    repeat(schedule, (last) => ({ ...terms, date: last ? nextDebit(last.date, first.getDate()) : first }));
  }
  for (const { accounts } of [marina, otavio, bento]) {
    debit(accounts[0], inDays(today, 1), 68_000, 'Condomínio');
    debit(accounts[0], inDays(today, 2), 21_890, 'Plano de saúde');
    debit(accounts[0], nextDebit(today, INTERNET_DAY), 9_990, 'Internet');
  }
  const [shop] = aurora.accounts;
  const cheque = { amount: 235_000, name: 'Depósito bloqueado', reason: 'Cheque em compensação' };
  shop.blocked.push(cheque);
  clock.at(onBankingDay(inDays(today, 2)), () => {
    shop.blocked.splice(shop.blocked.indexOf(cheque), 1);
    move({ to: shop, amount: cheque.amount, description: 'Depósito em cheque' });
  });
  payRent(helena.accounts[0], nextDebit(today, 17));
  debit(shop, inDays(today, 2), 894_000, 'Folha de pagamento');
  debit(shop, inDays(today, 6), 948_000, 'Fornecedor');
}

/** Orders from other channels that wait for the customers' signatures. */
function leaveToSign({ marina, otavio, bento, sebastiao, teresa, aurora }: SampleCustomers, { move }: World, today: Date) {
  const orders: [title: string, amount: number, receiver: string, daysAgo: number, to?: Account][] = [
    ['Doação', 4_000, 'Instituto Ler Mais', 3],
    ['Transferência', 35_000, aurora.mainHolder.name, 1, aurora.accounts[0]],
  ];
  for (const customer of [marina, otavio, bento, sebastiao, teresa]) {
    for (const [title, amount, receiver, daysAgo, to] of orders) {
      const [from] = customer.accounts;
      const order = { from, to, amount, description: title, counterpart: receiver, isSent: true };
      const conditions = [`Sai da conta ${from.number}`];
      const since = shift(today, -daysAgo, 'd');
      leaveUnsigned(customer, { title, amount, receiver, conditions, reference: title, since, carryOut: () => move(order) });
    }
  }
}
