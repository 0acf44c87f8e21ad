import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardPlans, planTerms, planTitle } from '@/journeys/source';
import type { SolicitationValues } from '../operations';
import { plansOf } from '../values';

const MIN_SCREEN_SCROLL = 2;
const MAX_SCREEN_SCROLL = 5;
const PLANS_OFFSET = 430;

/** The choice of instalments. Returns a row with the current choice, and the options that appear when it is pressed. */
export function usePlans(values?: SolicitationValues) {
  const plans = values ? plansOf(values) : [];
  const [count, setCount] = useState<number>();
  const [isOpen, setOpen] = useState(false);
  const scrollRef = useRef<ScrollView>(null);
  const plan = plans.find((each) => each.count === count) ?? plans.at(0);

  useEffect(() => {
    if (!isOpen) scrollRef.current?.scrollTo({ y: 0 });
    else if (plans.length > MAX_SCREEN_SCROLL) scrollRef.current?.scrollTo({ y: PLANS_OFFSET });
    else if (plans.length > MIN_SCREEN_SCROLL) scrollRef.current?.scrollToEnd();
  }, [isOpen, plans.length]);

  const line = plan && (
    <NavigationLine
      debounceTime={0}
      accessibilityState={{ expanded: isOpen }}
      chevron={plans.length > 1}
      label={planTitle(plan)}
      description={planTerms(plan).replace('\n', ' · ')}
      prefixIconProps={{ name: 'calendar-dollar' }}
      accessibilityHint="Escolher as parcelas"
      onPress={plans.length > 1 ? () => setOpen(!isOpen) : undefined}
    />
  );
  const options = isOpen && (
    <CardPlans
      plans={plans}
      chosen={plan}
      onChange={(chosen) => {
        setCount(chosen.count);
        setOpen(false);
      }}
    />
  );
  return { plan, line, options, scrollRef };
}
