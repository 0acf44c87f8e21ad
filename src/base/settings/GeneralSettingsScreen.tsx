/*
 * Puts together the screen "Geral" from separate cards. getClientSections decides from the account
 * and the screen reader which sections appear and in what order, and a table maps each name to its
 * component. Each section reads its own data, so the screen passes on nothing but the navigation,
 * which only the card about the application uses here.
 */
import type { ComponentType } from 'react';
import { bundleVersionsEntry } from '@/base/developer';
import { NotificationSwitch } from '@/base/messages/settings/NotificationSwitch';
import { useNotificationStatus } from '@/base/messages/settings/useNotificationStatus';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { VersionDataSource } from '@/core/bundles';
import { AccessibilityUtil } from '@/core/device';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';
import { type Entry, EntryRows, useEntries } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { Access } from './Access';
import { FinancialPeriod } from './FinancialPeriod';
import { HomeChoice } from './HomeChoice';
import { getClientSections, type SectionName } from './sections';

const invitation = {
  title: 'Conheça o Kov',
  message: 'Eu uso o Kov, o aplicativo do Kovara. Procure por "Kov" na loja de aplicativos do seu celular.',
};
const indicateFriend: Entry = {
  id: 'indicate-friend',
  label: 'Indicar para um amigo',
  iconName: 'ui-share',
  // The target is a function instead of a screen, so a tap opens the sharing dialog directly. run
  // receives the sharing as a callback, and void drops its promise, because the row has nothing to
  // wait for.
  target: () => void run(() => KovShare.shareUrl(invitation)),
};

function About({ navigation }: { navigation: Navigation }) {
  // The entry for the versions comes from the developer module, and the copy replaces only its
  // icon, leaving the shared object unchanged.
  const entries = useEntries([indicateFriend, { ...bundleVersionsEntry, iconName: 'ui-update' }]);
  return (
    <CardRows title="Sobre o aplicativo">
      <SimpleLine
        prefixIconProps={{ name: 'ui-mobile' }}
        label="Versão do aplicativo"
        value={VersionDataSource.sharedInstance.getVersion()}
      />
      <EntryRows entries={entries} navigation={navigation} />
    </CardRows>
  );
}

function Adjustments() {
  // The amounts setting lives outside this card. The hook supplies the current value and
  // showAmounts receives the new one, so no local copy can fall behind.
  const isShown = useAmountsShown();
  return (
    <CardRows>
      <NotificationSwitch status={useNotificationStatus()} />
      <SettingSwitch
        externalControl
        iconName="password-opened-eye"
        title="Mostrar valores no início"
        value={isShown}
        onValueChange={showAmounts}
      />
    </CardRows>
  );
}

interface Props {
  navigation: Navigation;
}

/**
 * The Record type demands a component for every SectionName, so a name added in sections.ts
 * doesn't compile until it has one here. The order of these keys has no effect.
 */
const sections: Record<SectionName, ComponentType<Props>> = {
  adjustments: Adjustments,
  home: HomeChoice,
  financialPeriod: FinancialPeriod,
  access: Access,
  about: About,
};

/** General settings of the application. */
export default function GeneralSettingsScreen({ navigation }: Props) {
  // Read on each drawing without a subscription here, so a screen reader that is turned on while
  // the screen is open counts from the next drawing.
  const usesScreenReader = AccessibilityUtil.isScreenReaderEnabled();
  return (
    <ScreenContainer header={<KovNavigationHeader title="Geral" navigation={navigation} />}>
      {getClientSections(KovUser.account, usesScreenReader).map((name) => {
        // The capital letter is needed: JSX would take a lowercase name for a built-in element
        // instead of this variable.
        const Section = sections[name];
        return <Section key={name} navigation={navigation} />;
      })}
    </ScreenContainer>
  );
}
