import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/** A camera that nobody sees must not run on under the next screen. */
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
