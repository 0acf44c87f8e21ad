/*
 * Wraps the platform's spinner with the theme's highlight colour and a spoken loading label as
 * defaults.
 */
import { ActivityIndicator } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { useTokens } from '@/design-system/theme';
import { Common } from '@/design-system/translations/shared';

export interface KovActivityIndicatorProps extends Box {
  animating?: boolean;
  visible?: boolean;
  size?: 'small' | 'large';
  color?: string;
}

/** While it is hidden it takes no space. */
export function KovActivityIndicator(props: KovActivityIndicatorProps) {
  const { animating = true, visible = true, size, color, style } = props;
  const { ColorIconHighlight } = useTokens();
  // Either switch alone hides it. The return has to stay below `useTokens`, since hooks must run
  // on every render.
  if (!animating || !visible) return null;
  // The props are spread after the default label, so a caller's own label wins.
  return (
    <ActivityIndicator
      {...a11y({ accessibilityLabel: Common.default.loading, ...props })}
      size={size}
      color={color ?? ColorIconHighlight}
      style={style}
    />
  );
}
