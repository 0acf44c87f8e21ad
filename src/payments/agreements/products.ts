import { getYesNoFromBoolean } from './constants';

/** Products for companies, with the names that the different answers use for them. */
export const PRODUCTS = {
  bill: {
    name: 'Cobrança',
    purpose: 'Emita boletos para seus clientes',
    state: 'estadoContratacaoCobranca',
    indicator: 'indicadorCobranca',
    flag: 'temPropostaCobranca',
    feeCode: 1,
  },
  employeePayment: {
    name: 'Pagamento de salários',
    purpose: 'Pague toda a equipe de uma vez',
    state: 'estadoContratacaoPagamentoFuncionario',
    indicator: 'indicadorPagamentoFuncionario',
    flag: 'temPropostaPgtoColab',
    feeCode: 2,
  },
  miscellaneousPayment: {
    name: 'Pagamentos diversos',
    purpose: 'Pague fornecedores e contas em lote',
    state: 'estadoContratacaoPagamentoDiverso',
    indicator: 'indicadorPagamentoDiverso',
    flag: 'temPropostaPgtoDiversos',
    feeCode: 3,
  },
  deposit: {
    name: 'Depósito identificado',
    purpose: 'Saiba quem fez cada depósito',
    state: 'estadoContratacaoDepositoIdentificado',
    indicator: 'indicadorDepositoIdentificado',
    flag: 'temPropostaDepositoIdentificado',
    feeCode: 4,
  },
  newPayment: {
    name: 'Novos pagamentos',
    purpose: 'Inclua Pix e guias nos seus lotes',
    state: 'estadoContratacaoPagamentoNovo',
    indicator: 'indicadorPagamentoNovo',
    flag: 'temPropostaPgtoNovos',
    feeCode: 5,
  },
} as const;

export type Product = keyof typeof PRODUCTS;
type Names<Kind extends 'state' | 'indicator' | 'flag'> = (typeof PRODUCTS)[Product][Kind];

export type ProductStates = Partial<Record<Names<'state'>, number>>;
/** "S" or "N". */
export type ProductIndicators = Partial<Record<Names<'indicator'>, string>>;
export type ProductFlags = Partial<Record<Names<'flag'>, boolean>>;

export const ALL_PRODUCTS = Object.keys(PRODUCTS) as Product[];

export const isPayment = (product: Product) => product !== 'bill' && product !== 'deposit';

export const indicatorsOf = (products: Product[]): ProductIndicators =>
  Object.fromEntries(
    ALL_PRODUCTS.map((product) => [PRODUCTS[product].indicator, getYesNoFromBoolean(products.includes(product))]),
  );

export const namesOf = (products: Product[]) => products.map((product) => PRODUCTS[product].name).join(', ');
