import { optional } from '@/core/query';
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

/** Costs of a product. */
export interface Fees {
  list: ReceivedFee[];
  /** The fee that is shown next to the product. */
  highlight?: Pick<ReceivedFee, 'nomeTarifa' | 'valorTarifa'>;
  promotion?: { promotionDuration?: number; campaignText?: string };
}

const BY_PRODUCT_CODE = { ONE: 1, SIX: 6 };
const FEE_CODE = { ONE: 1 };

const isMainFeeOf = (subproduct: number) => (fee: ReceivedFee) =>
  fee.codigoSubproduto === subproduct && fee.codigoTarifa === FEE_CODE.ONE;

const firstMain = (list: ReceivedFee[]) => list.find(isMainFeeOf(BY_PRODUCT_CODE.ONE));
/** For salaries the last main fee counts. Without one they are free. */
const salaryFee = (list: ReceivedFee[]) => list.findLast(isMainFeeOf(BY_PRODUCT_CODE.SIX)) ?? { valorTarifa: 0 };

const queries = {
  bill: { ask: getBillingFees, highlightOf: firstMain },
  employeePayment: { ask: getEmployeePaymentFees, highlightOf: salaryFee },
  miscellaneousPayment: { ask: getMiscellaneousPaymentFees, highlightOf: firstMain },
  deposit: { ask: getIdentifiedDepositFees, highlightOf: firstMain },
  newPayment: { ask: getNewPaymentFees, highlightOf: firstMain },
};

async function askFees(product: Product): Promise<Fees> {
  const { ask, highlightOf } = queries[product];
  const { listaTarifas: list = [] } = await ask();
  return { list, highlight: highlightOf(list) };
}

/** Undefined if none of the fees is known to belong to the product. */
export function feesInList(all: ListedFee[], product: Product): Fees | undefined {
  const own = all.filter(({ codigoProdutoContratacao }) => codigoProdutoContratacao === PRODUCTS[product].feeCode);
  if (own.length === 0) return undefined;
  const list = own.filter(({ ordemExibicao }) => ordemExibicao > 0);
  if (product !== 'bill') return { list, highlight: list.find(({ destaque }) => destaque) };
  // For slips, the highlighted fee may also be one that isn't in the list, or one with a campaign.
  const promoted = own.find(({ promocao }) => promocao);
  return {
    list,
    highlight: own.find(({ destaque }) => destaque),
    promotion: promoted && { promotionDuration: promoted.quantidadeMesPromocao, campaignText: promoted.descricaoCampanha },
  };
}

/** Version 1 has a separate request for each product. Where a request fails, the products appear without their fees. */
export async function loadFees(products: Product[], version: Version): Promise<Partial<Record<Product, Fees>>> {
  if (products.length === 0) return {};
  if (version === 'later') {
    const all = await optional(listFees());
    return Object.fromEntries(products.map((product) => [product, all && feesInList(all.listaTarifas ?? [], product)]));
  }
  const feesOf = (product: Product) => optional(askFees(product));
  return Object.fromEntries(await Promise.all(products.map(async (product) => [product, await feesOf(product)])));
}
