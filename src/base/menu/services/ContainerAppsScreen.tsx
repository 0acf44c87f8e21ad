import { DeveloperSection } from '@/base/developer';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { appSections } from './apps';

/** What the bank offers to everybody, also before a login. */
export default function ContainerAppsScreen({ navigation }: { navigation: Navigation }) {
  return (
    <ScreenContainer header={<NavbarHeader title="Serviços e ajuda" />}>
      {appSections.map((section) => (
        <EntryList key={section.title} {...section} navigation={navigation} />
      ))}
      <DeveloperSection navigation={navigation} />
    </ScreenContainer>
  );
}
