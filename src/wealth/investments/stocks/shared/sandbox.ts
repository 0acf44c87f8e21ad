/*
 * Simulates a small stock market: companies, their prices, and the shares that customers hold. A
 * holding lives in two places, as money in the bank's investments and as a count in `sharesHeld`,
 * and every purchase or sale must change both. The worth of one share is the first divided by the
 * second. Amounts are in cents, and `lotsOf` turns them into reais for answers.
 */
import { shift } from '@/core/date/shift';
import {
  type Account,
  answer,
  type Bank,
  type Customer,
  drawLogo,
  firstOfMonth,
  type InvestmentProduct,
  investing,
  type MenuEntry,
  reais,
  refuse,
} from '@/sandbox';
import { applyAll } from '../../order/sandbox';
import { getCompanyLogo, getHourMarket, type Lot } from './operations';

/**
 * Holdings use these objects as map keys and compare them by identity, so pass on the entries of
 * `COMPANIES` themselves. A copy would count as another company.
 */
export interface Company {
  codigoTitulo: string;
  descricaoTitulo: string;
  /** What one share cost when the bank started, in cents. `priceOf` knows today's price. */
  firstPrice: number;
  product: InvestmentProduct;
}

/**
 * The order matters, because the place of a row sets its product code, its rate and its logo
 * colour.
 */
const rows: [code: string, name: string, firstPrice: number][] = [
  ['LUMI3', 'Lumiara Energia', 3842],
  ['TRIL4', 'Trilhavia Logística', 1275],
  ['SERV3', 'Serravale Mineração', 6110],
  ['BOAF3', 'Boa Feira Varejo', 894],
  ['NASC3', 'Nascentia Saneamento', 2560],
  ['VITL3', 'Vitalume Saúde', 1730],
  ['GRAO4', 'Grão Dourado Agro', 2218],
];

/**
 * The rate grows with the place, from 1.1 for LUMI3 to 1.7 for GRAO4, and the codes run from 7001
 * to 7007.
 */
export const COMPANIES = rows.map(([codigoTitulo, descricaoTitulo, firstPrice], place): Company => {
  const terms = { kind: 'stocks', assetClass: investing.SHARES, risk: 40, rate: 1.1 + place / 10, swing: 3, days: 2 } as const;
  return {
    codigoTitulo,
    descricaoTitulo,
    firstPrice,
    product: { ...terms, code: String(7001 + place), name: codigoTitulo, least: 1 },
  };
});

/** In cents. It changes on the same days as what customers hold. */
export function priceOf({ firstPrice, product }: Company, { clock, startedOn }: Bank): number {
  let price = firstPrice;
  // Applies one rate on the first of each month after the start. If the bank started in mid-March
  // and it is 10 May, those are April's and May's. Rounding waits until the end, so that errors
  // don't add up.
  for (let month = shift(firstOfMonth(startedOn), 1, 'M'); month <= clock.now(); month = shift(month, 1, 'M'))
    price *= 1 + investing.rateIn(product, month) / 100;
  return Math.round(price);
}

/** In the order of the companies. The last one has no logo. */
const LOGO_COLOURS = ['#A85A00', '#454E9E', '#5A6E74', '#B23525', '#0E6B78', '#14714A'];

async function logoOf(codigoTitulo: string) {
  // An unknown code gives place -1, which has no colour either, so it also gets an empty picture.
  const colour = LOGO_COLOURS[COMPANIES.findIndex((each) => each.codigoTitulo === codigoTitulo)];
  return { codigoTitulo, imagemTitulo: colour ? await drawLogo(codigoTitulo[0], colour) : '' };
}

export const stockOf = ({ codigoTitulo, descricaoTitulo }: Company) => ({ codigoTitulo, descricaoTitulo });

/** Always open, so that the sandbox can be used at any time. Tests can close it. */
export const marketOf = ({ records }: Bank) => records('stock market', () => ({ isOpen: true }));

export const adhesionOf = ({ records }: Customer) => records('stock adhesion', () => ({ hasAdhered: false }));

/**
 * Refuses by throwing, so it must run before a trade changes anything. Adhesion is checked before
 * the market's hours.
 */
