import type { KovError } from '@/core/errors';
import { optional, orFailure, useAskedOnce } from '@/core/query';
import { isNo } from '@/core/text';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { withBankText } from '@/journeys/task/uncertain';
import { getProductType } from '../shared/products';
import {
  type Asset,
  type AssetKey,
  consultFramingSuggestedCustomerPortfolio,
  consultFramingSuggestedPortfolioCustomerDetail,
  type FramedAsset,
  type FramedClass,
  saveUnsuitableProfileNotification,
} from './operations';

export interface NamedAsset {
  asset: Asset;
  name: string;
}

/** Whether the planned investment suits the customer's risk profile. */
export interface Framing {
  framedClient: boolean;
  /** The bank has refused to check it. Then only the customer can decide. */
  isUnchecked?: true;
  /** The names of the products that don't suit it. */
  unsuitable: string[];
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

/** Whether the fund's terms still have to be signed. Deposits have none, whatever the bank says about them. */
export const needsAdhesion = (product: AssetKey) =>
  !['CDB', 'LCA_LCI'].includes(getProductType(product.codigoProdutoInvestimentoFinanceiro)) &&
  isNo(product.indicadorAssinaturaTermoAdesao);

/** The bank answers with codes. Only funds have a submodality, which is the fund's code. */
const isSame = (asset: Asset, { codigoProdutoAtivo, codigoModalidadeAtivo, codigoSubModalidadeAtivo }: FramedAsset) =>
  asset.codigoProdutoInvestimentoFinanceiro === codigoProdutoAtivo &&
  asset.codigoModalidadeInvestimentoFinanceiro === codigoModalidadeAtivo &&
  (!Number(codigoSubModalidadeAtivo) || Number(asset.textoSubModalidadeInvestimento) === Number(codigoSubModalidadeAtivo));

const uncheckedBecause = ({ bankText }: Partial<KovError>): Framing => ({
  framedClient: false,
  isUnchecked: true,
  unsuitable: [],
  dataClientNotFraming: {
    descricaoEnquadramento: withBankText(
      'O banco não verificou se este investimento combina com o seu perfil de investidor.',
      bankText,
    ),
    listaOcorrenciaClasse: [],
  },
  dataClientNotFramingDetail: {},
});

async function frame(assets: NamedAsset[]): Promise<Framing> {
  const body = { quantidadeAtivo: assets.length, listaAtivo: assets.map(({ asset }) => asset) };
  const { data: answer, failure } = await orFailure(consultFramingSuggestedCustomerPortfolio(body));
  // For some investments, the app doesn't know everything that the bank wants to know.
  if (failure && isRefusedQuestion(failure)) return uncheckedBecause(failure);
  if (!answer) throw failure;
  const framedClient = answer.indicadorEnquadramentoCliente;
  // Only says which products don't suit the customer, so the investment doesn't depend on it.
  const told = framedClient ? undefined : await optional(consultFramingSuggestedPortfolioCustomerDetail(body));
  const detail: Framing['dataClientNotFramingDetail'] = told ?? {};
  const classes = (answer.listaOcorrenciaClasse ?? []).filter((each) => isNo(each.indicadorEnquadramentoClasseAtual));
  const outside = detail.listaOcorrenciaAtivo?.filter((framed) =>
    classes.some(({ numeroNivelRiscoClasse }) => numeroNivelRiscoClasse === framed.numeroNivelRiscoClasseAtivo),
  );
  return {
    framedClient,
    unsuitable: assets.filter(({ asset }) => outside?.some((framed) => isSame(asset, framed))).map(({ name }) => name),
    dataClientNotFraming: { descricaoEnquadramento: answer.descricaoEnquadramento, listaOcorrenciaClasse: classes },
    dataClientNotFramingDetail: detail,
  };
}

/** Never cached, because the customer's profile and portfolio may have changed. */
export const useFraming = (assets: NamedAsset[]) => useAskedOnce(() => frame(assets), { of: assets });

/**
 * Call this after every investment. If it doesn't suit the customer's profile, it tells the bank, without waiting for an answer:
 * an error there doesn't undo the order.
 */
export function afterInvesting({ framedClient, isUnchecked, dataClientNotFramingDetail: detail }: Framing) {
  if (framedClient || isUnchecked) return;
  const { listaOcorrenciaAtivo = [] } = detail;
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
  }).catch(() => {});
}
