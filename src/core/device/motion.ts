import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Whether the customer has turned on "reduce motion" on the phone. */
export const wantsLessMotion = () => reduced;

/** Returns a function that stops following the setting. */
export function followMotionSetting(): () => void {
  const keep = (on: boolean) => {
    reduced = on;
  };
  AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {});
  const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', keep);
  return () => subscription?.remove();
}
