import type { Box } from '@/design-system/box';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles, useTokens } from '@/design-system/theme';
import { KovText } from '../basics/KovText';

export interface KovSectionHeaderProps extends Box {
  titleRight?: string;
  /** Both are drawn alike. */
  type?: 'primary' | 'secundary';
  /** Forms once had to know all that they hold. */
  formID?: string;
}

/** The title of a section in a list or form. It brings its own distance from the screen's edge. */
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
