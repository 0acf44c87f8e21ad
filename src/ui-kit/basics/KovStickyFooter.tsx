/*
 * Draws a raised box with rounded upper corners, and fills it according to the `type` of its
 * configuration: pairs of captions and values, a title with a text, or a list of coloured icons
 * with their meanings. It keeps no state, so the footer changes only when its owner passes another
 * `config`.
 */
import { View } from 'react-native';
import { createStyles, getShadowLevelStyle, useStyles } from '@/design-system/theme';
import { KovIcon } from './KovIcon';
import { KovText } from './KovText';

/**
 * A field here is drawn on the same row as the field of that name on the other side.
 */
interface FooterSide {
  text?: string;
  subtitle?: string;
  subtitle2?: string;
}

/**
 * `type` tells the forms apart, so a new form also needs its own branch in `KovStickyFooter`.
 * Without one, the box stays empty.
 */
export type FooterConfig =
  | { type: 'simple'; left?: FooterSide; right?: FooterSide }
  | { type: 'text'; title?: string; text?: string }
  | { type: 'legend'; items: { icon: string; text: string; color: string }[] };

const KovStickyFooterStyles = createStyles((tokens) => ({
  box: {
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingVertical: tokens.SizeSpaceSemiregular,
    borderTopLeftRadius: tokens.SizeBorderRadiusLarge,
    borderTopRightRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
    ...getShadowLevelStyle(tokens, '01'),
  },
  section: { gap: tokens.SizeSpaceXsmall },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: tokens.SizeSpaceRegular },
  caption: { flexShrink: 1 },
  value: { marginLeft: 'auto', textAlign: 'right' },
  legend: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
}));

/**
 * Stays below a screen's content and shows totals while the customer fills in a form. If `config` is a list, only its first entry
 * is used.
 */
export function KovStickyFooter({ config }: { config?: FooterConfig | FooterConfig[] }) {
  const styles = useStyles(KovStickyFooterStyles);
  // An absent `config` or an empty list gives `undefined`. The box is still drawn then, with its
  // padding but without content.
  const shown = Array.isArray(config) ? config[0] : config;
  return (
    <View style={styles.box}>
      {shown?.type === 'simple' && <Totals {...shown} />}
      {shown?.type === 'text' && (
        <View style={styles.section}>
          <KovText extraRegular>{shown.title}</KovText>
          <KovText smallTitle regular>
            {shown.text}
          </KovText>
        </View>
      )}
      {shown?.type === 'legend' && (
        <View style={styles.section}>
          {shown.items.map(({ icon, text, color }, index) => (
            <View key={index} style={styles.legend}>
              <KovIcon name={icon} size={16} customColor={color} />
              <KovText regular style={styles.caption}>
                {text}
              </KovText>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** Caption and value stay on the same line. */
function Totals({ left = {}, right = {} }: { left?: FooterSide; right?: FooterSide }) {
  const styles = useStyles(KovStickyFooterStyles);
  return (
    <View style={styles.section}>
      {(['text', 'subtitle', 'subtitle2'] as const).map((line) => {
        // Only the first row is emphasised. The two subtitle rows are smaller and softer.
        const look = line === 'text' ? { smallTitle: true } : { small: true, secondaryText: true };
        // One side is enough for a row. If only the right side has a text, `KovText` draws nothing
        // for the caption, and the automatic left margin in `value` still pushes the amount to the
        // right edge. A row without either text is left out, so it doesn't add a gap.
        return left[line] || right[line] ? (
          <View key={line} style={styles.row}>
            <KovText {...look} style={styles.caption}>
              {left[line]}
            </KovText>
            <KovText {...look} style={styles.value}>
              {right[line]}
            </KovText>
          </View>
        ) : null;
      })}
    </View>
  );
}
