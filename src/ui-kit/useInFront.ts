import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/** Whether the customer sees the screen. Below others, a camera must not go on running, and nothing may be said about the screen. */
export function useInFront() {
  const navigation = useContext(NavigationContext);
  const [inFront, setInFront] = useState(() => navigation?.isFocused() ?? true);
  useEffect(() => {
    const stops = [
      navigation?.addListener('focus', () => setInFront(true)),
      navigation?.addListener('blur', () => setInFront(false)),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [navigation]);
  return inFront;
}
