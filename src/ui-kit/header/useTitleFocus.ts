import { useCallback, useEffect, useRef, useState } from 'react';
import { AccessibilityUtil } from '@/core/device';

interface Props {
  title?: string;
  navigation?: any;
  /** Gets the title in place of the screen reader's focus. */
  accessibilityFocusCallback?(title: string, element: any): void;
}

/** Puts the screen reader on a screen's title, when the screen opens and each time that it comes back. */
export function useTitleFocus(props: Props) {
  const { navigation } = props;
  const [isReaderOn] = useState(() => AccessibilityUtil.sharedInstance().isScreenReaderEnabled());
  const latest = useRef(props);
  latest.current = props;
  const element = useRef<unknown>(null);

  const focus = useCallback(() => {
    const { title = '', accessibilityFocusCallback } = latest.current;
    if (!isReaderOn || !element.current) return;
    if (accessibilityFocusCallback) accessibilityFocusCallback(title, element.current);
    else AccessibilityUtil.sharedInstance().focusOnView(element.current);
  }, [isReaderOn]);

  useEffect(() => {
    if (isReaderOn && !latest.current.accessibilityFocusCallback) return navigation?.addListener?.('focus', focus);
  }, [isReaderOn, navigation, focus]);

  const attach = useCallback(
    (title: unknown) => {
      element.current = title;
      focus();
    },
    [focus],
  );
  return { attach, focus };
}
