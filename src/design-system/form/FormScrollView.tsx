import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useScreenFormContext } from './context';
import type { ScreenElement } from './core';

/** Left free above a field that is scrolled to. */
const MARGIN = 24;

/** Scrolls by itself to the first field that is wrong when the form is submitted. */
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
    // The last field's message makes the screen longer, and must be drawn to be scrolled to.
    return form?.addScroller((element) => requestAnimationFrame(() => scrollTo(element)));
  }, [form]);

  return <ScrollView ref={ref} keyboardShouldPersistTaps="handled" {...props} />;
}
