import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { backBefore } from '@/journeys/flow/backBefore';

interface Props {
  navigation: Navigation;
  title: string;
  /** Opens an explanation of the screen. */
  onInfo?(): void;
}

/** The close button leaves the stocks area. It returns to the investments area, or to the bundle that opened this one. */
export const StocksHeader = ({ navigation, title, onInfo }: Props) => (
  <NavbarHeader
    title={title}
    onClose={() => backBefore(navigation, 'CorvaneRoot')}
    rightIconButtons={onInfo && { iconProps: { name: 'ui-information' }, accessibilityLabel: 'Saiba mais', onPress: onInfo }}
  />
);
