/*
 * Plays the bank for the order operations, and makes the purchases that they lead to. Requests are
 * turned into `Purchase` objects, whose products are compared with the customer's risk tolerance
 * or paid from the account. Calculations are in cents, and become reais only in the answers.
 * `applyAll` relies on `checkPurchases` to refuse before any money moves.
 */
import { KovAccountType } from '@/core/accounts';
import { shift } from '@/core/date/shift';
import { flag } from '@/core/text';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  cents,
  checkDebit,
  grossFor,
  type InvestmentProduct,
  investing,
  payoutOf,
  reais,
  refuse,
  reservesFor,
  sumOf,
  wireDay,
} from '@/sandbox';
import { toleranceOf } from '../profile/sandbox';
import { aboutProduct } from '../shared/products';
import {
  type Asset,
  type AssetKey,
  consultComplementaryDataForApplicationInInvestmentFund,
  consultFramingSuggestedCustomerPortfolio,
  consultFramingSuggestedPortfolioCustomerDetail,
  getBalance,
  requestTermAdhesion,
  saveUnsuitableProfileNotification,
} from './operations';

const { KINDS, KOV_CASH, findProduct } = investing;

/** The first investment in a fund includes signing its terms. */
export const assetKeyOf = (product: InvestmentProduct, { investments }: Customer, now: Date): AssetKey => ({
  codigoProdutoInvestimentoFinanceiro: KINDS[product.kind][0],
  codigoModalidadeInvestimentoFinanceiro: KINDS[product.kind][1],
  textoSubModalidadeInvestimento: product.code,
  indicadorAssinaturaTermoAdesao: flag(product.kind !== 'fund' || investments.some(({ code }) => code === product.code)),
  dataInicioOperacao: wireDay(now),
  dataVencimentoOperacao: product.kind === 'fund' ? '01.01.0001' : wireDay(shift(now, 36, 'M')),
  codigoAtivoFinanceiro: Number(product.code),
});

/** Investments that can be redeemed automatically for this account, except those being bought. */
const reserves = (account: Account, bought: InvestmentProduct[] = []) =>
  reservesFor(account).filter(({ code }) => bought.every((product) => product.code !== code));

/**
 * Adds up what the reserves pay out, not their balances, because `applyAll` also covers a
 * shortfall with payouts.
 */
const freeIn = (account: Account, bought?: InvestmentProduct[]) =>
  reserves(account, bought).reduce((sum, each) => sum + payoutOf(each), 0);

export interface Purchase {
  product: InvestmentProduct;
  /**
   * In cents.
   */
  amount: number;
}

/** Throws the reason if the bank refuses the investment. */
export function checkPurchases(bank: Bank, account: Account, purchases: Purchase[], isPaidElsewhere = false) {
  toleranceOf(account.owner, bank);
  const isYoung = account.type === KovAccountType.BROTAL;
  // Compares the objects themselves, so a copy of `KOV_CASH` would be refused. One other product
  // is enough to refuse the whole order.
  if (isYoung && purchases.some(({ product }) => product !== KOV_CASH)) {
    throw refuse(422, 'Este investimento é para maiores de 18 anos', { providencia: 'Na sua conta, invista no Kov Cash.' });
  }
  for (const { product, amount } of purchases) {
    // Written as a negation so that NaN is refused too.
    if (!(amount >= product.least)) throw refuse(422, `Valor abaixo da aplicação mínima de ${product.name}`);
  }
  const total = sumOf(purchases);
  // A reserve that is being bought can't pay for itself, so its payout doesn't count here.
  const available =
    account.balance +
    freeIn(
      account,
      purchases.map(({ product }) => product),
    );
  if (!isPaidElsewhere && total > available) {
    // The available balance that customers read contains it.
    const isInIt = total <= account.balance + freeIn(account);
    // With 100 in the account and 500 in a reserve, buying 300 of that same reserve fails, because
    // only the 100 counts. The customer has read 600 as available, so this case gets an
    // explanation. An order above 600 gets none.
    const providencia = isInIt ? 'O que já está neste investimento não pode pagar uma nova aplicação nele.' : undefined;
    throw refuse(422, 'Saldo insuficiente', { providencia });
  }
  return total;
}

