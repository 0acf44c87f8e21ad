import { View } from 'react-native';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { useTokens } from '@/design-system/theme';

/** Small, so that what did come stays the main thing on the home. */
export function WidgetFailure({ onRetry }: { onRetry(): void }) {
  const { ColorTextSoft } = useTokens();
  return (
    <View accessibilityLiveRegion="polite" style={{ marginTop: 8 }}>
      <Caption color={ColorTextSoft}>Não foi possível carregar agora.</Caption>
      <LinkNavigation label="Tentar de novo" onPress={onRetry} />
    </View>
  );
}
