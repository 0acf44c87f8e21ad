import { useEffect, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { PROFILE } from './useSecurityFacts';

/** Keeps the profile true: the customer comes back from changing something, or something changes from elsewhere. */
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
