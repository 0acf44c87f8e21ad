import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { reportActivity } from '@/core/ports';

/** Reports the screen's title when the screen opens, and again whenever the customer returns to it. */
export function useReportedTitle(name?: string, label?: string) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const report = () => void ((name || label) && reportActivity({ kind: 'title', name, label }));
    if (navigation?.isFocused() !== false) report();
    return navigation?.addListener('focus', report);
  }, [navigation, name, label]);
}
