import { useEffect, useRef, useState } from 'react';
import { AccessibilityUtil, wantsLessMotion } from '@/core/device';

const READING_TIME = 5000;

/**
 * Moves on automatically until the customer touches the list or uses the keyboard. It never starts while a screen reader is on.
 */
export function useAutoplay(isOn: boolean, next: () => void) {
  const [isTaken, setIsTaken] = useState(false);
  const latest = useRef(next);
  latest.current = next;
  useEffect(() => {
    if (!isOn || isTaken || wantsLessMotion() || AccessibilityUtil.isScreenReaderEnabled()) return;
    const timer = setInterval(() => latest.current(), READING_TIME);
    return () => clearInterval(timer);
  }, [isOn, isTaken]);

  const take = () => setIsTaken(true);
  return isOn && !isTaken ? { onTouchStart: take, onPointerDown: take, onFocus: take } : {};
}
