/*
 * Shows a row of insurance cards and, if the data has one, the protection level below it. Whether
 * the customer can open the insurance area is decided once, and governs both the press and the
 * arrow of each card. A press records the click and then opens the tab that belongs to the card.
 */
import { View } from 'react-native';
import { open } from '@/core/open';
import { Card } from '@/design-system/components/card/Card';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { createStyles, useStyles } from '@/design-system/theme';
import { useCanOpen } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import { sendEventWidgetClick, setWidgetContext, type WidgetViewProps } from '@/journeys/widget';
import { LeftCell } from '@/ui-kit/row/LeftCell';
import type { InsuranceCard, Insurances } from './operations';
import { ProtectionLevel } from './ProtectionLevel';
import { insuranceTab } from './targets';

/** The customer's insurance policies or suitable offers, and how well the customer is protected. */
export function InsuranceWidget({ data, navigation }: WidgetViewProps<Insurances>) {
  const styles = useStyles(InsuranceWidgetStyles);
  const canOpen = useCanOpen(insuranceTab());

  const { owned = [], offered = [] } = data.protectionLevel ?? {};
  // Cards carry no icon of their own, so it is borrowed from the product with the same activeTab,
  // looking among the owned ones first. Without a match, or without a protection level, bankIcon
  // receives undefined along with ui-fave.
  const iconOf = ({ activeTab }: InsuranceCard) =>
    [...owned, ...offered].find(({ bundleParams }) => bundleParams?.activeTab === activeTab)?.iconName;

  // The context is set before the click is sent, so it is already in place for that event. Opening
  // isn't awaited, as nothing here depends on its end.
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
          <Card
            style={{ flexGrow: 1 }}
            contentStyle={styles.card}
            onPress={canOpen ? () => goToSeeAllInsurance(insurance) : undefined}
          >
            <LeftCell isRecord icon={bankIcon(iconOf(insurance), 'ui-fave')} />
            <View style={styles.texts}>
              <Title size="xSmall">{insurance.title}</Title>
              <Caption soft>{insurance.description}</Caption>
            </View>
            {canOpen && <Icon name="ui-chevron-small-right" color={styles.soft} />}
          </Card>
        )}
      />
      {data.protectionLevel && <ProtectionLevel {...data.protectionLevel} navigation={navigation} />}
    </>
  );
}

const InsuranceWidgetStyles = createStyles((tokens) => ({
  card: { flexDirection: 'row', alignItems: 'center', paddingVertical: tokens.SizeSpaceSemiregular, paddingHorizontal: 16 },
  texts: { flex: 1 },
  soft: tokens.ColorTextSoft,
}));
