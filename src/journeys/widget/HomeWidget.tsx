import { useQuery } from '@tanstack/react-query';
import { Fragment, useEffect, useRef, useState } from 'react';
import { View as Block } from 'react-native';
import { EventBus, LIRRA_CONSTANTS, lazyWrapper } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import type { Widget } from './defineWidget';
import { WidgetContent } from './WidgetContent';
import { WidgetHeader } from './WidgetHeader';

/** The data of all widgets is kept under this key. */
export const WIDGETS = 'home widgets';

interface Props {
  widget: Widget;
  navigation: Navigation;
  /** How far down the customer has looked. It loads when that reaches its place. */
  seenUntil: number;
  /** Hears once that the first load has ended, well or not, or that there is nothing to load. */
  onDone(id: string): void;
}

export function HomeWidget({ widget, navigation, seenUntil, onDone }: Props) {
  const { id, title, actions, load, isEmpty, isRow, view: View } = widget;
  const [isAvailable] = useState(() => widget.available?.() !== false);
  const [top, setTop] = useState(Number.POSITIVE_INFINITY);
  const isTurn = useTurn(top < seenUntil);
  const query = useQuery(
    // The query layer wants a value also where there is nothing to load.
    { queryKey: [WIDGETS, id], queryFn: async () => (await load?.()) ?? null, enabled: isTurn },
    queryClient,
  );
  const { isFetched, refetch } = query;
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.LOAD_WIDGET_DATA + id, widget, () => void refetch()), [id, widget, refetch]);
  useOnce(!isAvailable || isFetched, () => onDone(id));
  if (!isAvailable || (query.data !== undefined && isEmpty?.(query.data))) return null;

  const Frame = isRow ? Fragment : Card;
  return (
    <Block style={block} onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}>
      <Frame>
        {title && (
          <WidgetHeader
            title={title}
            actions={typeof actions === 'function' ? actions(query.data) : actions}
            navigation={navigation}
          />
        )}
        <WidgetContent query={query}>{(data) => <View data={data} navigation={navigation} />}</WidgetContent>
      </Frame>
    </Block>
  );
}

const block = { gap: 12 };

/** True from when the widget is seen, unless the home lies behind something that the customer wanted first. */
function useTurn(isSeen: boolean): boolean {
  const [isTurn, setTurn] = useState(false);
  useEffect(() => {
    if (isSeen && !isTurn) return lazyWrapper(() => setTurn(true), 'HomeLazyMode');
  }, [isSeen, isTurn]);
  return isTurn;
}

function useOnce(isTime: boolean, act: () => void) {
  const isDone = useRef(false);
  useEffect(() => {
    if (!isTime || isDone.current) return;
    isDone.current = true;
    act();
  });
}
