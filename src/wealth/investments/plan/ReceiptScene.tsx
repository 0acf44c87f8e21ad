/*
 * Draws a title, a paragraph and a footer button entirely from the route params, without any
 * request of its own. The button pops the scene and passes no result to the screen below.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';

/** Shows a text from the bank, for example a fund's terms. */
export default function ReceiptScene({ navigation, route }: ScreenProps<{ title: string; text: string; buttonLabel: string }>) {
  const { title, text, buttonLabel } = route.params;
  return (
    <ScreenContainer header={title} footer={<Button label={buttonLabel} onPress={() => navigation.pop()} />}>
      <Paragraph>{text}</Paragraph>
    </ScreenContainer>
  );
}
