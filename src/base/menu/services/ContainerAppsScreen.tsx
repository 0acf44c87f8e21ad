import { useEffect, useId, useState } from 'react';
import { DeveloperSection } from '@/base/developer';
import { ModuleCloseButton } from '@/base/shared/exit-buttons';
import type { ScreenProps } from '@/core/navigation';
import { addUpdateCurrentClientObserver } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { appSections } from './apps';
import { PartnerServices } from './PartnerServices';

/** Shows an arrow instead of a cross. By default it does if there is a screen below. */
type Props = ScreenProps<{ withBackButton?: boolean }>;

/** The bank's services and help, also available before a login. */
export default function ContainerAppsScreen({ navigation, route: { params } }: Props) {
  const { withBackButton = navigation.canGoBack() } = params ?? {};
  const id = useId();
  const [, redraw] = useState({});
  useEffect(() => addUpdateCurrentClientObserver(id, () => redraw({})), [id]); // other customers have other services

  return (
    <ScreenContainer
      header={<KovNavigationHeader title="Serviços e ajuda" leftButtons={!withBackButton && ModuleCloseButton()} />}
    >
      <PartnerServices entryPoint="container" navigation={navigation}>
        {appSections.map((section) => (
          <EntryList key={section.title} {...section} navigation={navigation} />
        ))}
        <DeveloperSection navigation={navigation} />
      </PartnerServices>
    </ScreenContainer>
  );
}
