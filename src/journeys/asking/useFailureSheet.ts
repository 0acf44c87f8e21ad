import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { LoginEnded } from '@/core/errors';
import { closeBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { wayOut } from '../task/wayOut';
import { type News, tellInSheet } from './tellInSheet';

/**
 * For screens that explain in a sheet why they couldn't be loaded, in front of their `Loaded`. The sheet closes by itself if the data
 * arrive after all, for example because the customer has switched the connection on in the meantime. If the session has expired there
 * is no sheet, because `Loaded` leads to a new login.
 */
export function useFailureSheet(error: Error | null, newsOf: (error: Error) => News): void {
  const navigation = useContext(NavigationContext);
  const tell = useEffectEvent((failure: Error) => {
    const news = newsOf(failure);
    let isOpen = true;
    function onClose() {
      if (!isOpen) return;
      isOpen = false;
      news.onClose?.();
    }
    tellInSheet({ ...news, onClose });
    return () => {
      if (!isOpen) return;
      isOpen = false; // `onClose` may leave the screen, which can be used now
      closeBottomSheet(news.id);
    };
  });
  useEffect(() => {
    if (!error || error instanceof LoginEnded || wayOut(error)) return;
    // Screens below may use the same answer, and would explain the same failure again.
    if (navigation?.isFocused() !== false) return tell(error);
  }, [error, navigation]);
}
