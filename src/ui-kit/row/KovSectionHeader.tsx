import type { Box } from '@/design-system/box';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles, useTokens } from '@/design-system/theme';
import { KovText } from '../basics/KovText';

export interface KovSectionHeaderProps extends Box {
  titleRight?: string;
  /** Both types look the same. */
  type?: 'primary' | 'secundary';
  /** Not used any more. Older screens still pass it. */
  formID?: string;
}

/** The title of a section in a list or form, with its own side padding. */
export function KovSectionHeader({ titleRight, type, formID, style, children, ...props }: KovSectionHeaderProps) {
  const { heading } = useStyles(CardListStyles);
  const { SizeSpaceRegular } = useTokens();
  const suffix = (
    <KovText small secondaryText>
      {titleRight}
    </KovText>
  );
  return (
    <SectionHeading {...props} suffix={suffix} style={[heading, { paddingHorizontal: SizeSpaceRegular }, style]}>
      {children}
    </SectionHeading>
  );
}
