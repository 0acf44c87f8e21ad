import { Component, useMemo } from 'react';
import { View } from 'react-native';
import { HomeBalance, PaymentCentralHomeController } from '@/base';
import { inPilot } from '@/core/features';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, useStyles } from '@/design-system/theme';
import { alertError } from '@/journeys/task/run';
import { defaultHomeData, regionID } from './home-data';
import { pressShortcut } from './presses';
import { QuickAccess } from './QuickAccess';
import { AutomaticDebit, BillCalendar, PaymentManagement } from './Regions';

interface Props {
  navigation: Navigation;
}

/** The first screen for payments. */
export default function PaymentCentral({ navigation }: ScreenProps) {
  return <PublishedCentral navigation={navigation} />;
}

/** The bank can publish its content, so if that can't be drawn, the screen closes and forgets it. */
class PublishedCentral extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch(error: Error) {
    void PaymentCentralHomeController.forgetHomeData();
    this.props.navigation.goBack();
    alertError(error);
  }

  render() {
    return (
      <ScreenContainer header="Pagamentos">
        {!this.state.failed && <Content navigation={this.props.navigation} />}
      </ScreenContainer>
    );
  }
}

function Content({ navigation }: Props) {
  const styles = useStyles(ContentStyles);
  const control = useMemo(() => new PaymentCentralHomeController(navigation), [navigation]);
  // The default content appears immediately, so that nobody has to wait for the published one.
  const { data: home = defaultHomeData } = useAskedOnce(() => control.requestHomeData(defaultHomeData));
  const { receipt, future } = home.balance;

  return (
    <>
      <View style={styles.balance}>
        <HomeBalance
          onPressBalance={() => void control.onRegionItemPress(receipt.screen, regionID.balance, 'extrato')}
          onPressFutureBalance={() => void control.onRegionItemPress(future.screen, regionID.balance, 'lancamentos_futuros')}
        />
      </View>
      <QuickAccess quickAccess={home.quickAccess} onPress={(shortcut) => pressShortcut(shortcut, control, navigation)} />
      <BillCalendar control={control} home={home} />
      {inPilot('rnpaNovaCentralPgto') && (
        <>
          <AutomaticDebit control={control} home={home} />
          <PaymentManagement control={control} home={home} />
        </>
      )}
    </>
  );
}

const ContentStyles = createStyles((tokens) => ({
  balance: {
    paddingTop: tokens.SizeSpaceSemiregular,
    marginBottom: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
}));
