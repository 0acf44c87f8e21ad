import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useWindowDimensions } from 'react-native';
import type { Direction } from './directions';
import { nextRows, type Span } from './nextRows';
import { createPlaces } from './places';

export interface NearRows {
  count: number;
  direction: Direction;
  /** The list's scrolling element. If it is as long as its rows, the page around it scrolls instead. */
  frame: RefObject<Element | null>;
  firstRow?: number;
  /** Called with the number of screens that are left below the visible part. */
  onLook?(screensLeft: number): void;
}

export interface Target {
  row: number;
  animated?: boolean;
  /** 0 aligns the row with the start of the frame, 1 with its end. */
  viewPosition?: number;
  viewOffset?: number;
}

/** How many further rows are drawn per frame. More would make scrolling jerky. */
const AHEAD = 1;
/**
 * Most lists don't fill the screen. The first render draws rows for this share of it, and any missing ones follow in the same
 * frame.
 */
const FIRST_SHARE = 0.55;

/** Decides which rows are near the screen, by following the scroll position in a browser. */
export function useNearRows({ count, direction, frame, firstRow = 0, onLook }: NearRows) {
  const { forward, size, edge, scroll } = direction;
  // In tests nothing has a size, so assume a normal screen.
  const screen = useWindowDimensions()[size] || 800;
  const holder = useRef<HTMLDivElement>(null);
  const scroller = useRef<Element>(null);
  const target = useRef<Target>(firstRow ? { row: firstRow, animated: false } : null);
  const [places] = useState(createPlaces);
  const [drawn, setDrawn] = useState<Span>(() => ({
    first: firstRow,
    end: firstRow + places.rowAt(screen * FIRST_SHARE, count) + 1,
  }));

  /** How far the start of the rows has been scrolled out of view. */
  function position() {
    // On the first render the frame isn't known yet. The window is good enough, since it cuts the rows off at the same place.
    const outer = (scroller.current ?? frame.current ?? document.documentElement).getBoundingClientRect();
    const own = holder.current?.getBoundingClientRect();
    return own ? (outer[edge] - own[edge]) * forward : 0;
  }

  const drawnRows = () => [...(holder.current?.querySelectorAll<HTMLElement>(':scope > [data-row]') ?? [])];

  function measure() {
    const sizes = drawnRows().map((row) => [Number(row.dataset.row), row.getBoundingClientRect()[size]] as const);
    // On a hidden screen all rows measure 0, which must not be stored.
    if (sizes.some(([, measured]) => measured > 0)) places.measure(new Map(sizes));
  }

  /** Scrolls to the wanted row. If it isn't drawn yet, scrolls to its estimated position first. */
  function approach() {
    if (!target.current || !frame.current) return;
    const { row, animated = true, viewPosition = 0, viewOffset = 0 } = target.current;
    const place = drawnRows()
      .find(({ dataset }) => dataset.row === String(row))
      ?.getBoundingClientRect();
    if (!place) {
      frame.current.scrollBy({ [scroll]: (places.startOf(row) - position()) * forward, behavior: 'instant' });
      return;
    }
    target.current = null;
    const space = frame.current.getBoundingClientRect();
    const before = (space[size] - place[size]) * viewPosition + viewOffset;
    frame.current.scrollBy({
      [scroll]: place[edge] - space[edge] - before * forward,
      behavior: animated ? 'smooth' : 'instant',
    });
  }

  const look = useEffectEvent((ahead: number, start = position()) => {
    const shown = { first: places.rowAt(start, count), end: places.rowAt(start + screen, count) + 1 };
    const next = nextRows(drawn, shown, count, ahead);
    if (next.first !== drawn.first || next.end !== drawn.end) setDrawn(next);
  });
  const tell = useEffectEvent((start = position()) => onLook?.((places.startOf(count) - start) / screen - 1));

  useLayoutEffect(() => {
    measure();
    look(0);
  }, [count, screen, direction]);

  // Reading positions forces the browser to lay out the page, so only do it when necessary.
  useLayoutEffect(() => {
    if (target.current) approach();
  });

  useEffect(() => {
    tell();
  }, [count]);

  useEffect(() => {
    if (!places.isMeasured()) return;
    const timer = setTimeout(() => look(AHEAD), 50);
    return () => clearTimeout(timer);
  }, [count, drawn]);

  useEffect(() => {
    function follow({ target: moved }: Event) {
      if (!(moved instanceof Element) || !moved.contains(holder.current)) return;
      scroller.current = moved;
      const start = position();
      // Rendered synchronously, so that no empty space becomes visible.
      flushSync(() => look(AHEAD, start));
      tell(start);
    }
    // A row was larger than estimated, or the customer has expanded it.
    const resized = new ResizeObserver(() => {
      measure();
      look(0);
    });
    if (holder.current) resized.observe(holder.current);
    document.addEventListener('scroll', follow, { capture: true, passive: true });
    return () => {
      document.removeEventListener('scroll', follow, { capture: true });
      resized.disconnect();
    };
  }, []);

  return {
    holder,
    places,
    drawn: { first: Math.min(drawn.first, count), end: Math.min(drawn.end, count) },
    scrollTo(wanted: Target) {
      target.current = wanted;
      approach();
    },
  };
}
