import { ActivityIndicator } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { useTokens } from '@/design-system/theme';

export interface KovActivityIndicatorProps extends Box {
  animating?: boolean;
  visible?: boolean;
  size?: 'small' | 'large';
  color?: string;
}

/** Takes no space while it is hidden. */
export function KovActivityIndicator(props: KovActivityIndicatorProps) {
  const { animating = true, visible = true, size, color, style } = props;
  const { ColorIconHighlight } = useTokens();
  if (!animating || !visible) return null;
  return (
    <ActivityIndicator
      {...a11y({ accessibilityLabel: 'Carregando, aguarde', ...props })}
      size={size}
      color={color ?? ColorIconHighlight}
      style={style}
    />
  );
}
