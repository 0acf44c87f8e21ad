import { useEffect, useState } from 'react';
import { developerEntry } from '@/base/developer';
import { DeviceSecurityStatus, QuarantineService } from '@/base/device';
import { useFavourites } from '@/base/quick-access/favourites';
import type { TabScreenProps } from '@/base/tabs';
import { TabTitle } from '@/base/tabs/TabTitle';
import { AnalyticsCentral, track } from '@/core/analytics';
import { isUserQuarantined } from '@/core/authorisation';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { bankChanged, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type Entry, EntryList, EntryTiles } from '@/journeys/entries';
import { usePendencyCount } from '@/journeys/pendencies/pendencies';
import { useConfiguration } from './configuration';
import { ProfileHeader } from './ProfileHeader';
import { relationshipEntries } from './relationship';
import { type SecurityFacts, securityEntries } from './security';

async function readSituation(): Promise<Pick<SecurityFacts, 'situation' | 'quarantineEnd'>> {
  if (isUserQuarantined()) {
    await QuarantineService.requestQuarantineDays().then(
      (days) => Object.assign(KovUser, { quarantineData: days }),
      () => {}, // the device's status doesn't depend on this
    );
  }
  const status = await new Promise<{ title: string }>((resolve) => DeviceSecurityStatus.getDeviceStatusObject(resolve));
  return { situation: status.title, quarantineEnd: isUserQuarantined() ? KovUser.quarantineData?.dataFim : undefined };
}

function useSecurityFacts(): SecurityFacts {
  const { data: hasKovCode } = useAnswer(DeviceSecurityStatus.getStatusKovCode);
  const { data: device } = useAnswer(readSituation);
  return { hasKovCode, ...device };
}

const pathOf = ({ target, id }: Entry) => (typeof target === 'object' && (target.target || target.targetBundle)) || id;

/** The shortcuts that the customer has chosen for the home. Analytics reports that they were opened from the profile. */
const quickAccesses = (favourites: Entry[]): Entry[] =>
  favourites.map((entry) => ({
    ...entry,
    event() {
      AnalyticsCentral.getInstance().sendPiwikNavigation(`${pathOf(entry)}/${entry.label}`);
      track({ category: 'Acessos Rápidos', action: entry.label, name: 'onPressQuickAccess' });
    },
  }));

/** Draws the profile again when the customer returns to it or when something changes elsewhere. */
function useProfileUpdates(navigation: Navigation): void {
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

/** Settings of the customer, the account and the phone. */
export default function ProfileScreen(props: TabScreenProps) {
  const { navigation } = props;
  const configuration = useConfiguration();
  const security = securityEntries(useSecurityFacts());
  const relationship = relationshipEntries(usePendencyCount());
  const { favourites } = useFavourites();
  useProfileUpdates(navigation);
  return (
    <ScreenContainer>
      <TabTitle {...props} />
      <ProfileHeader navigation={navigation} />
      <EntryTiles title="Acessos rápidos" entries={quickAccesses(favourites)} navigation={navigation} />
      <EntryList title="Configurações" entries={configuration} navigation={navigation} />
      <EntryList title="Segurança" entries={security} navigation={navigation} />
      <EntryList title="Relacionamento" entries={relationship} navigation={navigation} />
      <EntryList title="Desenvolvimento" entries={[developerEntry]} navigation={navigation} />
    </ScreenContainer>
  );
}
