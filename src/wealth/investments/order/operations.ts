import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

const gpf = gateway('gpf');
const gfi = gateway('gfi');

/** How the advisory systems identify a product. */
export interface AssetKey {
  codigoProdutoInvestimentoFinanceiro: number;
  codigoModalidadeInvestimentoFinanceiro: number;
  /** For funds, this is the fund's code. */
  textoSubModalidadeInvestimento: string;
  /** "N" if the fund's terms still have to be signed. */
  indicadorAssinaturaTermoAdesao: string;
  dataInicioOperacao: string;
  dataVencimentoOperacao: string;
  codigoAtivoFinanceiro: number;
}

export interface Asset extends AssetKey {
  valorAplicacaoAtivo: number;
}

interface AssetList {
  quantidadeAtivo: number;
  listaAtivo: Asset[];
}

export interface FramedClass {
  numeroNivelRiscoClasse: number;
  /** "N" if the asset class doesn't suit the customer's profile. */
  indicadorEnquadramentoClasseAtual: string;
}

export interface FramedAsset {
  codigoProdutoAtivo: number;
  codigoModalidadeAtivo: number;
  codigoSubModalidadeAtivo?: number;
  percentualAlocacaoAtivoAtual: number;
  percentualAlocacaoAtivoFim: number;
  percentualMaximoClasseAtivo: number;
  percentualMinimoClasseAtivo: number;
  valorAplicadoAtivo: number;
  valorSugestaoAtivo: number;
  indicadorEnquadramentoClasseAtivoAtual: string;
  indicadorEnquadramentoClasseAtivoFim: string;
  numeroNivelRiscoClasseAtivo: number;
}

const unanswered = { empty: 'Não foi possível verificar se este investimento combina com o seu perfil.' };

export const consultFramingSuggestedCustomerPortfolio = gpf.post<
  AssetList,
  { indicadorEnquadramentoCliente: boolean; descricaoEnquadramento?: string; listaOcorrenciaClasse?: FramedClass[] }
>('v1/enquadramento/carteira-sugerida', unanswered);

export const consultFramingSuggestedPortfolioCustomerDetail = gpf.post<AssetList, { listaOcorrenciaAtivo?: FramedAsset[] }>(
  'v1/enquadramento/carteira-sugerida/detalhe',
  unanswered,
);

export const saveUnsuitableProfileNotification = gpf.post<{ listaOcorrencia: object[] }, unknown>(
  'v1/enquadramento/notificacao',
  {
    mayBeEmpty: true,
  },
);

/** The amount available for investing: the account's balance, and investments that can be redeemed automatically. */
export const getBalance = gateway('sol-investimento').get<
  void,
  { saldoTotal: number; saldoContaCorrente: number; saldoResgateAutomatico: number }
>('v2/saldo-conta/saldosdisponiveis-resgateautomatico', { empty: 'Não foi possível consultar seu saldo.' });

/** The second text contains the terms, with "<br>" for line breaks. */
export const requestTermAdhesion = gfi.post<{ codigoFundo: number }, string, { texto?: string[] }>('v1/fundos/termo-adesao', {
  read({ texto }) {
    const term = texto?.[1];
    if (!term) throw new KovError('O termo de adesão não está disponível agora.');
    return term.replaceAll('<br>', '\n');
  },
});

export const consultComplementaryDataForApplicationInInvestmentFund = gfi.post<
  { codigoFundo: number | string; dataInicioAplicacao: string },
  { quantidadeDiaPrazoFinanceiroResgate: number }
>('v1/fundos/dados-complementares', { empty: 'Não foi possível consultar o prazo de resgate.' });
