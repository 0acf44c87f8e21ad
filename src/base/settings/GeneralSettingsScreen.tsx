import type { ComponentType } from 'react';
import { AccessibilityUtil } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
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

const sections: Record<SectionName, { title?: string; Content: ComponentType<Props> }> = {
  adjustments: { Content: Adjustments },
  home: { Content: HomeChoice },
  financialPeriod: { title: 'PERÍODO FINANCEIRO', Content: FinancialPeriod },
  access: { title: 'Entrada', Content: Access },
  about: { title: 'Sobre o aplicativo', Content: About },
};

/** General settings of the application. */
export default function GeneralSettingsScreen({ navigation }: Props) {
  const usesScreenReader = AccessibilityUtil.isScreenReaderEnabled();
  return (
    <ScreenContainer header={<KovNavigationHeader centerTitle title="Geral" navigation={navigation} />}>
      {getClientSections(KovUser.account, usesScreenReader).map((name) => {
        const { title, Content } = sections[name];
        return (
          <CardRows key={name} title={title}>
            <Content navigation={navigation} />
          </CardRows>
        );
      })}
    </ScreenContainer>
  );
}