/**
 * Makes all purchases or none. If the account has too little money, automatic redemptions are used, but not the overdraft. The conditions
 * are for a colleague who signs it.
 */
export function applyAll(bank: Bank, account: Account, purchases: Purchase[], purpose?: string, conditions?: string[]) {
  // Comes first because it throws: a single bad purchase must stop the order while nothing has
  // been changed.
  const total = checkPurchases(bank, account, purchases);
  // If a company needs another signature, it's for all of them together, and before anything is redeemed or invested.
  const products = purchases.map(({ product }) => product);
  // Only a single purchase can point to its product. With several, the debit just carries the
  // first one's name.
  const about = products.length === 1 ? aboutProduct(products[0].code) : undefined;
  const debit = { from: account, amount: total, description: 'Aplicação', counterpart: products[0]?.name, about, conditions };
  checkDebit(debit, bank.clock.now());
  // Redeems one reserve after another, and only as much as is still missing. With a total of 1000,
  // a balance of 300 and reserves that pay 500 and 400, it takes 500 from the first and 200 from
  // the second. The balance is read again in each round, so this depends on `redeem` crediting the
  // account before it returns. `grossFor` turns the payout that is needed into the amount to
  // redeem.
  for (const reserve of reserves(account, products)) {
    const missing = Math.min(total - account.balance, payoutOf(reserve));
    if (missing > 0) bank.redeem({ product: reserve, account, amount: grossFor(reserve, missing) });
  }
  return purchases.map((purchase) => bank.invest({ ...purchase, account, purpose }));
}

type Ordered = Pick<Asset, 'codigoAtivoFinanceiro' | 'valorAplicacaoAtivo'> & Partial<Asset>;
/** The application doesn't always know a fund's asset code, but its own code. */
export const purchasesOf = ({ listaAtivo }: { listaAtivo: Ordered[] }): Purchase[] =>
  listaAtivo.map(({ codigoAtivoFinanceiro: code, textoSubModalidadeInvestimento: fund = '', valorAplicacaoAtivo }) => ({
    product: findProduct(code ?? fund),
    amount: cents(valorAplicacaoAtivo),
  }));

/** Investments that the customer has made despite the warning about their profile. */
export const unsuitableNoticesOf = ({ records }: Customer) => records('unsuitable notices', (): object[] => []);

const ofAssets = { fields: { quantidadeAtivo: ANY, listaAtivo: ANY } };
/**
 * A percentage with two decimals: 1 of 3 gives 33.33. A customer without investments has a whole
 * of 0, which gives 0 instead of NaN.
 */
const percentOf = (part: number, whole: number) => (whole > 0 ? Math.round((10_000 * part) / whole) / 100 : 0);

