import { useEffect } from 'react';
import { KovPerformance } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { InTurn } from '@/journeys/lists/InTurn';
import { HomeWidget } from '@/journeys/widget';
import { binder } from './binder';
import { useSeenUntil } from './seen';
import { useArrangement } from './useArrangement';

const performance = KovPerformance.getInstance();
const traceOf = (id: string) => `HOME_${id.toUpperCase()}_OPEN`;

/** The widgets of the account in use. How long each takes is measured. */
export function HomeWidgets({ navigation }: { navigation: Navigation }) {
  const arrangement = useArrangement();
  const seenUntil = useSeenUntil();
  useEffect(() => {
    for (const { identifier } of arrangement) performance.startTrace(traceOf(identifier));
  }, [arrangement]);
  return (
    <InTurn>
      {arrangement.map(({ identifier }) => {
        const widget = binder[identifier];
        const onDone = () => performance.stopTrace(traceOf(identifier));
        return (
          widget && <HomeWidget key={identifier} widget={widget} navigation={navigation} seenUntil={seenUntil} onDone={onDone} />
        );
      })}
    </InTurn>
  );
}
