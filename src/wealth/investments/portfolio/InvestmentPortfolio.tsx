import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useAmountsEye } from '../shared/useAmountsEye';
import { Portfolio } from './Portfolio';

export default function InvestmentPortfolio({ navigation }: ScreenProps) {
  const invest = () =>
    KovUser.isBrotal()
      ? navigation.navigate('KovCashOnboarding')
      : navigation.navigate('InvestmentsTabsScreen', { tab: 'invest' });
  return (
    <ListScreen header={<NavbarHeader title="Minha carteira" rightIconButtons={useAmountsEye()} />}>
      <Portfolio navigation={navigation} onInvest={invest} />
    </ListScreen>
  );
}
