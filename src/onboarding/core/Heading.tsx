import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useIsNarrow } from '@/design-system/narrow';
import { createStyles, useStyles } from '@/design-system/theme';

/** The screen's question, and an explanation. */
export function Heading({ title, text }: { title?: ReactNode; text?: string }) {
  const styles = useStyles(HeadingStyles);
  const isNarrow = useIsNarrow();
  if (!title && !text) return null;
  // If the first line of a title is too long for the screen, keeping the line break would leave a single word on a line.
  const shown = isNarrow && typeof title === 'string' ? title.replace('\n', ' ') : title;
  return (
    <View style={styles.head}>
      {shown && <Title size="large">{shown}</Title>}
      {text && <Paragraph soft>{text}</Paragraph>}
    </View>
  );
}

const HeadingStyles = createStyles((tokens) => ({
  head: { gap: tokens.SizeSpaceSmall, paddingBottom: tokens.SizeSpaceSmall },
}));
