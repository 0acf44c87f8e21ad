import { ButtonBase } from '@/design-system/components/press/ButtonBase';

interface Props {
  label: string;
  onPress?(): void;
  disabled?: boolean;
  /** Use "primary" for the most likely next step, and "text" for the least important one. */
  kind?: 'primary' | 'transparent' | 'text';
}

const outline = { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.5)' };

/** A button for use on the brand colour. */
export const BrandButton = ({ onPress = () => {}, kind = 'transparent', ...props }: Props) => (
  <ButtonBase
    {...props}
    kind={kind === 'primary' ? 'light' : 'transparentLight'}
    size={kind === 'text' ? 'small' : 'regular'}
    debounceTime={500}
    onPress={onPress}
    style={kind === 'transparent' && outline}
  />
);
