import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { reportActivity } from '@/core/ports';

/** Reports the screen's title when the screen opens, and again whenever the customer returns to it. */
export function useReportedTitle(name?: string, label?: string, isPersonal?: boolean) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const report = () => reportActivity({ kind: 'title', name, label, isPersonal });
    if (navigation?.isFocused() !== false) report();
    return navigation?.addListener('focus', report);
  }, [navigation, name, label, isPersonal]);
}
