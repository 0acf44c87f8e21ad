import { useEffect, useRef, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { useWidgetData, type Widget, WidgetPlace } from '@/journeys/widget';
import { lazyWrapper } from './lazy';

interface Props {
  widget: Widget;
  navigation: Navigation;
  /** How far the customer has scrolled. The widget starts to load when it becomes visible. */
  seenUntil: number;
  /** Called once, when the first load has ended or if there is nothing to load. */
  onDone(id: string): void;
}

export function HomeWidget({ widget, navigation, seenUntil, onDone }: Props) {
  const { id } = widget;
  const [isAvailable] = useState(() => widget.available?.() !== false);
  const [top, setTop] = useState(Number.POSITIVE_INFINITY);
  const query = useWidgetData(widget, useTurn(top < seenUntil));
  const { data, error, refetch } = query;
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.LOAD_WIDGET_DATA + id, widget, () => void refetch()), [id, widget, refetch]);
  useOnce(!isAvailable || data !== undefined || error !== null, () => onDone(id));
  // Without a title, customers wouldn't know what couldn't be loaded. These are only the bank's banners.
  if (!isAvailable || (error && !widget.title)) return null;
  return (
    <WidgetPlace
      widget={widget}
      query={query}
      navigation={navigation}
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
    />
  );
}

/** True as soon as the widget is visible. It waits while another screen covers the home. */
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
