import { ButtonBase } from '@/design-system/components/press/ButtonBase';

interface Props {
  label: string;
  onPress?(): void;
  disabled?: boolean;
  /** "primary" is the screen's next step, "text" stands back behind all others. */
  kind?: 'primary' | 'transparent' | 'text';
}

const outline = { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.5)' };

/** A button that lies on the brand's surface itself. */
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
