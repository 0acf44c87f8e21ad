/** If the mouse moves less than this, it's a click. */
const DRAG_DISTANCE = 6;

function sidewaysScrollerOf(element: Element | null): HTMLElement | undefined {
  if (!element || element.matches('input, textarea')) return undefined;
  const scrolls = element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);
  return scrolls ? (element as HTMLElement) : sidewaysScrollerOf(element.parentElement);
}

function turnStops({ style, dataset }: HTMLElement, isOn: boolean) {
  dataset.stops ??= style.scrollSnapType;
  style.scrollSnapType = isOn ? dataset.stops : 'none';
}

/** Lets customers drag carousels and other rows that scroll sideways with the mouse, like with a finger. */
export function dragToScroll() {
  window.addEventListener('pointerdown', (down) => {
    const scroller = down.pointerType === 'mouse' && down.button === 0 && sidewaysScrollerOf(down.target as Element);
    if (scroller) follow(scroller, down.clientX);
  });
}

function follow(scroller: HTMLElement, startX: number) {
  const start = scroller.scrollLeft;
  const drag = new AbortController();
  const { signal } = drag;
  let isDragging = false;

  function move({ clientX }: PointerEvent) {
    isDragging ||= Math.abs(clientX - startX) > DRAG_DISTANCE;
    if (!isDragging) return;
    turnStops(scroller, false);
    scroller.scrollLeft = start + startX - clientX;
    getSelection()?.removeAllRanges();
  }

  function release() {
    // Wait until the click that follows the release has been ignored. It would press the card that was dragged.
    setTimeout(() => drag.abort());
    if (isDragging) settle(scroller, start);
  }

  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  window.addEventListener('pointercancel', release, { signal });
  window.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  window.addEventListener('click', (event) => isDragging && event.stopPropagation(), { signal, capture: true });
}

/** Scrolls on to the next item in the direction of the drag, if the row has scroll snapping. */
function settle(scroller: HTMLElement, start: number) {
  const released = scroller.scrollLeft;
  // With snapping turned on again, scrolling from the start shows where the browser would stop. Nothing is drawn in between.
  turnStops(scroller, true);
  scroller.scrollLeft = start;
  scroller.scrollBy(released - start, 0);
  const end = scroller.scrollLeft;
  if (Math.abs(end - released) < 1) return;
  turnStops(scroller, false);
  scroller.scrollLeft = released;
  scroller.scroll({ left: end, behavior: 'smooth' }); // React Native replaces `scrollTo`
  const arrived = new AbortController();
  scroller.addEventListener(
    'scroll',
    () => {
      if (Math.abs(scroller.scrollLeft - end) >= 1) return;
      turnStops(scroller, true);
      arrived.abort();
    },
    arrived,
  );
}
