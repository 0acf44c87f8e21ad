import { developerEntry } from '@/base/developer';
import { useFavourites } from '@/base/quick-access/favourites';
import type { TabScreenProps } from '@/base/tabs';
import { TabTitle } from '@/base/tabs/TabTitle';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList, EntryTiles } from '@/journeys/entries';
import { usePendencyCount } from '@/journeys/pendencies/pendencies';
import { useConfiguration } from './configuration';
import { ProfileHeader } from './ProfileHeader';
import { quickAccesses } from './quickAccesses';
import { relationshipEntries } from './relationship';
import { securityEntries } from './security';
import { useProfileUpdates } from './useProfileUpdates';
import { useSecurityFacts } from './useSecurityFacts';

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
