import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { A11y, Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { inSentenceCase } from '../../writing/sentenceCase';
import { Title } from './Title';

export interface SectionHeadingPropsType extends A11y {
  children: ReactNode;
  /** At the right, for example a link or a total. Below the title if both don't fit on a line. */
  suffix?: ReactNode;
  /** "xSmall" is for days, which are many and have a balance at the right. */
  size?: 'xSmall' | 'small';
  style?: Box['style'];
}

const SectionHeadingStyles = createStyles((tokens) => ({
  // The smaller distance below shows that the heading belongs to the card below it.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: tokens.SizeSpaceSmall,
    marginTop: tokens.SizeSpaceSemiregular,
  },
  // It may not shrink, because phones would then never move the suffix below.
  title: { flexGrow: 1, maxWidth: '100%' },
}));

/** Heading above a section's card, for both kits. */
export function SectionHeading({ children, suffix, size = 'small', style, ...spoken }: SectionHeadingPropsType) {
  const styles = useStyles(SectionHeadingStyles);
  const drawn = inSentenceCase(children);
  return (
    <View style={[styles.row, style]}>
      <Title size={size} accessibilityLabel={drawn === children ? undefined : String(children)} {...spoken} style={styles.title}>
        {drawn}
      </Title>
      {suffix}
    </View>
  );
}
