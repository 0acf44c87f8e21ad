/*
 * Prepares a quote that was started earlier: cotacaoFrom builds the key that identifies it in
 * requests, and proposalSections builds the rows of its summary. Both combine the entry from the
 * list of started quotes with the detail of the same quote.
 */
import { inReais } from '@/core/text';
import type { FigureSection } from '../../kit/Figures';
import { coverageRow } from '../plans/plans';
import type { Cotacao, PaymentSummary, QuoteDetail, StartedQuote } from '../records';

/**
 * The sequence number comes from the list entry, the insurer's number and the version from the
 * detail. A missing version becomes 0.
 */
export const cotacaoFrom = (detail: StartedQuote, { numeroCotacaoSeguradora, cotacaoSeguro }: QuoteDetail): Cotacao => ({
  numeroSequencialCotacao: detail.numeroSequencialCotacaoLista,
  numeroCotacaoSeguradora,
  codigoVersao: cotacaoSeguro?.dadoResposta?.numeroVersaoProdutoSeguradora ?? 0,
});

export function proposalSections(
  { dadosVeiculo }: StartedQuote,
  { cotacaoSeguro, coberturas }: QuoteDetail,
  payment?: PaymentSummary,
): FigureSection[] {
  // Stays undefined without a payment, and the first section then has no price row.
  const price = payment && {
    label: `${payment.codigoParcela}x ${inReais(payment.valorParcela)}`,
    value: inReais(payment.valorPremioTotal),
    description: `${payment.textoTipoCobranca} • s/ juros`,
  };
  return [
    {
      title: cotacaoSeguro?.dadoResposta?.textoCodigoOfertaCoberturaSeguro,
      rows: [
        {
          label: dadosVeiculo?.textoVeiculo || 'Seguro auto',
          description: 'Proteção para colisão, roubo/furto, incêndio e danos a terceiros.',
        },
        { label: 'Vigência Anual' },
        ...(price ? [price] : []),
      ],
    },
    { title: 'GARANTIAS', rows: (coberturas?.listaCotacao ?? []).map(coverageRow) },
    {
      rows: [
        {
          label: `Franquia ${dadosVeiculo?.textoTipoFranquiaSeguro ?? ''}`.trim(),
          value: inReais(dadosVeiculo?.valorFranquiaCobertura),
        },
      ],
    },
  ];
}
