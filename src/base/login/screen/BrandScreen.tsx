import { type ReactNode, useEffect, useState } from 'react';
import { Image, ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { PreferencesPersistenceAS as preferences } from '@/core/storage';
import { useInsets } from '@/design-system/components/screen/insets';
import { KeyboardSpace } from '@/design-system/KeyboardSpace';
import { createStyles, drawnBackground, hexToRgba, useStyles } from '@/design-system/theme';

interface Props {
  header?: ReactNode;
  children?: ReactNode;
  /** At the bottom of the screen, or below the content if that is longer than the screen. */
  footer?: ReactNode;
  /** Lets the native side measure when the screen is ready. */
  nativeID?: string;
  /** Address of the customer's own background picture. */
  picture?: string;
}

/** The frame of login screens, in the brand colour. */
export function BrandScreen({ header, children, footer, nativeID, picture }: Props) {
  const styles = useStyles(BrandScreenStyles);
  const insets = useInsets();
  const hasImage = useImageChoice();
  return (
    <KeyboardSpace role="main" nativeID={nativeID} style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <View style={[StyleSheet.absoluteFill, drawnBackground(hasImage && !picture ? styles.image : styles.plain)]} />
      {hasImage && picture && <Image source={{ uri: picture }} style={[StyleSheet.absoluteFill, styles.picture]} />}
      {header && <View style={[styles.header, { marginTop: insets.top }]}>{header}</View>}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          { paddingTop: header ? 8 : Math.max(56, insets.top + 8), paddingBottom: insets.bottom + 16 },
        ]}
      >
        {children}
        {footer && <View style={styles.footer}>{footer}</View>}
      </ScrollView>
    </KeyboardSpace>
  );
}

/** Whether the customer has chosen to see a background picture. */
function useImageChoice(): boolean {
  const [isChosen, setIsChosen] = useState(false);
  useEffect(() => {
    preferences.getShowLoginBackgroundImage().then(setIsChosen, () => {}); // if this fails there is simply no picture
  }, []);
  return isChosen;
}

const circle = (place: string, size: number, colour: string, alpha: number) =>
  `radial-gradient(circle at ${place}, ${hexToRgba(colour, alpha)} ${size}px, ${hexToRgba(colour, 0)} ${size + 1}px)`;

const BrandScreenStyles = createStyles((tokens) => {
  const {
    ColorBackgroundHighlightHard: dark,
    ColorBackgroundHighlightDefault: light,
    ColorBackgroundEmphasisDefault: accent,
  } = tokens;
  const plain = `linear-gradient(180deg, ${dark}, ${light} 70%)`;
  return {
    screen: { flex: 1, backgroundColor: light },
    plain,
    image: [
      circle('100% 4%', 120, accent, 0.5),
      circle('0% 100%', 230, '#FFFFFF', 0.07),
      circle('100% 88%', 90, accent, 0.2),
      plain,
    ].join(', '),
    // Mixed with the brand colour, so that white text is readable on any picture.
    picture: { opacity: 0.35 },
    header: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16, gap: 16 },
    content: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 16 },
    footer: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 8 },
  };
});
