import { gateway, service } from '@/core/request';

const gpf = gateway('gpf');

/** What the customer has in one product. The amounts are texts, in reais. */
export interface HeldProduct {
  nomeProduto: string;
  codigoProdutoOperacao: number;
  codigoModalidadeOperacao: number;
  /** Of a fund: its code. */
  codigoGrupoAtivo: number;
  /** Without it the product has no chart, no balances but its total, and no screens here. */
  codigoAtivo?: number;
  /** Of a pension plan: its number. */
  textoSubModalidadeInvestimento?: string;
  textoTipoOperacao?: string;
  codigoClasse: number;
  nomeClasse: string;
  valorSaldoTotal: string;
  valorSaldoDisponivel?: string;
  valorSaldoCarencia?: string;
  valorSaldoBloqueado?: string;
  /** May come filled with NUL characters. */
  dataLimiteCarencia?: string;
}

export const getBalances = gpf.post<void, HeldProduct[], { saldoProdutos?: HeldProduct[] }>('v1/carteira/saldos', {
  empty: 'Não foi possível obter a lista de investimentos.',
  read: (answer) => answer.saldoProdutos ?? [],
});

export const requestParameterizedText = gpf.post<
  { codigoTipoMensagemInvestimentoPesquisa: number; codigoTipoPerfilPesquisa: number },
  { textoDescricaoMensagemInvestimento?: string }
>('V1/consultarTextoDescricaoMensagemInvestimento/concatenada');

/** "E" is the statement, "I" the application and "R" the redemption. */
export type ProductAction = 'E' | 'I' | 'R';

/** `string` is an action for the phone's own renderer; empty when the product has no such screen. */
export const requestRenderedScreenURL = service('ServicoUrlExtratosInvestimentos').get<
  Pick<HeldProduct, 'codigoProdutoOperacao' | 'codigoModalidadeOperacao' | 'codigoGrupoAtivo'> & { operacao: ProductAction },
  { string?: string }
>('recuperarUrl');
