import { businesses } from '../../businesses';
import type { Customer, SampleCustomers } from '../customers';
import type { Account, Move } from '../ledger';
import type { Plan } from '../schedule';

export interface Habit extends Move, Pick<Plan, 'sale'> {
  /** The days of the month on which it happens. */
  days: number[];
  /** The amount is slightly different each time. */
  varies?: boolean;
  /**
   * The first and the last month, counted back from the current one. By default it happened in every month of the customers'
   * history.
   */
  monthsAgo?: [first: number, last: number];
  /** It's a TED, which only leaves on banking days. */
  isTed?: boolean;
  /** Another customer pays it, and it's regular income for the one who gets it, such as a salary. */
  isIncome?: boolean;
}

/** Whatever comes from outside the bank is income. */
export const isRegularIncome = ({ from, isIncome = !from }: Habit): boolean => isIncome;

/** Whoever tries this bank can't spend the money at other banks. */
export const goesOn = (habit: Habit) => isRegularIncome(habit) || habit.from?.bank !== undefined;

/** How long the customers have had their accounts at other banks. */
export const MONTHS_ELSEWHERE = 24;

/** Every month as much arrives there as leaves. */
const habitsElsewhere = ([serraAzul, nuvem]: Account[]): Habit[] =>
  [
    { days: [2], to: serraAzul, amount: 170_150, description: 'Pix recebido', counterpart: 'Projeto Casa Ramos' },
    { days: [6], from: serraAzul, amount: 48_900, description: 'Boleto pago', counterpart: 'Plano de Saúde Viva' },
    { days: [15], from: serraAzul, amount: 32_000, description: 'Boleto pago', counterpart: 'Curso de Aquarela' },
    { days: [7, 21], from: serraAzul, amount: 6_450, description: 'Pix enviado', counterpart: 'Feira do Bosque', varies: true },
    // The purchases of the month with the card of that bank, which the finance manager knows.
    { days: [28], from: serraAzul, amount: 76_350, description: 'Pagamento de fatura', meaning: 'invoice' as const },
    { days: [1], to: nuvem, amount: 26_000, description: 'Pix recebido', counterpart: 'Aulas de desenho' },
    { days: [10], from: nuvem, amount: 14_880, description: 'Débito automático', counterpart: 'Academia Pulso' },
    {
      days: [4, 12, 18, 27],
      from: nuvem,
      amount: 2_780,
      description: 'Compra no débito',
      counterpart: 'Táxi Capital',
      varies: true,
    },
  ].map((habit) => ({ ...habit, monthsAgo: [MONTHS_ELSEWHERE, 0] }));

const atTheCounter = { description: 'Compra no débito', receivedAs: 'Venda no débito' };

export const INTERNET_DAY = 12;

export const CARD_SALES = 'Vendas no cartão';

export const THIRTEENTH = '13º salário';

/** The next 13th salary that the customer will get, if they have an employer. The other holder of their account doesn't get it. */
export const thirteenthOf = ({ accounts: [main], salary }: Pick<Customer, 'accounts' | 'salary'>) =>
  salary && main?.scheduled.find(({ to, description }) => to === main && description === THIRTEENTH);

/**
 * The regular income and expenses of the sample customers until the bank starts. From then on, whoever tries the bank spends the
 * money, and only the income goes on.
 */
