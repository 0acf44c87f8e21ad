import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

const gpf = gateway('gpf');
const gfi = gateway('gfi');

/** A product as the advisory systems name it. */
export interface AssetKey {
  codigoProdutoInvestimentoFinanceiro: number;
  codigoModalidadeInvestimentoFinanceiro: number;
  /** Of a fund: its code. */
  textoSubModalidadeInvestimento: string;
  /** "N" while the fund's adhesion term has yet to be signed. */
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
  nomeClasse: string;
  numeroNivelRiscoClasse: number;
  /** "N" for a class outside the profile. */
  indicadorEnquadramentoClasseAtual: string;
}

export interface FramedAsset {
  nomeAtivo: string;
  codigoProdutoAtivo: number;
  codigoModalidadeAtivo: number;
  codigoSubModalidadeAtivo?: number | string;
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
  { indicadorEnquadramentoCliente: string | boolean; descricaoEnquadramento?: string; listaOcorrenciaClasse?: FramedClass[] }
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

/** What there is to invest: the account, and what it may take of investments by itself. */
export const getBalance = gateway('sol-investimento').get<
  void,
  { saldoTotal: number; saldoContaCorrente: number; saldoResgateAutomatico: number }
>('v2/saldo-conta/saldosdisponiveis-resgateautomatico', { empty: 'Não foi possível consultar seu saldo.' });

/** The second text is the term; "<br>" breaks its lines. */
export const requestTermAdhesion = gfi.post<{ codigoFundo: number }, string, { texto?: string[] }>('v1/fundos/termo-adesao', {
  read(answer) {
    const term = Array.isArray(answer?.texto) && answer.texto[1];
    if (!term) throw new KovError('O termo de adesão não está disponível agora.');
    return term.replaceAll('<br>', '\n');
  },
});

export const consultComplementaryDataForApplicationInInvestmentFund = gfi.post<
  { codigoFundo: number | string; dataInicioAplicacao: string },
  { quantidadeDiaPrazoFinanceiroResgate: number }
>('v1/fundos/dados-complementares', { empty: 'Não foi possível consultar o prazo de resgate.' });
