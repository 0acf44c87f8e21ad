/*
 * Books six months of sample entries through `move`, so each one passes the ledger's usual checks
 * and carries a running balance. Opening balances come first, then a walk day by day over a table
 * of monthly habits. Entries are appended in the order of booking, and an account's balance is
 * that of its last entry, so everything has to be booked from old to new. A payment that an
 * account can't cover makes `move` throw and ends the run.
 */
import type { SampleCustomers } from './customers';
import { type Account, move } from './ledger';

const MONTHS = 6;

interface Habit {
  /** Days of the month on which it happens. */
  days: number[];
  /**
   * With only one of the two accounts set, the money enters or leaves the bank. With neither,
   * `move` would refuse it, because both sides are equal.
   */
  from?: Account;
  to?: Account;
  amount: number;
  description: string;
  counterpart?: string;
  /** The amount differs a little each time. */
  varies?: boolean;
}

/** Gives the sample customers a past: what they earned and spent in the last months until today. */
export function liveThroughMonths({ marina, aurora, lia, helena, otavio, bento }: SampleCustomers, today = new Date()): void {
  // Accounts are taken by position, so the order in which they were opened matters. All have to be
  // in reais, the currency `move` assumes here.
  const [current, savings] = marina.accounts;
  const [shop] = aurora.accounts;
  const [allowance] = lia.accounts;
  const [abroad] = helena.accounts;
  const [salary] = otavio.accounts;
  const [joint] = bento.accounts;

  // A negative month rolls back into the previous year: in March, 2 - 6 = -4 gives 1 September.
  const start = new Date(today.getFullYear(), today.getMonth() - MONTHS, 1, 8);
  const opening: [Account, number][] = [
    [current, 312_055],
    [savings, 1_850_000],
    [shop, 4_260_000],
    [allowance, 8_000],
    [abroad, 640_000],
    [salary, 95_000],
    [joint, 734_200],
  ];
  for (const [to, amount] of opening) move({ to, amount, description: 'Saldo anterior', date: start });

  // A habit's position sets its time of day and its variation, so inserting one shifts those after
  // it.
  const habits: Habit[] = [
    { days: [5], to: current, amount: 842_000, description: 'Salário', counterpart: 'Estúdio Ipê Arquitetura' },
    { days: [5], from: shop, to: salary, amount: 318_000, description: 'Salário' },
    { days: [6], from: current, to: allowance, amount: 20_000, description: 'Mesada' },
    { days: [7], from: current, to: savings, amount: 60_000, description: 'Transferência para poupança' },
    { days: [8], from: current, amount: 215_000, description: 'Aluguel', counterpart: 'Imobiliária Vila Verde' },
    { days: [10], from: current, amount: 18_940, description: 'Energia elétrica', counterpart: 'Luz do Planalto', varies: true },
    { days: [12], from: current, amount: 9_990, description: 'Internet', counterpart: 'Rede Clara' },
    {
      days: [3, 11, 18, 26],
      from: current,
      amount: 41_370,
      description: 'Compra no débito',
      counterpart: 'Mercado da Praça',
      varies: true,
    },
    { days: [4, 14, 24], from: current, to: shop, amount: 3_480, description: 'Compra no débito', varies: true },
    { days: [9, 22], from: allowance, to: shop, amount: 1_650, description: 'Compra no débito', varies: true },
    { days: [16], from: allowance, amount: 3_990, description: 'Compra no débito', counterpart: 'Cinema Cruzeiro' },
    { days: [1, 8, 15, 22], to: shop, amount: 1_184_000, description: 'Vendas no cartão', counterpart: 'Ternio', varies: true },
    { days: [13, 27], from: shop, amount: 1_420_000, description: 'Fornecedor', counterpart: 'Moinho Serra Alta', varies: true },
    { days: [20], from: shop, amount: 386_500, description: 'Impostos', counterpart: 'Receita Federal', varies: true },
    { days: [15], to: abroad, amount: 310_000, description: 'Payroll', counterpart: 'Harbor Design Studio' },
    { days: [17], from: abroad, amount: 165_000, description: 'Rent', counterpart: 'Maple Street Homes' },
    { days: [8], from: salary, amount: 140_000, description: 'Aluguel', counterpart: 'Imobiliária Vila Verde' },
    {
      days: [6, 13, 20, 27],
      from: salary,
      amount: 28_900,
      description: 'Compra no débito',
      counterpart: 'Mercado da Praça',
      varies: true,
    },
    { days: [5], to: joint, amount: 512_000, description: 'Salário', counterpart: 'Colégio Monte Claro' },
    { days: [7, 21], from: joint, to: shop, amount: 8_260, description: 'Compra no débito', varies: true },
    { days: [8], from: joint, amount: 325_000, description: 'Financiamento', counterpart: 'Imobiliária Vila Verde' },
  ];

  // Counts on a copy, because the opening entries keep the `start` object itself as their date.
  for (const day = new Date(start); day <= today; day.setDate(day.getDate() + 1)) {
    for (const [place, { days, varies, amount, ...habit }] of habits.entries()) {
      if (!days.includes(day.getDate())) continue;
      // The same on every start, so that nobody chases a difference that is none.
      const change = varies ? ((day.getDate() * 7 + day.getMonth() * 5 + place * 3) % 21) - 10 : 0;
      // A `Date` for each entry, since `day` moves on.
      const date = new Date(day);
      // Minutes above 59 carry over into hours: position 20 gives 740 minutes, so 20:20.
      date.setHours(8, place * 37);
      // Leaves out what would happen later today. Rounding is needed because `move` refuses
      // fractions: 18,940 at +1% is 19,129.4 and becomes 19,129.
      if (date <= today) move({ ...habit, amount: Math.round(amount * (1 + change / 100)), date });
    }
  }
}
