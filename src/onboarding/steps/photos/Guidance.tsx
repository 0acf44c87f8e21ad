/*
 * Renders a titled card with a row for each tip, its label in a circle beside the text, and an
 * empty card body when no items are given.
 */
import { View } from 'react-native';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { createStyles, useStyles } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import type { GuidanceItem } from '../personal/operations';

/** Numbered tips for taking a usable picture. */
export function Guidance({ title, items = [] }: { title?: string; items?: GuidanceItem[] }) {
  const styles = useStyles(GuidanceStyles);
  // The text is also the React key, so the tips in one list need different texts.
  return (
    <CardRows title={title}>
      {items.map(({ icone, textoOrientacao }) => (
        <View key={textoOrientacao} style={styles.tip}>
          <View style={styles.circle}>
            <Label color={styles.numberColor}>{icone}</Label>
          </View>
          <Paragraph size="small" style={styles.text}>
            {textoOrientacao}
          </Paragraph>
        </View>
      ))}
    </CardRows>
  );
}

/**
 * The circle has minimum sizes, so it can grow with a longer label, and `flex: 1` lets the text
 * wrap in the remaining width. `numberColor` is a plain colour for the label, not a style.
 */
const GuidanceStyles = createStyles((tokens) => ({
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 32,
    minHeight: 32,
    borderRadius: tokens.SizeBorderRadiusPill,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  text: { flex: 1 },
  numberColor: tokens.ColorIconHighlight,
}));
