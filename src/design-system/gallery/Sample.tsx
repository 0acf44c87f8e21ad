/*
 * Frames one example on a gallery page: a small title in the soft text color, and below it the
 * content, stacked or in a row, optionally on a colored panel.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Caption } from '../components/text/Caption';
import { useTokens } from '../theme';

interface Props {
  title: string;
  children: ReactNode;
  /**
   * Puts the content on a padded panel in the theme's highlight background. It doesn't change the
   * theme of the content itself.
   */
  dark?: boolean;
  /** Arranges the content in a row. */
  row?: boolean;
}

export function Sample({ title, children, dark, row }: Props) {
  const tokens = useTokens();
  // `as const` keeps the literal types that the style props ask for; as plain strings they would
  // be rejected. In a row, content that doesn't fit wraps to the next line.
  const line = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' } as const;
  return (
    <View style={{ gap: 12, paddingBottom: 28 }}>
      <Caption size="small" color={tokens.ColorTextSoft}>
        {title}
      </Caption>
      <View
        style={[
          { gap: 12 },
          row && line,
          dark && { padding: 16, borderRadius: 20, backgroundColor: tokens.ColorBackgroundHighlightDefault },
        ]}
      >
        {children}
      </View>
    </View>
  );
}
