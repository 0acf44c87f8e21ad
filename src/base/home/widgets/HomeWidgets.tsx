import { useEffect, useState } from 'react';
import { KovPerformance } from '@/core/analytics';
import { areBundlesAsked, askBundles } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { InTurn } from '@/journeys/lists/InTurn';
import { type Widget, WidgetContent } from '@/journeys/widget';
import { binder, isUsable } from './binder';
import { HomeWidget } from './HomeWidget';
import { useSeenUntil } from './seen';
import { useArrangement } from './useArrangement';

const performance = KovPerformance.getInstance();
const traceOf = (id: string) => `HOME_${id.toUpperCase()}_OPEN`;

/** Draws the widgets for the account in use, and measures how long each takes. */
export function HomeWidgets({ navigation }: { navigation: Navigation }) {
  const arrangement = useArrangement();
  const [, setKnown] = useState(areBundlesAsked);
  // This tells for whom the widgets' screens are. Nearly all customers can use all of theirs, so don't wait for it.
  useEffect(() => void askBundles().then(() => setKnown(true)), []);

  useEffect(() => {
    for (const { identifier } of arrangement) performance.startTrace(traceOf(identifier));
  }, [arrangement]);
  return (
    <InTurn>
      {arrangement.filter(isUsable).map(({ identifier }) => {
        const bring = binder[identifier]?.load;
        return bring && <BoundWidget key={identifier} id={identifier} bring={bring} navigation={navigation} />;
      })}
    </InTurn>
  );
}

function BoundWidget({ id, bring, navigation }: { id: string; bring(): Promise<Widget>; navigation: Navigation }) {
  const seenUntil = useSeenUntil();
  const code = useAskedOnce(bring);
  const onDone = () => performance.stopTrace(traceOf(id));
  return (
    <WidgetContent query={code}>
      {(widget) => <HomeWidget widget={widget} navigation={navigation} seenUntil={seenUntil} onDone={onDone} />}
    </WidgetContent>
  );
}
