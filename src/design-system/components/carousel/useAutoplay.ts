import { useEffect, useRef, useState } from 'react';
import { AccessibilityUtil, wantsLessMotion } from '@/core/device';

const READING_TIME = 5000;

/** Goes on by itself until the customer takes over, by touch or keyboard. Who listens is never interrupted. */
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