export function checkTrading(bank: Bank, customer: Customer) {
  if (!adhesionOf(customer).hasAdhered) throw refuse(422, 'Faça a adesão ao Corvane antes de enviar ordens');
  if (marketOf(bank).isOpen) return;
  throw refuse(422, 'O mercado está fechado', { errorCode: '264000', providencia: 'Envie sua ordem no próximo pregão.' });
}

export interface Trade {
  company: Company;
  quantity: number;
}

/**
 * One map for each customer and purpose, created empty when first needed.
 */
const sharesHeld = ({ records }: Customer, purpose: string) => records(`shares ${purpose}`, () => new Map<Company, number>());

/** Buys shares. This can't be cancelled, because the stock exchange has already traded them. */
export function buyShares(bank: Bank, account: Account, trades: Trade[], purpose: string) {
  const purchases = trades.map(({ company, quantity }) => ({
    product: company.product,
    amount: priceOf(company, bank) * quantity,
  }));
  // The money moves before the counts do, so if `applyAll` throws, the counts stay as they were.
  for (const { movements } of applyAll(bank, account, purchases, purpose)) movements[movements.length - 1].undo = undefined;
  const held = sharesHeld(account.owner, purpose);
  // Adds to what is already there: 10 shares and 5 more make 15.
  for (const { company, quantity } of trades) held.set(company, (held.get(company) ?? 0) + quantity);
}

export const holdingsOf = (customer: Customer, purpose: string) =>
  [...sharesHeld(customer, purpose)].map(([company, quantity]) => ({
    company,
    quantity,
    amount: investing.holdingOf(customer, company.product, purpose)?.balance ?? 0,
  }));

export const lotsOf = (customer: Customer, purpose: string): Lot[] =>
  holdingsOf(customer, purpose).map(({ company, quantity, amount }) => ({
    ...stockOf(company),
    quantidade: quantity,
    valorTotal: reais(amount),
  }));

/** What one of these shares is worth now, in cents. Undefined if there are none. */
export function priceHeld(customer: Customer, company: Company, purpose: string): number | undefined {
  const held = holdingsOf(customer, purpose).find((each) => each.company === company);
  // Not rounded: 10 shares worth 24005 cents give 2400.5. The check on the quantity also prevents
  // a division by zero.
  return held && held.quantity > 0 ? held.amount / held.quantity : undefined;
}

/** Sells some of the shares at today's price. */
export function sellLot(bank: Bank, account: Account, { company, quantity }: Trade, purpose: string) {
  const held = sharesHeld(account.owner, purpose);
  // Rounded once, for the whole sale: 3 of 7 shares worth 10000 cents bring 4286.
  const amount = Math.round(quantity * (priceHeld(account.owner, company, purpose) ?? 0));
  // Redeemed before the count falls, so a refused sale leaves the count intact. The Radar stops
  // rely on this when they try again the next day.
  bank.redeem({ product: company.product, account, amount, purpose }).undo = undefined;
  const left = (held.get(company) ?? 0) - quantity;
  // A company with no shares left is removed, so it disappears from the lots and `priceHeld`
  // returns undefined for it.
  if (left > 0) held.set(company, left);
  else held.delete(company);
}

/**
 * Sells everything held for one purpose. The holdings are read before the map is cleared, so the
 * returned list still says what was sold.
 */
export function sellShares(bank: Bank, account: Account, purpose: string) {
  const sold = holdingsOf(account.owner, purpose);
  const sales = sold.map(({ company: { product }, amount }) => ({ product, account, amount, purpose }));
  // All sales are checked before the first one is made, so a refusal can't leave the holdings half
  // sold.
  for (const sale of sales) investing.checkRedemption(sale);
  for (const sale of sales) bank.redeem(sale).undo = undefined;
  sharesHeld(account.owner, purpose).clear();
  return sold;
}

export const menu: MenuEntry[] = [
  { group: 'Investimentos', text: 'Ações', screen: 'CorvaneRoot', description: 'Carteira sugerida e Radar do Corvane' },
];

export const answers = [
  answer(getHourMarket, ({ bank }) => ({
    indicadorMercadoAberto: marketOf(bank).isOpen ? 'S' : 'N',
    horarioInicio: '10:00',
    horarioLimite: '17:00',
  })),
  answer(getCompanyLogo, ({ body }) => Promise.all(body.titulos.map(logoOf))),
];
