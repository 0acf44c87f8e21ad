import { useAskedOnce } from '@/core/query';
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

/** Whether the planned investment suits the customer's risk profile. */
export interface Framing {
  framedClient: boolean;
  /** Contains only the asset classes that don't suit the profile. */
  dataClientNotFraming: { descricaoEnquadramento?: string; listaOcorrenciaClasse: FramedClass[] };
  dataClientNotFramingDetail: { listaOcorrenciaAtivo?: FramedAsset[] };
}

/** Picks the needed fields of a product, and adds the amount in reais. */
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

/** Never cached, because the customer's profile and portfolio may have changed. */
export const useFraming = (assets: Asset[]) => useAskedOnce(() => frame(assets), { of: assets });

/** Tells the bank that the customer has invested against the advice for their profile. */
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
