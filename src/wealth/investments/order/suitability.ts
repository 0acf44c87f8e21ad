import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { isYes } from '../shared/format';
import {
  type Asset,
  type AssetKey,
  consultFramingSuggestedCustomerPortfolio,
  consultFramingSuggestedPortfolioCustomerDetail,
  type FramedAsset,
  type FramedClass,
  saveUnsuitableProfileNotification,
} from './operations';

/** Whether what the customer is about to buy suits the investor profile. */
export interface Framing {
  framedClient: boolean;
  /** Holds only the classes outside the profile. */
  dataClientNotFraming: { descricaoEnquadramento?: string; listaOcorrenciaClasse: FramedClass[] };
  dataClientNotFramingDetail: { listaOcorrenciaAtivo?: FramedAsset[] };
}

/** So many reais of a product, with nothing else of the record that it came in. */
export const assetOf = (product: AssetKey, valorAplicacaoAtivo: number): Asset => ({
  codigoProdutoInvestimentoFinanceiro: product.codigoProdutoInvestimentoFinanceiro,
  codigoModalidadeInvestimentoFinanceiro: product.codigoModalidadeInvestimentoFinanceiro,
  textoSubModalidadeInvestimento: product.textoSubModalidadeInvestimento,
  indicadorAssinaturaTermoAdesao: product.indicadorAssinaturaTermoAdesao,
  valorAplicacaoAtivo,
  dataInicioOperacao: product.dataInicioOperacao,
  dataVencimentoOperacao: product.dataVencimentoOperacao,
  codigoAtivoFinanceiro: product.codigoAtivoFinanceiro,
});

export const needsAdhesion = (product: AssetKey) => product.indicadorAssinaturaTermoAdesao?.toUpperCase() === 'N';

export async function frame(listaAtivo: Asset[]): Promise<Framing> {
  const body = { quantidadeAtivo: listaAtivo.length, listaAtivo };
  const answer = await consultFramingSuggestedCustomerPortfolio(body);
  const classes = answer.listaOcorrenciaClasse ?? [];
  return {
    framedClient: isYes(answer.indicadorEnquadramentoCliente),
    dataClientNotFraming: {
      descricaoEnquadramento: answer.descricaoEnquadramento,
      listaOcorrenciaClasse: classes.filter((each) => each.indicadorEnquadramentoClasseAtual === 'N'),
    },
    dataClientNotFramingDetail: await consultFramingSuggestedPortfolioCustomerDetail(body),
  };
}

/** Never kept: an earlier answer says nothing of today's profile and portfolio. */
export const useFraming = (assets: Asset[]) =>
  useQuery({ queryKey: ['framing', assets], queryFn: () => frame(assets), gcTime: 0 }, queryClient);

/** Tells the bank that the customer has invested outside the profile, knowing it. */
export const notifyUnsuitable = ({ dataClientNotFramingDetail: { listaOcorrenciaAtivo = [] } }: Framing) =>
  saveUnsuitableProfileNotification({
    listaOcorrencia: listaOcorrenciaAtivo.map((asset) => ({
      codigoProduto: asset.codigoProdutoAtivo,
      codigoModalidade: asset.codigoModalidadeAtivo,
      textoSubModalidade: String(asset.codigoSubModalidadeAtivo || ''),
      percentualAlocacaoAtual: asset.percentualAlocacaoAtivoAtual,
      percentualAlocacaoSugestao: asset.percentualAlocacaoAtivoFim,
      percentualMaximoInvestimento: asset.percentualMaximoClasseAtivo,
      percentualMinimoInvestimento: asset.percentualMinimoClasseAtivo,
      valorSaldoAtual: asset.valorAplicadoAtivo,
      valorSugestaoInvestimentoAtivo: asset.valorSugestaoAtivo,
      indicadorEnquadramentoClasseAtual: asset.indicadorEnquadramentoClasseAtivoAtual,
      indicadorEnquadramentoClasseFim: asset.indicadorEnquadramentoClasseAtivoFim,
    })),
  });
