import { useCallback, useEffect, useRef, useState } from 'react';
import { AccessibilityUtil } from '@/core/device';
import { startAt } from '@/design-system/overlay/start';

interface Props {
  title?: string;
  accessibilityLabel?: string;
  navigation?: any;
  /** Called with the title instead of moving the screen reader's focus to it. */
  accessibilityFocusCallback?(title: string, element: any): void;
}

/** Moves the screen reader to the title when the screen opens, and on phones also whenever it becomes visible again. */
export function useTitleFocus(props: Props) {
  const { navigation } = props;
  const [startsHere] = useState(AccessibilityUtil.startsAtTitle);
  const latest = useRef(props);
  latest.current = props;
  const element = useRef<unknown>(null);

  const focus = useCallback(() => {
    const { title = '', accessibilityLabel, accessibilityFocusCallback } = latest.current;
    if (!startsHere || !element.current) return;
    if (accessibilityFocusCallback) accessibilityFocusCallback(title, element.current);
    else void startAt({ element, text: accessibilityLabel ?? title });
  }, [startsHere]);

  useEffect(() => {
    // Browsers return to where the customer was.
    if (AccessibilityUtil.isScreenReaderEnabled() && !latest.current.accessibilityFocusCallback) {
      return navigation?.addListener?.('focus', focus);
    }
  }, [navigation, focus]);

  const attach = useCallback(
    (title: unknown) => {
      element.current = title;
      focus();
    },
    [focus],
  );
  return { attach, focus };
}
