import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/** Whether the screen is visible. A camera must not go on running below other screens. */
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
