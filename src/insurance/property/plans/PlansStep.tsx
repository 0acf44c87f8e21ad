/*
 * Lets the customer choose a plan, a term and a gift within a property quote. `loadPlans` fetches
 * the plans, sorts them and adds prices; the screen then works out the current plan from that list
 * and the quote's draft. The draft is the shared state: the handlers write to it with `change`,
 * and the next render derives cards, term, gift and packages again. A new term goes to the insurer
 * before it enters the draft.
 */
import { type ReactNode, useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { ScreenFor } from '@/core/navigation';
import { keyedBy, type Question, useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import type { WhenEmpty } from '@/journeys/pages/emptiness';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import { sendAdjustEvent } from '../../kit/tags';
import { OfferCards } from '../../quote/offers/OfferCards';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { locatorOf, type PropertyDraft, referencesOf } from '../draft';
import type { PropertyOperations } from '../operations';
import type { Locator, WirePlan } from '../records';
import { BenefitChoice } from './BenefitChoice';
import {
  type AssistancePackage,
  chosenPlan,
  computeTotalPlanDiff,
  type Plan,
  plansIn,
  type SaveValidity,
  saveValidity,
  totalPlan,
  withPrices,
  writeYears,
  yearsOf,
} from './plans';

interface PlanSource {
  operations: PropertyOperations;
  /** For products that load their plans in a different way. */
  listPlans?: Question<Locator, WirePlan[]>;
}

/**
 * The key holds the quote's locator and the insured object, but not the plan or term. Pricing gets
 * `draft.plan` because the order of requests matters: with plan 2 of three chosen, 1 and 3 are
 * priced together and 2 after them, so that 2 stays selected at the insurer.
 */
const loadPlans = keyedBy(
  ({ draft }: PlanSource & { draft: PropertyDraft }) => [locatorOf(draft), draft.currentInsuredObject],
  async ({ operations, listPlans = operations.consultUnifiedPlans, draft }) =>
    withPrices(plansIn(await listPlans(locatorOf(draft))), (plan) => operations.pricePlan(referencesOf(draft, plan)), draft.plan),
);

interface Props extends FlowProps, PlanSource {
  title: string;
  /** The route for `CoversStep`. */
  coversScreen: ScreenFor<{ flow: string }>;
  /** Analytics tokens for choosing each plan, in the plans' order. */
  tags?: string[];
  /**
   * Sent by the shortcut to the most complete plan, before that plan's own entry in `tags`.
   */
  totalPlanTag?: string;
  /**
   * Called with the plan on screen and the new term already in the draft it receives.
   */
  saveTerm?: SaveValidity;
  /** The gift can also be sent to the customer's correspondence address. */
  asksBenefitAddress?: boolean;
  /** Shown if there are no plans. */
  empty?: WhenEmpty;
  /** Shown below everything that belongs to the chosen plan. */
  children?: ReactNode;
}

/** The choice of plan, term and gift. Also shows what the most complete plan offers in addition. */
export function PlansStep({
  operations,
  listPlans,
  title,
  coversScreen,
  tags,
  totalPlanTag,
  saveTerm = saveValidity,
  asksBenefitAddress,
  empty,
  children,
  ...props
}: Props) {
  const quote = useQuote<PropertyDraft>(props);
  const { draft, change } = quote;
  const scroll = useRef<ScrollView>(null);
  const query = useAnswer(loadPlans, { operations, listPlans, draft });
  // If reloading has failed after a change, the old prices are wrong, so none are shown.
  const error = query.error ?? query.reloadError;
  // Without plans, `plan` and `total` are undefined as well, so an error also takes away the next
  // button.
  const plans = error ? undefined : query.data;
  // This can be a default that `draft.plan` doesn't hold yet, which is why the handlers below pass
  // `plan` on explicitly. If the draft's plan is no longer offered, nothing is selected and the
  // customer has to choose again.
  const plan = chosenPlan(plans ?? [], draft.plan);
  const total = totalPlan(plans ?? []);

  function select(id: string) {
    const place = plans?.findIndex((each) => each.id === id) ?? -1;
    sendAdjustEvent(tags?.[place]);
    // Gifts belong to a plan, so the old choice is dropped and `premiumBenefit` falls back to the
    // new plan's first gift.
    change({ plan: plans?.[place], benefit: undefined });
  }

  function showTotalPlan({ id }: Plan) {
    sendAdjustEvent(totalPlanTag);
    select(id);
    // The button is below the cards, so the newly selected card could be out of view.
    scroll.current?.scrollTo({ y: 0 });
  }

  async function changeTerm(term: number) {
    // `saveTerm` resolves to nothing, so `then` supplies the true value that the condition below
    // needs. If saving fails, the draft keeps its old term.
    const save = () => saveTerm(operations, { ...draft, plan, term }).then(() => true);
    if (await run(save)) change({ term });
  }

  function openCovers() {
    change({ plan });
    quote.show(coversScreen);
  }

  // A plan that isn't sold for the draft's term shows its own first one: with term 3 and a plan
  // for 1 or 2 years, the unit says one year.
  const offers = plans?.map((each) => ({
    id: each.id,
    label: each.name,
    value: each.price === undefined ? 'Indisponível' : inReais(each.price),
    unit: `Por ${writeYears(yearsOf(each, draft.term))}`,
  }));
  return (
    <QuoteScreen
      quote={quote}
      scrollRef={scroll}
      title={title}
      next={plan && { disabled: query.isFetching, onPress: () => quote.next({ plan }) }}
    >
      <Loaded query={{ data: offers, error, refetch: query.refetch }} empty={empty}>
        {(cards) => (
          <>
            <OfferCards offers={cards} selectedId={plan?.id} isStale={query.isFetching} onSelect={select} />
            {plan && (
              <>
                <CardRows>
                  <LinkLine icon="ui-edit" label="Ver e ajustar coberturas" onPress={openCovers} />
                </CardRows>
                <TermChoice plan={plan} term={draft.term} onChange={changeTerm} />
                <BenefitChoice plan={plan} quote={quote} asksAddress={asksBenefitAddress} />
                <Packages title="Assistências deste plano" packages={plan.assistancePackages} />
                <Packages
                  title={`O plano ${plans?.at(-1)?.name} também tem`}
                  packages={computeTotalPlanDiff(plans ?? [], plan)}
                />
                {total && total !== plan && (
                  <Button label={`Ver plano ${total.name}`} kind="secondary" onPress={() => showTotalPlan(total)} />
                )}
                {children}
              </>
            )}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}

/**
 * The comparison yields false for an empty list, which React skips; a bare length would yield 0,
 * which React Native can't render outside a text. The additional packages are empty once the last
 * plan is chosen.
 */
const Packages = ({ title, packages }: { title: string; packages: AssistancePackage[] }) =>
  packages.length > 0 && <Figures sections={[{ title, rows: packages.map(({ name }) => ({ label: name })) }]} />;

interface TermChoiceProps {
  plan: Plan;
  term?: number;
  onChange(term: number): void;
}

/** The number of years to buy at once. */
function TermChoice({ plan, term, onChange }: TermChoiceProps) {
  // Plans without a periodicity arrive here with no terms at all.
  if (plan.terms.length < 2) return null;
  // A discount of 0 gets no description, just like a missing one.
  const options = plan.terms.map(({ years, discount }) => ({
    id: String(years),
    label: writeYears(years),
    description: discount ? `${discount}% de desconto` : undefined,
  }));
  // The group works with string ids, so 2 years becomes "2" and is turned back into a number on
  // selection.
  return (
    <RadioButtonGroup
      label="Por quanto tempo?"
      options={options}
      selectedId={String(yearsOf(plan, term))}
      onSelect={(years) => onChange(Number(years))}
    />
  );
}
