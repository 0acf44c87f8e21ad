/*
 * Shows a short failure text in place of a widget's content. A refused question gets the error's
 * own text and no retry link, while other failures get a general text with the link.
 */
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { isRefusedQuestion } from '../task/refused';
import { retry } from '../task/retry';

/** Deliberately small, so that it doesn't distract from the widgets that work. */
export function WidgetFailure({ error, onRetry }: { error: Error; onRetry(): unknown }) {
  // Decides both the text and the link, so the two can't contradict each other.
  const isRefused = isRefusedQuestion(error);
  return (
    <View accessibilityLiveRegion="polite" style={{ marginTop: 8 }}>
      <Caption soft>{isRefused ? customerText(error) : 'Não foi possível carregar agora.'}</Caption>
      {!isRefused && <LinkNavigation {...retry(error, onRetry)} />}
    </View>
  );
}
