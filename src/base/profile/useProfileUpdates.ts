import { useEffect, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { PROFILE } from './useSecurityFacts';

/** Reloads the profile when the customer returns to it or when something changes elsewhere. */
export function useProfileUpdates(navigation: Navigation): void {
  const [, redraw] = useState({});
  useEffect(() => {
    const update = () => {
      redraw({});
      void queryClient.invalidateQueries({ queryKey: [PROFILE] });
    };
    const ends = [
      navigation.addListener('focus', update),
      EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_PROFILE_INFO, PROFILE, update),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation]);
}
