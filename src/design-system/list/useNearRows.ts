import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useWindowDimensions } from 'react-native';
import type { Direction } from './directions';
import { nextRows, type Span } from './nextRows';
import { createPlaces } from './places';

export interface NearRows {
  count: number;
  direction: Direction;
  /** The list's own scrolling frame. Where that is as long as its rows, a page around it scrolls instead. */
  frame: RefObject<Element | null>;
  firstRow?: number;
  /** Hears how many screens are left after the one that shows. */
  onLook?(screensLeft: number): void;
}

export interface Target {
  row: number;
  animated?: boolean;
  /** 0 puts the row at the start of the frame, 1 at its end. */
  viewPosition?: number;
  viewOffset?: number;
}

/** Rows drawn in one go beyond those that show. More would make frames long. */
const AHEAD = 1;
/** Few lists have the whole screen. Rows for so much of it are drawn and measured; others that show follow in the same frame. */
const FIRST_SHARE = 0.55;

/** Follows the scrolling in a browser and says which rows of a list are near the screen. */
export function useNearRows({ count, direction, frame, firstRow = 0, onLook }: NearRows) {
  const { forward, size, edge, scroll } = direction;
  // A page that isn't laid out, as in tests, is taken for a usual one.
  const screen = useWindowDimensions()[size] || 800;
  const holder = useRef<HTMLDivElement>(null);
  const scroller = useRef<Element>(null);
  const target = useRef<Target>(firstRow ? { row: firstRow, animated: false } : null);
  const [places] = useState(createPlaces);
  const [drawn, setDrawn] = useState<Span>(() => ({
    first: firstRow,
    end: firstRow + places.rowAt(screen * FIRST_SHARE, count) + 1,
  }));

  /** How far the rows have passed the start of what scrolls. */
  function position() {
    // In the first drawing the frame isn't known yet. The window cuts off the same rows at the end.
    const outer = (scroller.current ?? frame.current ?? document.documentElement).getBoundingClientRect();
    const own = holder.current?.getBoundingClientRect();
    return own ? (outer[edge] - own[edge]) * forward : 0;
  }

  /** The drawn rows; after them comes the empty space for the rest. */
  const drawnRows = () => [...(holder.current?.children ?? [])].slice(0, -1) as HTMLElement[];

  function measure() {
    const sizes = drawnRows().map((row) => [Number(row.dataset.row), row.getBoundingClientRect()[size]] as const);
    // The rows of a hidden screen have no sizes.
    if (sizes.some(([, measured]) => measured > 0)) places.measure(new Map(sizes));
  }

  /** Goes to the wanted row; while that isn't drawn, to about where it will be. */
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

  // Asking the browser for a place makes it lay out the page, so nothing below does without need.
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
      // In this same frame, so that no empty space comes into view.
      flushSync(() => look(AHEAD, start));
      tell(start);
    }
    // A row turned out to be larger than supposed, or grew when somebody opened it.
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
