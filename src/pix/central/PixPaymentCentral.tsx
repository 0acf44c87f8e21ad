import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { PayeeParams } from '../payment/payee/goOn';
import { PayeeTabs } from './PayeeTabs';

/** Where a payment to somebody begins. */
export default ({ navigation, route: { params = {} } }: { navigation: Navigation; route: { params?: PayeeParams } }) => (
  <ScreenContainer
    scrollable={false}
    withoutHorizontalPadding
    withoutVerticalPadding
    header={<NavbarHeader title="Transferir" />}
  >
    <PayeeTabs navigation={navigation} params={params} />
  </ScreenContainer>
);
