/*
 * Draws one tappable row with an icon and drops whatever its handler returns, such as a promise.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';

interface Props {
  icon: string;
  label: string;
  description?: string;
  onPress(): unknown;
}

export const Action = ({ icon, onPress, ...texts }: Props) => (
  <NavigationLine prefixIconProps={{ name: icon }} {...texts} onPress={() => void onPress()} />
);
