import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** The customer has asked the phone for less motion. */
export const wantsLessMotion = () => reduced;

/** Gives the function that ends it. */
export function followMotionSetting(): () => void {
  const keep = (on: boolean) => {
    reduced = on;
  };
  AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {});
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', keep);
  return () => subscription?.remove();
}
