import { gateway, service } from '@/core/request';

const gpf = gateway('gpf');

/** The customer's position in one product. Amounts are texts in reais. */
export interface HeldProduct {
  nomeProduto: string;
  codigoProdutoOperacao: number;
  codigoModalidadeOperacao: number;
  /** For funds, this is the fund's code. */
  codigoGrupoAtivo: number;
  /** Without this code, there are no charts, no balances except the total, and no screens for the product. */
  codigoAtivo?: number;
  /** For pension plans, this is the plan's number. */
  textoSubModalidadeInvestimento: string;
  textoTipoOperacao?: string;
  codigoClasse: number;
  nomeClasse: string;
  valorSaldoTotal: string;
  valorSaldoDisponivel: string;
  valorSaldoCarencia: string;
  valorSaldoBloqueado: string;
  /** Can consist of NUL characters. */
  dataLimiteCarencia?: string;
}

const NO_LIST = 'Não foi possível obter a lista de investimentos.';
export const getBalances = gpf.post<void, HeldProduct[], { saldoProdutos?: HeldProduct[] }>('v1/carteira/saldos', {
  empty: NO_LIST,
  otherwise: NO_LIST,
  read: ({ saldoProdutos = [] }) => saldoProdutos,
});

export const requestParameterizedText = gpf.post<
  { codigoTipoMensagemInvestimentoPesquisa: number; codigoTipoPerfilPesquisa: number },
  { textoDescricaoMensagemInvestimento: string }
>('V1/consultarTextoDescricaoMensagemInvestimento/concatenada');

/** "E" for the statement, "I" for investing, "R" for redeeming. */
export type ProductAction = 'E' | 'I' | 'R';

/** `string` is the address of a native screen. It is empty if there is none for this product. */
export const requestRenderedScreenURL = service('ServicoUrlExtratosInvestimentos').get<
  Pick<HeldProduct, 'codigoProdutoOperacao' | 'codigoModalidadeOperacao' | 'codigoGrupoAtivo'> & { operacao: ProductAction },
  { string?: string }
>('recuperarUrl');