export const answers = [
  answer(
    consultFramingSuggestedCustomerPortfolio,
    ({ body, customer, bank }) => {
      const tolerance = toleranceOf(customer, bank);
      const products = purchasesOf(body).map(({ product }) => product);
      // A risk equal to the tolerance still suits the customer. The detail answer below has to
      // draw the line at the same place.
      const outside = products.filter(({ risk }) => risk > tolerance);
      const why =
        tolerance === 0
          ? 'Você preferiu não informar seu perfil de investidor.'
          : 'O risco desta aplicação é maior do que o indicado para o seu perfil.';
      // Names each asset class once, and flags it as unsuitable if at least one product outside
      // the profile belongs to it. `frame` looks for these class codes in the detail answer to
      // find the unsuitable products, so both answers must use the same codes.
      return {
        indicadorEnquadramentoCliente: outside.length === 0,
        descricaoEnquadramento:
          outside.length === 0
            ? 'A aplicação é adequada ao seu perfil.'
            : `${why} Ao continuar, você declara que conhece os riscos, inclusive o de perder parte do valor aplicado, e que a decisão é sua.`,
        listaOcorrenciaClasse: [...new Set(products.map(({ assetClass }) => assetClass))].map((each) => ({
          numeroNivelRiscoClasse: each.code,
          indicadorEnquadramentoClasseAtual: flag(outside.every(({ assetClass }) => assetClass !== each)),
        })),
      };
    },
    ofAssets,
  ),
  answer(
    consultFramingSuggestedPortfolioCustomerDetail,
    ({ body, customer, bank }) => {
      const tolerance = toleranceOf(customer, bank);
      const purchases = purchasesOf(body);
      const before = customer.investments.reduce((sum, { balance }) => sum + balance, 0);
      // Starts from the old total, so it covers the portfolio with all the purchases. If 2000 of
      // 10000 is in a product and 5000 more is bought, its share goes from 20 to 46.67 percent
      // (7000 of 15000).
      const after = purchases.reduce((sum, { amount }) => sum + amount, before);
      // One entry for each purchase. Products other than funds get submodality 0, which `isSame`
      // reads as having none, so that it compares only product and modality.
      const listaOcorrenciaAtivo = purchases.map(({ product, amount }) => {
        // Without a holding this is 0, and then the current state counts as suitable: only the
        // purchase can bring the customer outside the profile.
        const held = investing.holdingOf(customer, product)?.balance ?? 0;
        const suits = product.risk <= tolerance;
        return {
          codigoProdutoAtivo: KINDS[product.kind][0],
          codigoModalidadeAtivo: KINDS[product.kind][1],
          codigoSubModalidadeAtivo: product.kind === 'fund' ? Number(product.code) : 0,
          percentualAlocacaoAtivoAtual: percentOf(held, before),
          percentualAlocacaoAtivoFim: percentOf(held + amount, after),
          percentualMaximoClasseAtivo: suits ? 100 : 0,
          percentualMinimoClasseAtivo: 0,
          valorAplicadoAtivo: reais(held),
          valorSugestaoAtivo: reais(amount),
          indicadorEnquadramentoClasseAtivoAtual: flag(suits || held === 0),
          indicadorEnquadramentoClasseAtivoFim: flag(suits),
          numeroNivelRiscoClasseAtivo: product.assetClass.code,
        };
      });
      return { listaOcorrenciaAtivo };
    },
    ofAssets,
  ),
  answer(
    saveUnsuitableProfileNotification,
    ({ body, customer }) => void unsuitableNoticesOf(customer).push(...body.listaOcorrencia),
    {
      fields: { listaOcorrencia: ANY },
    },
  ),
  answer(getBalance, ({ account }) => ({
    saldoTotal: reais(account.balance + freeIn(account)),
    saldoContaCorrente: reais(account.balance),
    saldoResgateAutomatico: reais(freeIn(account)),
  })),
  answer(requestTermAdhesion, ({ body, asker }) => {
    const { name, days } = findProduct(body.codigoFundo);
    const term = [
      `Eu, ${asker.name}, declaro que tive acesso ao regulamento e à lâmina do fundo ${name} e estou ciente de que:`,
      '1. A rentabilidade passada não garante a rentabilidade futura.',
      '2. O fundo não conta com garantia do administrador nem do Fundo Garantidor de Créditos.',
      `3. O valor de um resgate chega à conta em D+${days}.`,
    ];
    // The terms must be the second text, because `requestTermAdhesion` reads index 1 and throws if
    // it's empty. It turns each "<br>" into a line break, so the pairs become blank lines.
    return { texto: ['Termo de adesão e ciência de risco', term.join('<br><br>')] };
  }),
  answer(
    consultComplementaryDataForApplicationInInvestmentFund,
    ({ body }) => ({ quantidadeDiaPrazoFinanceiroResgate: findProduct(body.codigoFundo).days }),
    { fields: { codigoFundo: ANY, dataInicioAplicacao: ANY } },
  ),
];
