import { useEffect, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { bankChanged } from '@/core/query';

/** Draws the profile again when the customer returns to it or when something changes elsewhere. */
export function useProfileUpdates(navigation: Navigation): void {
  const [, redraw] = useState({});
  useEffect(() => {
    const update = () => redraw({});
    const ends = [
      navigation.addListener('focus', update),
      EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_PROFILE_INFO, update, () => {
        update();
        bankChanged();
      }),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation]);
}
