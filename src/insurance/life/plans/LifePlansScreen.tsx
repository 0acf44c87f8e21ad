/*
 * Lets the customer choose a plan and an amount, simulating again after each change. The choice
 * lives in `useSimulation`, not in the draft, and starts empty so that the insurer suggests both.
 * Tapping a plan, typing an amount and the calculator's result all end in a new choice. Only going
 * on hands the plan and the client's data to the quote, and this waits until the prices shown
 * match the choice.
 */
import { useEffect } from 'react';
import { passGate } from '@/core/authorisation';
import { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { answerAtHand } from '@/core/query';
import { sortedBy } from '@/core/request';
import { inReais } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { LinkLine } from '../../kit/LinkLine';
import { defaultOffer, OfferCards } from '../../quote/offers/OfferCards';
import { useSimulation } from '../../quote/offers/useSimulation';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import type { LifeDraft } from '../draft';
import { getInfoClient, updatePlans } from '../operations';
import { lifeSale } from '../product';
import type { LifePlan } from '../records';
import { CoverageRows } from './CoverageRows';
import { withinLimits } from './plans';

/**
 * Milliseconds to wait after a valid amount, so that typing doesn't start a simulation for each
 * digit.
 */
const TYPING_PAUSE = 500;
type Params = Pick<LifeDraft, 'isOffered'>;
const start = { sale: lifeSale, draftOf: ({ isOffered }: Params): LifeDraft => ({ isOffered }) };

/** Until the customer chooses, the insurer's suggestion is used. */
type Choice = { codigoPlano?: number; valorCapital?: number };

/**
 * The client's data and the plans are needed together, so the page shows neither until both are
 * there. An empty list is turned into an error, which spares the page a state without offers.
 */
async function simulate(choice: Choice) {
  const [infoClient, plans] = await Promise.all([answerAtHand(getInfoClient), updatePlans(choice)]);
  if (plans.length === 0) throw new KovError('Não há planos de seguro de vida para você no momento.', { nothingDone: true });
  return { infoClient, plans };
}

export default function LifePlansScreen(props: FlowProps<Params>) {
  const quote = useQuote(props, start);
  const { choice, change, hold, query, isCurrent } = useSimulation({} as Choice, simulate);
  const { infoClient, plans = [] } = query.data ?? {};
  // The plan is looked up by code in the latest answer, so its price and limits are the new ones.
  // If the code is unset or no longer offered, the default offer steps in.
  const plan = plans.find(({ codigoPlano }) => codigoPlano === choice.codigoPlano) ?? defaultOffer(plans);
  // `??` keeps a typed 0 as 0. With `||` the field would jump back to the plan's own amount when
  // it is emptied.
  const amount = choice.valorCapital ?? plan?.valorCapital ?? 0;
  useBack(quote.close);

  // The amount is brought within the new plan's limits: 40,000 taken to a plan that starts at
  // 50,000 becomes 50,000. Nothing happens without a plan.
  const take = (wanted: LifePlan | undefined, capital: number) =>
    wanted && change({ codigoPlano: wanted.codigoPlano, valorCapital: withinLimits(capital, wanted) });

  const { wanted } = quote.draft;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only reacts to a result of the calculator
  useEffect(() => {
    if (!wanted) return;
    // The current plan comes first, so it is kept if it reaches the amount. Say 300,000 is wanted:
    // a current plan up to 200,000 gives way to the first one that reaches 300,000. If none does,
    // the plan with the highest maximum is taken, and the amount is cut to that maximum.
    const fitting = [plan, ...plans].find((each) => each && each.valorCapitalMaximo >= wanted.valorCapital);
    take(fitting ?? sortedBy(plans, 'valorCapitalMaximo').at(-1), wanted.valorCapital);
  }, [wanted]);

  function changeValueCoverage(valorCapital: number) {
    // An unchanged amount would only start a needless simulation.
    if (!plan || valorCapital === amount) return;
    const typed = { codigoPlano: plan.codigoPlano, valorCapital };
    // Comparing the amount with its limited form tells whether it fits. One that doesn't is held
    // without a request: it stays in the field for correction, and the prices count as out of
    // date.
    if (withinLimits(valorCapital, plan) === valorCapital) change(typed, TYPING_PAUSE);
    else hold(typed);
  }

  // Checks first if the phone is authorised to sign, because otherwise eight steps would be in vain.
  const goOn = async () => (await passGate(KovNavigation.navigation?.navigate)) && quote.next({ infoClient, plan });

  // A plan may be priced for another amount than the chosen one, for instance if its limits are
  // lower. The card then names that amount. While a simulation is pending the comparison would
  // mislead, so the usual summary stays.
  const offers = plans.map((each) => ({
    id: String(each.codigoPlano),
    label: each.textoPlano,
    value: inReais(each.valorPremioMensal),
    unit: 'por mês',
    description: isCurrent && each.valorCapital !== amount ? `Para ${inReais(each.valorCapital)} de cobertura` : each.textoResumo,
  }));
  const limits = plan && `De ${inReais(plan.valorCapitalMinimo)} a ${inReais(plan.valorCapitalMaximo)}`;
  // The button is disabled for an amount of 0 and while the prices are out of date, so a plan
  // can't be quoted at a price that belongs to an earlier choice.
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title="Proteja quem conta com você"
      next={plan && { disabled: !isCurrent || !amount, onPress: goOn }}
    >
      <Loaded query={query}>
        {(loaded) =>
          plan && (
            <>
              <MoneyField
                label="Valor da cobertura"
                value={amount}
                hint={limits}
                error={withinLimits(amount, plan) !== amount && `Valor fora dos limites do plano. ${limits}.`}
                onChange={({ value }) => changeValueCoverage(value)}
              />
              <OfferCards
                offers={offers}
                selectedId={String(plan.codigoPlano)}
                isStale={!isCurrent}
                onSelect={(id) =>
                  take(
                    plans.find(({ codigoPlano }) => String(codigoPlano) === id),
                    amount,
                  )
                }
              />
              <CardRows>
                <LinkLine
                  icon="ui-information"
                  label="De quanto eu preciso?"
                  description="Use a calculadora"
                  onPress={() => quote.goTo('LifeCalculatorScreen', { infoClient })}
                />
                <LinkLine
                  icon="ui-phone"
                  label="Prefiro receber uma ligação"
                  onPress={() => props.navigation.navigate('CallScheduleListScreen')}
                />
              </CardRows>
              <CoverageRows
                group={plan}
                codigoItemModalidade={loaded.infoClient.codigoItemModalidade}
                isStale={!isCurrent}
                navigation={props.navigation}
              />
            </>
          )
        }
      </Loaded>
    </QuoteScreen>
  );
}
