import { having } from '@/core/request';
import { type Lot, type Stock, tsb } from '../shared/operations';

export interface Wallet {
  codigoCarteira: number;
  nomeCarteira: string;
  textoLinkRelatorio: string;
}

export interface SuggestedWallet {
  carteira: Wallet;
  textoDescricao: string;
  /** "A" if the investor's profile limits the amount invested in stocks. */
  indicadorPerfilInvestimento: string;
  valorMinimo: number;
  listaTitulos: (Stock & { percentualCarteira: number; valorCotacao: number })[];
}

export const getSuggestedWallet = tsb.get<void, SuggestedWallet>(
  'v1/carteira5/sugerida',
  having('listaTitulos', 'Não há carteira sugerida agora.'),
);

/** If a limit has been exceeded, the available amount is negative. */
export const getProfileAlocation = tsb.get<void, { listaClasses?: { codigoClasse: number; valorMaximoDisponivel: number }[] }>(
  'v1/perfil/alocacao',
);

export interface StockOrder extends Lot {
  codigoEstadoOrdem: number;
  /** Distinguishes the orders of the same day. */
  codigoTipo: number;
  /** "DD/MM/YYYY". Only one of the two dates is set. */
  dataSolicitacaoOrdemCompra?: string;
  dataSolicitacaoOrdemVenda?: string;
}

/** Without `carteira`, the customer has no portfolio. */
export interface MyWallet {
  carteira?: Wallet;
  /** The latest purchase or sale, and its amount. */
  numeroSolicitacao?: number;
  valorSolicitacao?: number;
  codigoEstadoSolicitacaoCarteira?: number;
  valorAtual?: number;
  valorInvestido?: number;
  listaOrdens?: StockOrder[];
}

export const getMyWallet = tsb.get<void, MyWallet>('v1/carteira5/minha-carteira');

export const confirmWallet = tsb.post<{ carteira: { codigoCarteira: number }; valorDoInvestimento: number }, MyWallet>(
  'v1/carteira5/compra',
  { signed: true, ...having('numeroSolicitacao') },
);

export const getOrderDetailInprogress = tsb.get<
  { codigoTipo: number; data: string },
  StockOrder & { quantidadeNegociada: number; valorCotacao: number }
>('v1/carteira5/ordem/{codigoTipo}/{data}', { empty: 'Não foi possível consultar esta ordem.' });

export interface Sale {
  codigoCarteira: number;
  /** The number of the purchase that this sale belongs to. */
  numeroSolicitacao: number;
  valorEstimado: number;
  listaTitulos?: Lot[];
}

/** The order contains this answer. If its outcome is unknown, the sale is found by its number. */
export const validateSale = tsb.get<{ id: number }, Sale>(
  'v1/carteira5/venda/validacao/{id}',
  having('numeroSolicitacao', 'Não foi possível consultar a venda.'),
);
export const sendSale = tsb.post<Sale, Partial<Sale>>('v1/carteira5/venda', {
  signed: true,
  mayBeEmpty: true,
});
/** The latest sale. An empty record if there hasn't been one. */
export const getSale = tsb.get<void, Partial<Sale>>('v1/carteira5/venda');
