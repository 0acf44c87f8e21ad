import { useEffect, useRef } from 'react';
import type { Text } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { CONSTS } from '../../theme';

/** With a screen reader, a new screen starts at its title. Returns the ref for its text. */
export function useStartAtTitle(title?: string) {
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (title && AccessibilityUtil.isScreenReaderEnabled())
      AccessibilityUtil.focusOnView(heading, CONSTS.ACCESSIBILITY_AUTOFOCUS_DELAY);
  }, []);
  return heading;
}
