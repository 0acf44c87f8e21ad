import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useInsets } from '@/design-system/components/screen/insets';
import { KeyboardSpace } from '@/design-system/KeyboardSpace';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  header?: ReactNode;
  children?: ReactNode;
  /** At the foot of the screen, or below the content when that is long. */
  footer?: ReactNode;
  /** For whoever measures when the screen can be used. */
  nativeID?: string;
}

/** The bank's own surface, on which customers log in. */
export function BrandScreen({ header, children, footer, nativeID }: Props) {
  const styles = useStyles(BrandScreenStyles);
  const insets = useInsets();
  return (
    <KeyboardSpace role="main" nativeID={nativeID} style={styles.screen}>
      <View style={[StyleSheet.absoluteFill, gradient(styles.top, styles.bottom)]} />
      {header && <View style={[styles.header, { marginTop: insets.top }]}>{header}</View>}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingTop: header ? 8 : insets.top + 56, paddingBottom: insets.bottom + 16 }]}
      >
        {children}
        {footer && <View style={styles.footer}>{footer}</View>}
      </ScrollView>
    </KeyboardSpace>
  );
}

const gradient = (from: string, to: string) => {
  const image = `linear-gradient(180deg, ${from}, ${to} 70%)`;
  return { backgroundImage: image, experimental_backgroundImage: image } as object;
};

const BrandScreenStyles = createStyles((tokens) => ({
  screen: { flex: 1, backgroundColor: tokens.ColorBackgroundHighlightDefault },
  top: tokens.ColorBackgroundHighlightHard,
  bottom: tokens.ColorBackgroundHighlightDefault,
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16, gap: 16 },
  content: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 16 },
  footer: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 24 },
}));
