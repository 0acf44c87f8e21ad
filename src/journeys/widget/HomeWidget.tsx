import { useEffect, useRef, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS, lazyWrapper } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import type { Widget } from './defineWidget';
import { useWidgetData, WidgetPlace } from './WidgetPlace';

/** The data of all widgets of the home is kept under this key. */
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
  const { id } = widget;
  const [isAvailable] = useState(() => widget.available?.() !== false);
  const [top, setTop] = useState(Number.POSITIVE_INFINITY);
  const query = useWidgetData(WIDGETS, widget, useTurn(top < seenUntil));
  const { isFetched, refetch } = query;
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.LOAD_WIDGET_DATA + id, widget, () => void refetch()), [id, widget, refetch]);
  useOnce(!isAvailable || isFetched, () => onDone(id));
  if (!isAvailable) return null;
  return <WidgetPlace {...{ widget, query, navigation }} onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)} />;
}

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
