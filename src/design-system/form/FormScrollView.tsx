import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { closeSearchKeyboard } from '../search/keyboard';
import { useScreenFormContext } from './context';
import type { ScreenElement } from './core';

/** Space above a field after scrolling to it. */
const MARGIN = 24;

/** After a submit with errors, it scrolls to the first invalid field. */
export function FormScrollView({ scrollRef, ...props }: ScrollViewProps & { scrollRef?: Ref<ScrollView> }) {
  const form = useScreenFormContext();
  const ref = useRef<ScrollView>(null);
  useImperativeHandle(scrollRef, () => ref.current as ScrollView);

  useEffect(() => {
    function scrollTo(element: ScreenElement) {
      const view = ref.current as (ScrollView & { getInnerViewRef(): ScreenElement | null }) | null;
      const content = view?.getInnerViewRef();
      if (!content) return;
      const y = element.getBoundingClientRect().top - content.getBoundingClientRect().top - MARGIN;
      view?.scrollTo({ y: Math.max(0, y) });
    }
    // Wait for the next frame: the error text makes the screen longer, and has to be there before we can scroll to it.
    return form?.addScroller((element) => requestAnimationFrame(() => scrollTo(element)));
  }, [form]);

  return <ScrollView ref={ref} keyboardShouldPersistTaps="handled" onScrollBeginDrag={closeSearchKeyboard} {...props} />;
}
