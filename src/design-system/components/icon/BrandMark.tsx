/*
 * Draws the logo glyph centred on a rounded square and names it for screen readers.
 */
import { View } from 'react-native';
import { Glyph } from '../../icons/Glyph';
import { kov } from '../../icons/own-glyphs';
import { useTokens } from '../../theme';

/** The bank's logo. */
export function BrandMark({ size = 52 }: { size?: number }) {
  const tokens = useTokens();
  // Corners and glyph are fractions of `size`, so the proportions stay: 52 gives a radius of 14.56
  // and a glyph of 36.4.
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
      <Glyph glyph={kov} size={size * 0.7} color={tokens.ColorTextDefault} />
    </View>
  );
}
