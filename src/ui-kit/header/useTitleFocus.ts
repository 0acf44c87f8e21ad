import { useEffect, useEffectEvent, useRef } from 'react';
import type { Text } from 'react-native';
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
export function useTitleFocus({ title = '', accessibilityLabel, navigation, accessibilityFocusCallback: steer }: Props) {
  const heading = useRef<Text>(null);
  const focus = useEffectEvent(() => {
    if (!heading.current || !AccessibilityUtil.startsAtTitle()) return;
    if (steer) steer(title, heading.current);
    else void startAt({ element: heading, text: accessibilityLabel ?? title });
  });
  const [hasTitle, isSteered] = [Boolean(title), Boolean(steer)];
  useEffect(() => {
    if (hasTitle) focus();
  }, [hasTitle]);
  useEffect(() => {
    // Browsers return to where the customer was.
    if (AccessibilityUtil.isScreenReaderEnabled() && !isSteered) return navigation?.addListener?.('focus', focus);
  }, [navigation, isSteered]);
  return { heading, focus };
}
