import { NavigationLine } from '@/design-system/components/line/NavigationLine';

interface Props {
  icon: string;
  label: string;
  description?: string;
  onPress(): unknown;
}

/** One of the things that can be done with a loan. */
export const Action = ({ icon, onPress, ...texts }: Props) => (
  <NavigationLine chevron prefixIconProps={{ name: icon }} {...texts} onPress={() => void onPress()} />
);
