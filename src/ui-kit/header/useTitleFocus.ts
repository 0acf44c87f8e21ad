import { useCallback, useEffect, useRef, useState } from 'react';
import { AccessibilityUtil } from '@/core/device';

interface Props {
  title?: string;
  navigation?: any;
  /** Called with the title instead of moving the screen reader's focus to it. */
  accessibilityFocusCallback?(title: string, element: any): void;
}

/** Moves the screen reader to the title whenever the screen opens or becomes visible again. */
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
