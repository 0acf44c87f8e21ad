/*
 * Offers the monthly plans as cards and starts the sale with the chosen one. The yearly variants
 * are loaded along with them, but serve only to work out the ways to pay, which are also handed on
 * when the customer continues. Buying for someone else leaves through a separate link, which opens
 * another screen with the gift flag set. Earlier proposals are loaded independently above the
 * plans, so neither request holds up the other.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { useChosen } from '@/journeys/asking/useChosen';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { LinkLine } from '../../kit/LinkLine';
import { defaultOffer, OfferCards } from '../../quote/offers/OfferCards';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { listProposals } from '../operations';
import { dentalSale } from '../product';
import { filterPendingProposals } from '../proposal/proposal';
import { STATE_TEXTS } from '../proposal/states';
import type { DentalPlan } from '../records';
import { goOnWith, priceOf, waysToPay } from './chosen';
import { PlanContent } from './PlanContent';
import { PLAN_TAGS } from './plans';
import { askForPlans, usePlans } from './usePlans';

/**
 * Cards, tags and the selection must all refer to the same plan, and the cards need its code as
 * text.
 */
const idOf = ({ codigoItemComercializacaoLista }: DentalPlan) => String(codigoItemComercializacaoLista);

export const askAhead = askForPlans;

export default function DentalPlansScreen(props: FlowProps) {
  const quote = useQuote(props, { sale: dentalSale });
  const query = usePlans();
  // Until the plans arrive both lists are empty, so there are no offers and no button to continue.
  const { data: plans = { monthly: [], yearly: [] } } = query;
  const { monthly } = plans;
  const [plan, choose] = useChosen(monthly, idOf, { suggested: defaultOffer(monthly) });
  useBack(quote.close);

  // One card for each monthly plan. Its price is based on all the ways to pay for that plan, not
  // just the monthly one.
  const offers = monthly.map((each) => ({
    id: idOf(each),
    label: each.textoItemComercializacaoLista,
    description: each.cardText,
    ...priceOf(waysToPay(each, plans)),
  }));
  // Continuing needs both a loaded list and a chosen plan. The tags are matched to the offers by
  // position, so a plan without a tag gets an empty text instead of being skipped, which would
  // shift the tags after it.
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title="Qual plano combina com o seu sorriso?"
      next={monthly.length > 0 && { disabled: !plan, onPress: () => plan && goOnWith(quote, waysToPay(plan, plans), false) }}
    >
      <PendingProposals navigation={props.navigation} />
      <Loaded query={query}>
        {() => (
          <>
            <OfferCards
              offers={offers}
              selectedId={plan && idOf(plan)}
              tags={monthly.map((each) => PLAN_TAGS[each.codigoItemComercializacaoLista] ?? '')}
              onSelect={choose}
            />
            {plan && (
              <>
                <CardRows>
                  <LinkLine
                    icon="rewards-gift"
                    label="Contratar para outra pessoa"
                    description="Você paga, e ela usa o plano"
                    onPress={() =>
                      quote.show('DentalSinglePlanScreen', { planGroupCode: plan.codigoProdutoOdontologico, isGift: true })
                    }
                  />
                </CardRows>
                <PlanContent plan={plan} />
              </>
            )}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}

/** Earlier proposals that still need the customer's attention. If they can't be loaded, nothing is shown. */
function PendingProposals({ navigation }: { navigation: Navigation }) {
  // Asks for all proposals, not just those that can still be signed, and lets
  // filterPendingProposals pick the ones to show. The empty default covers both loading and
  // failure.
  const { data = [] } = useAnswer(listProposals, { indicadorEmAberto: false }, { select: filterPendingProposals });
  // The list calls the number numeroCotacaoLista, while the proposal screen expects numeroCotacao,
  // so it is renamed here.
  return (
    <CardRows>
      {data.map(({ numeroCotacaoLista: numeroCotacao, codigoEstadoPropostaLista }) => (
        <LinkLine
          key={numeroCotacao}
          icon="ui-clock"
          label={`Proposta ${numeroCotacao}`}
          description={STATE_TEXTS[codigoEstadoPropostaLista]}
          onPress={() => navigation.navigate('DentalProposalScreen', { numeroCotacao })}
        />
      ))}
    </CardRows>
  );
}
