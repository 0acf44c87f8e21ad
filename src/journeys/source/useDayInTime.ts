import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { onNewDay } from '@/core/user';
import { bankDay, hasPassed } from './bankDay';

const A_SECOND = 1000;

/**
 * What was prepared for today and is still open after midnight is for the new day. `onChange` then does the same as if the customer had
 * chosen that day, because prices and limits may be others. If it fails, the customer has to choose.
 */
export function useDayInTime(day: string, onChange: (today: string) => unknown) {
  const navigation = useContext(NavigationContext);
  const former = useRef<string>(undefined);
  const keepUp = useEffectEvent(() => {
    // What lies below a confirmation has to stay as the bank has checked it.
    if (!hasPassed(day) || former.current === day || navigation?.isFocused() === false) return;
    former.current = day;
    onChange(bankDay());
  });
  useEffect(() => {
    keepUp();
    const stopDays = onNewDay(keepUp, A_SECOND);
    const stopFocus = navigation?.addListener('focus', keepUp);
    return () => {
      stopDays();
      stopFocus?.();
    };
  }, [navigation]);
}
