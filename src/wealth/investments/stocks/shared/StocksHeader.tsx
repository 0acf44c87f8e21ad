import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { backBefore } from '@/journeys/flow/backBefore';

interface Props {
  navigation: Navigation;
  title: string;
  /** Opens what explains the screen. */
  onInfo?(): void;
}

/** The cross leaves the stock wallets: to the investment centre, or to whoever opened the bundle. */
export const StocksHeader = ({ navigation, title, onInfo }: Props) => (
  <NavbarHeader
    title={title}
    onClose={() => backBefore(navigation, 'CorvaneRoot')}
    rightIconButtons={onInfo && { iconProps: { name: 'ui-information' }, accessibilityLabel: 'Saiba mais', onPress: onInfo }}
  />
);
