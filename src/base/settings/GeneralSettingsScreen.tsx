import type { ComponentType } from 'react';
import { AccessibilityUtil } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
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
  access: { title: 'ENTRADA', Content: Access },
  about: { title: 'Sobre o aplicativo', Content: About },
};

/** How the customer wants the application to be. */
export default function GeneralSettingsScreen({ navigation }: Props) {
  const usesScreenReader = AccessibilityUtil.isScreenReaderEnabled();
  return (
    <ScreenContainer header={<KovNavigationHeader centerTitle title="Geral" navigation={navigation} />}>
      {getClientSections(KovUser.account, usesScreenReader).map((name) => {
        const { title, Content } = sections[name];
        return (
          <Card key={name}>
            {title && <Title size="xSmall">{title}</Title>}
            <Content navigation={navigation} />
          </Card>
        );
      })}
    </ScreenContainer>
  );
}
