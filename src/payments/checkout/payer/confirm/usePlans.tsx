/*
 * Keeps the chosen instalments of a payment and builds the row and the list for changing them. The
 * caller places both and must attach `scrollRef` to its scroll view, which follows the list as it
 * opens and closes.
 */
import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useChosen } from '@/journeys/asking/useChosen';
import { CardPlans, planTerms, planTitle } from '@/journeys/source';
import type { SolicitationValues } from '../operations';
import { plansOf } from '../values';

/**
 * With one or two plans the screen stays where it is, with three to five it scrolls to the end,
 * and from six on it stops at the offset, so that the start of a long list isn't passed.
 */
const MIN_SCREEN_SCROLL = 2;
const MAX_SCREEN_SCROLL = 5;
const PLANS_OFFSET = 430;

/** The choice of instalments. Returns a row with the current choice, and the options that appear when it is pressed. */
export function usePlans(values?: SolicitationValues) {
  const plans = values ? plansOf(values) : [];
  const [plan, choose] = useChosen(plans, ({ count }) => String(count));
  const [isOpen, setOpen] = useState(false);
  const scrollRef = useRef<ScrollView>(null);

  // It scrolls after rendering, when the opened list already takes up space. `plans` may be a new
  // array on each render, so the effect depends on its length.
  useEffect(() => {
    if (!isOpen) scrollRef.current?.scrollTo({ y: 0 });
    else if (plans.length > MAX_SCREEN_SCROLL) scrollRef.current?.scrollTo({ y: PLANS_OFFSET });
    else if (plans.length > MIN_SCREEN_SCROLL) scrollRef.current?.scrollToEnd();
  }, [isOpen, plans.length]);

  // A single plan that is already chosen leaves nothing to open, so the row can't be pressed.
  const hasChoice = plans.length > 1 || !plan;
  const line = plans.length > 0 && (
    <NavigationLine
      debounceTime={0}
      accessibilityState={{ expanded: isOpen }}
      label={plan ? planTitle(plan) : 'Escolha as parcelas'}
      description={plan && planTerms(plan).replace('\n', ' · ')}
      prefixIconProps={{ name: 'calendar-dollar' }}
      accessibilityHint="Escolher as parcelas"
      onPress={hasChoice ? () => setOpen(!isOpen) : undefined}
    />
  );
  const options = isOpen && (
    <CardPlans
      plans={plans}
      chosen={plan}
      onChange={(chosen) => {
        choose(String(chosen.count));
        setOpen(false);
      }}
    />
  );
  // Without any plans nothing is missing, and the payment needn't wait for a choice.
  return { plan, isMissing: plans.length > 0 && !plan, line, options, scrollRef };
}
