import { NavigationLine } from '@/design-system/components/line/NavigationLine';

interface Props {
  icon: string;
  label: string;
  description?: string;
  onPress(): void;
}

/** A row of `CardRows` that opens another screen. */
export const LinkLine = ({ icon, ...line }: Props) => <NavigationLine prefixIconProps={{ name: icon }} {...line} />;
