import { open } from '@/core/open';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { useCanOpen } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import { sendEventWidgetClick, setWidgetContext, type WidgetViewProps } from '@/journeys/widget';
import type { InsuranceCard, Insurances } from './operations';
import { ProtectionLevel } from './ProtectionLevel';
import { insuranceTab } from './targets';

/** The customer's insurance policies or suitable offers, and how well the customer is protected. */
export function InsuranceWidget({ data, navigation }: WidgetViewProps<Insurances>) {
  const { ColorTextSoft } = useTokens();
  const canOpen = useCanOpen(insuranceTab());

  function goToSeeAllInsurance({ title, activeTab }: InsuranceCard) {
    setWidgetContext('Seguros');
    sendEventWidgetClick(title);
    void open(insuranceTab(activeTab), navigation);
  }

  return (
    <>
      <CardRow
        data={data.insurances}
        renderCard={(insurance) => (
          <Card style={{ flexGrow: 1 }} onPress={canOpen ? () => goToSeeAllInsurance(insurance) : undefined}>
            <Title size="xSmall">{insurance.title}</Title>
            <Caption color={ColorTextSoft}>{insurance.description}</Caption>
          </Card>
        )}
      />
      {data.protectionLevel && <ProtectionLevel {...data.protectionLevel} navigation={navigation} />}
    </>
  );
}
