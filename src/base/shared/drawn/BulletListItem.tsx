/*
 * Draws one line of a bulleted list, with a label that leaves the bullet out for screen readers.
 */
import { KovText } from '@/ui-kit/basics/KovText';
import { KovColors } from '@/ui-kit/theme/KovColors';

export const BulletListItem = ({ text }: { text: string }) => (
  <KovText subtitle accessibilityLabel={text} style={{ paddingVertical: 4 }}>
    <KovText style={{ color: KovColors.KovBlue, paddingRight: 5 }}>• </KovText>
    {text}
  </KovText>
);
