/*
 * Answers the fee requests of the sandbox from one table of prices. `feesOf` turns a row of the
 * table into fee records; the requests for a single product return these nearly as they are, while
 * the combined list adds the product code, display order, highlight and campaign. The records
 * carry the codes by which the fee loader finds a main fee, so both ways of asking highlight the
 * same price.
 */
import { answer } from '@/sandbox';
import {
  getBillingFees,
  getEmployeePaymentFees,
  getIdentifiedDepositFees,
  getMiscellaneousPaymentFees,
  getNewPaymentFees,
  listFees,
} from '../operations';
import { ALL_PRODUCTS, PRODUCTS, type Product } from '../products';

/** In reais. The first fee of each product is highlighted. */
// biome-ignore format: a table
const PRICES: Record<Product, Record<string, number>> = {
  bill: { 'Boleto pago': 2.9, 'Baixa de boleto': 1.2, 'Envio a protesto': 9.5 },
  employeePayment: { 'Salário em conta Kov': 0.9, 'Salário em outro banco': 3.4 },
  miscellaneousPayment: { 'Crédito em conta': 1.1, TED: 4.2, 'Pagamento de boleto': 0.6 },
  deposit: { 'Depósito recebido': 2.4 },
  newPayment: { 'Pix em lote': 0.75, 'Guia com código de barras': 0.5 },
};

/**
 * The position in the table sets `codigoTarifa`, and 1 marks a main fee. Reordering a row
 * therefore changes what is highlighted: for bill, "Boleto pago" gets code 1 and is shown at 2.9.
 */
export const feesOf = (product: Product) =>
  Object.entries(PRICES[product]).map(([nomeTarifa, valorTarifa], place) => ({
    codigoProduto: PRODUCTS[product].feeCode,
    codigoSubproduto: product === 'employeePayment' ? 6 : 1,
    codigoTarifa: place + 1,
    nomeTarifa,
    quantidadeLancamento: 1,
    percentualFlexibilizacao: product === 'employeePayment' ? 10 : 0,
    valorTarifa,
  }));

/**
 * Used for both the number and the sentence below, so the two can't differ.
 */
const FREE_SLIPS = 20;
/** For new contracts. */
export const CAMPAIGN = {
  fee: 'Boleto pago',
  months: 3,
  slips: FREE_SLIPS,
  text: `Os ${FREE_SLIPS} primeiros boletos de cada mês são grátis.`,
};
/**
 * Spread only into the first bill fee of the combined list. The separate bill request carries no
 * promotion.
 */
const campaign = {
  promocao: true,
  quantidadeMesPromocao: CAMPAIGN.months,
  descricaoCampanha: CAMPAIGN.text,
};

/**
 * In the combined list the display order starts at 1, because `feesInList` leaves out fees with
 * order 0.
 */
export const answers = [
  answer(getBillingFees, () => ({ listaTarifas: feesOf('bill') })),
  // For salaries, the bank sends no names.
  answer(getEmployeePaymentFees, () => ({
    listaTarifas: feesOf('employeePayment').map(({ nomeTarifa, ...fee }) => fee),
  })),
  answer(getMiscellaneousPaymentFees, () => ({ listaTarifas: feesOf('miscellaneousPayment') })),
  answer(getIdentifiedDepositFees, () => ({ listaTarifas: feesOf('deposit') })),
  answer(getNewPaymentFees, () => ({ listaTarifas: feesOf('newPayment') })),
  answer(listFees, () => ({
    listaTarifas: ALL_PRODUCTS.flatMap((product) =>
      feesOf(product).map((fee, place) => ({
        ...fee,
        codigoProdutoContratacao: PRODUCTS[product].feeCode,
        ordemExibicao: place + 1,
        destaque: place === 0,
        ...(product === 'bill' && place === 0 && campaign),
      })),
    ),
  })),
];
