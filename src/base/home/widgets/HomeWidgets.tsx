import { useEffect } from 'react';
import { KovPerformance } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { InTurn } from '@/journeys/InTurn';
import { HomeWidget } from '@/journeys/widget';
import { binder } from './binder';
import { useArrangement } from './useArrangement';

interface Props {
  navigation: Navigation;
  /** How far down the customer has looked. */
  seenUntil: number;
}

const performance = KovPerformance.getInstance();
const traceOf = (id: string) => `HOME_${id.toUpperCase()}_OPEN`;

/** The widgets of the account in use. How long each takes is measured. */
export function HomeWidgets(props: Props) {
  const arrangement = useArrangement();
  useEffect(() => {
    for (const { identifier } of arrangement) performance.startTrace(traceOf(identifier));
  }, [arrangement]);
  return (
    <InTurn>
      {arrangement.map(({ identifier }) => {
        const widget = binder[identifier];
        const onDone = () => performance.stopTrace(traceOf(identifier));
        return widget && <HomeWidget key={identifier} widget={widget} {...props} onDone={onDone} />;
      })}
    </InTurn>
  );
}
