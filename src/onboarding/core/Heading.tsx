import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';

/** What a screen asks, and why. */
export function Heading({ title, text }: { title?: ReactNode; text?: string }) {
  const styles = useStyles(HeadingStyles);
  if (!title && !text) return null;
  return (
    <View style={styles.head}>
      {title && <Title size="large">{title}</Title>}
      {text && <Paragraph color={styles.textColor}>{text}</Paragraph>}
    </View>
  );
}

const HeadingStyles = createStyles((tokens) => ({
  head: { gap: tokens.SizeSpaceSmall, paddingBottom: tokens.SizeSpaceSmall },
  textColor: tokens.ColorTextSoft,
}));
