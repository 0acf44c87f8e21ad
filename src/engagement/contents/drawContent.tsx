/*
 * Draws a content as a bottom sheet or a banner and turns what the customer does with it into an
 * ending. `Stage` takes a content off its list before calling the returned function, so a closing
 * reported during removal has no effect.
 */
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { closeOverlay, openOverlay } from '@/design-system/overlay';
import { Banner } from './Banner';
import type { Content, ContentEnding } from './content';

/** Shows a content on top of the screen. Returns a function that removes it. */
export function drawContent(content: Content, onEnd: (ending: ContentEnding) => void): () => void {
  const close = () => onEnd({ status: 'closed' });
  if (content.type === 'bottom-sheet') {
    // The label is also the React key, so the labels of one content must differ.
    const answers = content.buttons.map(({ label }) => (
      <Button key={label} label={label} onPress={() => onEnd({ status: 'clicked' })} />
    ));
    // Dismissing the sheet and pressing "Agora não" both end it as closed.
    return openBottomSheet({
      icon: content.icon,
      title: content.title,
      paragraph: content.description,
      onDismiss: close,
      buttonGroupProps: { children: [...answers, <Button key="no" label="Agora não" kind="secondary" onPress={close} />] },
    });
  }
  openOverlay({
    id: content.id,
    content: <Banner content={content} onEnd={onEnd} />,
    position: content.type === 'push' ? 'top' : 'bottom',
    backdrop: 'none',
    onBack: 'pass',
    onClosed: close,
  });
  // The overlay is found by id, so no other overlay may share it.
  return () => closeOverlay(content.id);
}
