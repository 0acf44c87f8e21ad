import { View } from 'react-native';
import { useTokens } from '../../theme';
import { Icon } from './Icon';

/** The bank's letter in its colour. */
export function BrandMark({ size = 52 }: { size?: number }) {
  const tokens = useTokens();
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel="Kovara"
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size * 0.28,
        backgroundColor: tokens.ColorBackgroundEmphasisDefault,
      }}
    >
      <Icon name="rel-kov-icon" size={size > 80 ? 'xxxlarge' : 'large'} color={tokens.ColorTextDefault} />
    </View>
  );
}
