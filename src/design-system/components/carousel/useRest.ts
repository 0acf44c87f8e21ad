import { useEffect, useRef } from 'react';

const STILL = 100;

/** Calls back when a list has stopped scrolling. Phones and browsers report that differently, or not at all. */
export function useRest(onRest: (offset: number) => void) {
  const latest = useRef(onRest);
  latest.current = onRest;
  const state = useRef({ offset: 0, isHeld: false, timer: undefined as ReturnType<typeof setTimeout> | undefined });

  function watch() {
    const { offset } = state.current;
    state.current.timer = setTimeout(() => {
      if (state.current.isHeld || state.current.offset !== offset) {
        watch();
        return;
      }
      state.current.timer = undefined;
      latest.current(offset);
    }, STILL);
  }
  useEffect(() => () => clearTimeout(state.current.timer), []);

  return {
    /**
     * Call this before scrolling from code. Otherwise the former stop may be reported only now, as if the list had gone back. The
     * new one is awaited from the first movement, which comes late on a busy phone.
     */
    started() {
      clearTimeout(state.current.timer);
      state.current.timer = undefined;
    },
    moved(offset: number) {
      state.current.offset = offset;
      if (!state.current.timer) watch();
    },
    held() {
      state.current.isHeld = true;
    },
    released() {
      state.current.isHeld = false;
    },
  };
}
