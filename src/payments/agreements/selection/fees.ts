import { hasContent } from '@/core/request';
import {
  getBillingFees,
  getEmployeePaymentFees,
  getIdentifiedDepositFees,
  getMiscellaneousPaymentFees,
  getNewPaymentFees,
  type ListedFee,
  listFees,
  type ReceivedFee,
  type Version,
} from '../operations';
import { PRODUCTS, type Product } from '../products';

/** What a product costs. */
export interface Fees {
  list: ReceivedFee[];
  /** The one that stands beside the product. */
  highlight?: ReceivedFee;
  promotion?: { promotionDuration?: number; campaignText?: string };
}

const BY_PRODUCT_CODE = { ONE: 1, SIX: 6 };
const FEE_CODE = { ONE: 1 };

const isMainFeeOf = (subproduct: number) => (fee: ReceivedFee) =>
  fee.codigoSubproduto === subproduct && fee.codigoTarifa === FEE_CODE.ONE;

const firstMain = (list: ReceivedFee[]) => list.find(isMainFeeOf(BY_PRODUCT_CODE.ONE));
/** Of salaries the last such fee counts, and without one they are free. */
const salaryFee = (list: ReceivedFee[]) => list.findLast(isMainFeeOf(BY_PRODUCT_CODE.SIX)) ?? { valorTarifa: 0 };

const queries = {
  bill: { ask: getBillingFees, highlightOf: firstMain },
  employeePayment: { ask: getEmployeePaymentFees, highlightOf: salaryFee },
  miscellaneousPayment: { ask: getMiscellaneousPaymentFees, highlightOf: firstMain },
  deposit: { ask: getIdentifiedDepositFees, highlightOf: firstMain },
  newPayment: { ask: getNewPaymentFees, highlightOf: firstMain },
};

async function askFees(product: Product): Promise<Fees | undefined> {
  const { ask, highlightOf } = queries[product];
  const answer = await ask();
  if (!hasContent(answer)) return undefined;
  const list = answer.listaTarifas ?? [];
  return { list, highlight: highlightOf(list) };
}

export function feesInList(all: ListedFee[], product: Product): Fees {
  const own = all.filter(({ codigoProdutoContratacao }) => codigoProdutoContratacao === PRODUCTS[product].feeCode);
  const list = own.filter(({ ordemExibicao }) => ordemExibicao > 0);
  if (product !== 'bill') return { list, highlight: list.find(({ destaque }) => destaque) };
  // Of slips also a fee that isn't listed may stand out, or bring a campaign.
  const promoted = own.find(({ promocao }) => promocao);
  return {
    list,
    highlight: own.find(({ destaque }) => destaque),
    promotion: promoted && { promotionDuration: promoted.quantidadeMesPromocao, campaignText: promoted.descricaoCampanha },
  };
}

/** In the first version each product has its own query, and one that fails leaves the others their fees. */
export async function loadFees(products: Product[], version: Version): Promise<Partial<Record<Product, Fees>>> {
  if (products.length === 0) return {};
  const all = version === 'later' ? ((await listFees()).listaTarifas ?? []) : undefined;
  const feesOf = (product: Product) => (all ? feesInList(all, product) : askFees(product).catch(() => undefined));
  return Object.fromEntries(await Promise.all(products.map(async (product) => [product, await feesOf(product)])));
}
