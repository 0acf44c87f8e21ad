import { AccessibilityInfo } from 'react-native';
import { pause } from '@/core/date';
import { AccessibilityUtil } from '@/core/device';
import { CONSTS } from '../theme/consts';
import { focusedElement, isInField, isThere } from './focus';
import { untilUncovered } from './stack';

interface Title {
  element: { current: unknown };
  text?: string;
}

let latest: Title | undefined;

/**
 * Moves screen readers to the title of something new, once everything above the screens has closed. Only the last call counts: the
 * question that a screen asks comes after the title in its bar. Nobody is taken out of a field, or back if they have already gone on: then
 * the title is only said, if its screen is still there.
 */
export async function startAt(title: Title) {
  latest = title;
  const before = focusedElement();
  await pause(CONSTS.ACCESSIBILITY_AUTOFOCUS_DELAY); // a phone can't focus what it is still drawing
  await untilUncovered();
  if (latest !== title || !isThere(title.element.current) || !AccessibilityUtil.startsAtTitle()) return;
  const now = focusedElement();
  const hasGoneOn = isInField() || (now !== before && isThere(now));
  if (!hasGoneOn) AccessibilityUtil.focusOnView(title.element);
  else if (title.text) AccessibilityInfo.announceForAccessibility(title.text);
}

/** For when the element that should get the focus back is gone. */
export const startAgain = () => latest && void startAt({ element: latest.element });
