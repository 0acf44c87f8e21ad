import { useEffect, useState } from 'react';
import { inReais } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { inTurn } from '@/journeys/task/inTurn';
import { Figures } from '../../kit/Figures';
import { sendAdjustEvent } from '../../kit/tags';
import { defaultOffer, OfferCards } from '../../quote/offers/OfferCards';
import { useSimulation } from '../../quote/offers/useSimulation';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { mustHave, useQuote } from '../../quote/quote';
import { type AutoDraft, cotacaoOf, quoteKeyOf, tagsSegAuto } from '../draft';
import { changeProposalRequest, proposalRequest } from '../operations';
import type { WirePlan } from '../records';
import { planSections, tellExecution } from './plans';

/** In the order of the plans. */
const PLAN_TAGS = [tagsSegAuto.KovSegAutoBTMAutoLeve, tagsSegAuto.KovSegAutoBTMAutoPleno, tagsSegAuto.KovSegAutoBTMAutoTotal];

const askToGoBack = () =>
  ask({
    title: 'Quer voltar ao condutor?',
    text: 'Os preços serão calculados de novo.',
    yes: 'Voltar',
    no: 'Continuar aqui',
  });

export default function AutoCoveragesScreen(props: FlowProps) {
  const quote = useQuote<AutoDraft>(props);
  const cotacoes = mustHave(quote.draft.cotacoes, 'the plans');
  const { listaCotacao: plans } = cotacoes;

  // The insurer sells the plan that it has heard of last.
  const [takeTurn] = useState(inTurn);
  async function moveProposal(plan: WirePlan) {
    await takeTurn(() =>
      changeProposalRequest({
        ...quoteKeyOf(quote.draft),
        numeroCotacaoSeguradoraOferta: plan.numeroCotacaoSeguradora,
        codigoOfertaCoberturaSeguro: plan.codigoTipoPlano,
      }),
    );
    return proposalRequest(cotacaoOf(quote.draft));
  }
  // After a failure, the insurer may have changed the plan or not. So the earlier one only returns if the customer chooses it.
  const { choice, change, query, isCurrent } = useSimulation(mustHave(defaultOffer(plans), 'a plan'), moveProposal, {
    keepsFailed: true,
  });
  useBack(async () => (await askToGoBack()) && props.navigation.goBack());

  // biome-ignore lint/correctness/useExhaustiveDependencies: reports the preselected plan once
  useEffect(() => sendAdjustEvent(PLAN_TAGS[plans.indexOf(choice)]), []);
  const hasLoaded = query.data !== undefined;
  useEffect(() => {
    if (hasLoaded) tellExecution(cotacoes);
  }, [hasLoaded, cotacoes]);

  const offers = plans.map(({ numeroCotacaoSeguradora, textoDescricaoPlano, valorPremioTotal }) => ({
    id: numeroCotacaoSeguradora,
    label: textoDescricaoPlano,
    value: inReais(valorPremioTotal),
    unit: 'Valor total',
  }));
  const select = (id: string) => {
    const plan = plans.find(({ numeroCotacaoSeguradora }) => numeroCotacaoSeguradora === id);
    // A copy is a new choice. Otherwise, customers who return to a plan could continue before the insurer has heard of it.
    if (plan) change({ ...plan });
  };
  return (
    <QuoteScreen
      quote={quote}
      title="Qual a melhor proteção para o seu carro?"
      next={{ disabled: !isCurrent, onPress: () => quote.next({ plan: choice }) }}
    >
      <OfferCards offers={offers} selectedId={choice.numeroCotacaoSeguradora} tags={PLAN_TAGS} onSelect={select} />
      {/* Hides the figures until those of the selected plan have loaded. */}
      <Loaded query={{ ...query, data: isCurrent ? query.data : undefined }} what="os detalhes deste plano">
        {(proposal) => <Figures sections={planSections(choice, proposal)} />}
      </Loaded>
    </QuoteScreen>
  );
}
