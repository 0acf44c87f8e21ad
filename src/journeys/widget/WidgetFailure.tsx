import { View } from 'react-native';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { useTokens } from '@/design-system/theme';
import { retry } from '../task/retry';

/** Deliberately small, so that it doesn't distract from the widgets that work. */
export function WidgetFailure({ error, onRetry }: { error: Error; onRetry(): unknown }) {
  const { ColorTextSoft } = useTokens();
  return (
    <View accessibilityLiveRegion="polite" style={{ marginTop: 8 }}>
      <Caption color={ColorTextSoft}>Não foi possível carregar agora.</Caption>
      <LinkNavigation {...retry(error, onRetry)} />
    </View>
  );
}
