import { useEffect } from 'react';
import { setTabBadge } from '@/base/tabs/badges';
import { tabBarIndexes } from '@/base/tabs/indexes';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { bankChanged, clearAnswers } from '@/core/query';
import { KovEventEmitter } from '@/core/shell';

const OWNER = 'Home';

/** Reloads the home when other areas or the native side change its data. */
export function useHomeUpdates() {
  useEffect(() => {
    // The menu causes an update of its own, which the native side then reports again.
    let isFromMenu = false;
    const native = KovEventEmitter.createEventEmitterPerformUpdateHome(() => {
      if (!isFromMenu) bankChanged();
      isFromMenu = false;
    });
    const topics: Record<string, (data: any) => void> = {
      [LIRRA_CONSTANTS.UPDATE_HOME_DATA]: bankChanged,
      SHOULD_UPDATE_HOME: bankChanged,
      UPDATE_HOME_FROM_MENU() {
        isFromMenu = true;
        bankChanged();
      },
      [LIRRA_CONSTANTS.UPDATE_HOME_BALANCE_WIDGET]: bankChanged,
      [LIRRA_CONSTANTS.CLEAN_ALL_HOME_DATA_PF]: clearAnswers,
      SHOW_MENU_TAB_BADGE: (count) => setTabBadge(tabBarIndexes.MENU, Number(count) || 1),
    };
    const ends = Object.entries(topics).map(([topic, update]) => EventBus.subscribe(topic, OWNER, update));
    return () => {
      native.remove();
      for (const end of ends) end();
    };
  }, []);
}
