import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovText } from '../basics/KovText';

export interface KovSectionHeaderProps extends Box {
  titleRight?: string;
  type?: 'primary' | 'secundary';
  /** Forms once had to know all that they hold. */
  formID?: string;
}

const KovSectionHeaderStyles = createStyles((tokens) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: tokens.SizeSpaceSemiregular,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingTop: tokens.SizeSpaceLarge,
    paddingBottom: tokens.SizeSpaceSmall,
  },
  title: { ...textStyle(18, '600'), flex: 1 },
  secondaryTitle: { ...textStyle(14, '600'), color: tokens.ColorTextSoft },
}));

/** The title of a section in a list or form. */
export function KovSectionHeader({ titleRight, type, style, children, ...props }: KovSectionHeaderProps) {
  const styles = useStyles(KovSectionHeaderStyles);
  return (
    <View {...a11y({ accessibilityRole: 'header', ...props })} style={[styles.row, style]}>
      <KovText style={[styles.title, type === 'secundary' && styles.secondaryTitle]}>{children}</KovText>
      <KovText small secondaryText>
        {titleRight}
      </KovText>
    </View>
  );
}
