import { Text, View } from 'react-native';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';

export interface TextPiece {
  type?: string;
  text: string;
  /** Only used for pieces of the type "link". */
  onPress?(): void;
}

interface Props {
  texts: (TextPiece | null | undefined)[];
  testID?: string;
}

/** A small text that contains links. */
export function FooterWithLink({ texts, testID }: Props) {
  const styles = useStyles(FooterStyles);
  return (
    <View testID={testID}>
      <Text style={styles.text}>
        {texts.map((piece, place) => {
          const isLink = piece?.type === 'link';
          const press = isLink && piece.onPress ? { accessibilityRole: 'link' as const, onPress: piece.onPress } : {};
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text keep their places
            <Text key={place} {...press} style={isLink && styles.link}>
              {piece?.text}
            </Text>
          );
        })}
      </Text>
    </View>
  );
}

const FooterStyles = createStyles((tokens) => ({
  text: { ...textStyle(12), color: tokens.ColorTextSoft },
  link: { color: tokens.ColorLinkDefault, textDecorationLine: 'underline' },
}));
