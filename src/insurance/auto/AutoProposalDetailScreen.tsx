/*
 * Shows a quote that was started earlier and lets the customer resume buying it. The route brings
 * the list entry, a first query adds the insurer's detail, and the two together identify the quote
 * for a second query that brings the price. The two exported functions build that identity and the
 * displayed sections from plain data, so they can be used without rendering the screen.
 */
import { passGate } from '@/core/authorisation';
import { KovNavigation, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { type FigureSection, Figures } from '../kit/Figures';
import { detailQuotesRequest, proposalRequest } from './operations';
import { coverageRow } from './plans/plans';
import { autoSale } from './product';
import type { Cotacao, PaymentSummary, QuoteDetail, StartedQuote } from './records';

/** An earlier quote. The customer can continue with it, starting with the plan. */
export default function AutoProposalDetailScreen({ navigation, route }: ScreenProps<StartedQuote>) {
  const detail = route.params;
  const { numeroSequencialCotacaoLista: numeroSequencialCotacao } = detail;
  const quotetion = useAnswer(detailQuotesRequest, { numeroSequencialCotacao });
  // Stays undefined until the detail has arrived. The price query gets null until then, and the
  // hire button in the footer is missing.
  const cotacao = quotetion.data && cotacaoFrom(detail, quotetion.data);
  const proposal = useAnswer(proposalRequest, cotacao ?? null);

  // The conditions run in order and stop at the first one that fails: no quote, then a gate that
  // isn't passed. The flow resumes at the chassis step, with the car's name for display.
  const hire = async () =>
    cotacao &&
    (await passGate(KovNavigation.navigation?.navigate)) &&
    autoSale.flow.resume('AutoChassisScreen', { cotacao, carName: detail.dadosVeiculo?.textoVeiculo }, navigation);
  return (
    <ScreenContainer header="Seguro Auto" footer={cotacao && <Button label="CONTRATAR" onPress={hire} />}>
      <Loaded query={quotetion}>
        {(quote) => (
          <>
            <Figures sections={proposalSections(detail, quote, proposal.data?.formaPagamento)} />
            {/* If the price can't be loaded, the rest is still shown. */}
            {proposal.error && <NotLoaded what="o preço" />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * The list and the detail each hold a part of the identity. A missing product version becomes 0,
 * so the field is a number in later requests.
 */
export const cotacaoFrom = (detail: StartedQuote, { numeroCotacaoSeguradora, cotacaoSeguro }: QuoteDetail): Cotacao => ({
  numeroSequencialCotacao: detail.numeroSequencialCotacaoLista,
  numeroCotacaoSeguradora,
  codigoVersao: cotacaoSeguro.dadoResposta.numeroVersaoProdutoSeguradora ?? 0,
});

/**
 * A missing payment just leaves out the price row, and missing guarantees give an empty section,
 * so there are three sections in either case.
 */
export function proposalSections(
  { dadosVeiculo }: StartedQuote,
  { cotacaoSeguro, coberturas }: QuoteDetail,
  payment?: PaymentSummary,
): FigureSection[] {
  // Ten instalments of 150 with a total of 1500 read "10x R$ 150,00", with R$ 1.500,00 as the
  // value.
  const price = payment && {
    label: `${payment.codigoParcela}x ${inReais(payment.valorParcela)}`,
    value: inReais(payment.valorPremioTotal),
    description: `${payment.textoTipoCobranca} • s/ juros`,
  };
  // The fallbacks cover a quote without vehicle data: the title row reads "Seguro auto", and
  // trimming turns "Franquia " into "Franquia".
  return [
    {
      title: cotacaoSeguro.dadoResposta.textoCodigoOfertaCoberturaSeguro,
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
