import type { ComponentType } from 'react';
import { AccessibilityUtil } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { About } from './About';
import { Access } from './Access';
import { Adjustments } from './Adjustments';
import { FinancialPeriod } from './FinancialPeriod';
import { HomeChoice } from './HomeChoice';
import { getClientSections, type SectionName } from './sections';

interface Props {
  navigation: Navigation;
}

const sections: Record<SectionName, ComponentType<Props>> = {
  adjustments: Adjustments,
  home: HomeChoice,
  financialPeriod: FinancialPeriod,
  access: Access,
  about: About,
};

/** General settings of the application. */
export default function GeneralSettingsScreen({ navigation }: Props) {
  const usesScreenReader = AccessibilityUtil.isScreenReaderEnabled();
  return (
    <ScreenContainer header={<KovNavigationHeader title="Geral" navigation={navigation} />}>
      {getClientSections(KovUser.account, usesScreenReader).map((name) => {
        const Section = sections[name];
        return <Section key={name} navigation={navigation} />;
      })}
    </ScreenContainer>
  );
}
