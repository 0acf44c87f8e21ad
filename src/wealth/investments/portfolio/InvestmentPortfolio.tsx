/*
 * Wraps `Portfolio` in a list screen with its own header, and tells it where its invest action
 * leads.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { useAmountsEye } from '../shared/useAmountsEye';
import { Portfolio } from './Portfolio';

export default function InvestmentPortfolio({ navigation }: ScreenProps) {
  // The `tab` parameter names the tab wanted on the target screen.
  const invest = () => navigation.navigate('InvestmentsTabsScreen', { tab: 'invest' });
  return (
    <ListScreen header={<NavbarHeader title="Minha carteira" rightIconButtons={useAmountsEye()} />}>
      <Portfolio navigation={navigation} onInvest={invest} />
    </ListScreen>
  );
}