export function habitsOf({ marina, aurora, lia, helena, otavio, bento, sebastiao, dalva, teresa }: SampleCustomers): Habit[] {
  const [current, savings, lessons] = marina.accounts;
  const [shop] = aurora.accounts;
  const [allowance] = lia.accounts;
  const [miami, newYork] = helena.accounts;
  const [salary] = otavio.accounts;
  const [joint, jointSavings, wages] = bento.accounts;
  const [farm] = sebastiao.accounts;
  const [dairy] = dalva.accounts;
  const [wage] = teresa.accounts;

  return [
    { days: [5], to: current, amount: 842_000, description: 'Salário', counterpart: 'Estúdio Ipê Arquitetura' },
    { days: [5], from: shop, to: salary, amount: 318_000, description: 'Salário', isIncome: true },
    { days: [6], from: current, to: allowance, amount: 20_000, description: 'Mesada', isIncome: true },
    { days: [7], from: current, to: savings, amount: 60_000, description: 'Transferência para poupança' },
    { days: [8], from: current, amount: 215_000, description: 'Aluguel', counterpart: 'Imobiliária Vila Verde' },
    { days: [10], from: current, amount: 18_940, description: 'Energia elétrica', counterpart: 'Luz do Planalto', varies: true },
    { days: [INTERNET_DAY], from: current, amount: 9_990, description: 'Internet', counterpart: 'Rede Clara' },
    {
      days: [3, 11, 18, 26],
      from: current,
      amount: 41_370,
      description: 'Compra no débito',
      counterpart: 'Mercado da Praça',
      varies: true,
    },
    { days: [4, 14, 24], from: current, to: shop, amount: 3_480, ...atTheCounter, varies: true },
    { days: [9, 22], from: allowance, to: shop, amount: 1_650, ...atTheCounter, varies: true },
    { days: [16], from: allowance, amount: 3_990, description: 'Compra no débito', counterpart: 'Cinema Cruzeiro' },
    {
      days: [1, 8, 15, 22],
      to: shop,
      amount: 1_184_000,
      description: CARD_SALES,
      counterpart: 'Ternio',
      varies: true,
      sale: { brand: 'VISA', cnpj: businesses.ternio.document, used: 0 },
    },
    {
      days: [13, 27],
      from: shop,
      amount: 1_420_000,
      description: 'Fornecedor',
      counterpart: 'Moinho Serra Alta',
      varies: true,
      isTed: true,
    },
    { days: [20], from: shop, amount: 386_500, description: 'Impostos', counterpart: 'Receita Federal', varies: true },
    { days: [15], to: miami, amount: 310_000, description: 'Payroll', counterpart: 'Harbor Design Studio' },
    { days: [17], from: miami, amount: 165_000, description: 'Rent', counterpart: 'Maple Street Homes' },
    { days: [18], from: miami, to: newYork, amount: 40_000, description: 'Transfer' },
    { days: [12], from: newYork, amount: 12_600, description: 'Card purchase', counterpart: 'Corner Books', varies: true },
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
    { days: [7, 21], from: joint, to: shop, amount: 8_260, ...atTheCounter, varies: true },
    { days: [8], from: joint, amount: 325_000, description: 'Escola', counterpart: 'Escola Horizonte Azul' },
    { days: [1], to: lessons, amount: 126_000, description: 'Salário', counterpart: 'Faculdade Horizonte' },
    { days: [9, 23], from: lessons, amount: 62_000, description: 'Saque' },
    { days: [1], to: wages, amount: 294_000, description: 'Salário', counterpart: 'Clínica Bem Viver' },
    // If banks are closed for Carnival, the wages only arrive on the 5th.
    { days: [5], from: wages, to: jointSavings, amount: 30_000, description: 'Transferência para poupança' },
    { days: [6, 20], from: wages, amount: 131_000, description: 'Saque' },
    { days: [22], from: wage, amount: 284_000, description: 'Aluguel', counterpart: 'Imobiliária Vila Verde' },
    { days: [21], from: wage, amount: 146_000, description: 'Escola', counterpart: 'Colégio Monte Claro' },
    {
      days: [2, 9, 16, 23],
      from: wage,
      amount: 52_300,
      description: 'Compra no débito',
      counterpart: 'Mercado da Praça',
      varies: true,
    },
    {
      days: [10],
      to: farm,
      amount: 1_936_000,
      description: 'Venda de leite',
      counterpart: 'Cooperativa Vale Verde',
      varies: true,
    },
    { days: [12], from: farm, amount: 614_000, description: 'Ração', counterpart: 'Agropecuária Boa Terra', varies: true },
    { days: [15], from: farm, amount: 238_000, description: 'Diesel', counterpart: 'Posto Eixo Sul', varies: true },
    {
      days: [4, 18],
      monthsAgo: [4, 0],
      to: dairy,
      amount: 186_000,
      description: 'Venda de leite',
      counterpart: 'Laticínio Rio Verde',
    },
    ...[marina, bento].flatMap(({ otherAccounts }) => habitsElsewhere(otherAccounts)),
  ];
}
