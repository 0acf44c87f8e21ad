/*
 * Builds two sets of styles with the same keys from the theme, one for each side, so that a bubble
 * can pick its side once and use the same names from then on. The styles for failed and removed
 * messages hold only what differs and have to be applied after those of the side.
 */
import { createStyles, textStyle } from '@/design-system/theme';

export const BubbleStyles = createStyles((tokens) => {
  // All four corners start at 16. Each side then overrides one with 4, which only works because
  // the override follows the spread.
  const bubble = {
    flexShrink: 1,
    gap: tokens.SizeSpaceXsmall,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSmall,
    borderRadius: 16,
  };
  const writing = (color: string, soft: string, link: string) => ({
    color,
    text: { ...textStyle(16), color },
    detail: { ...textStyle(14), color },
    name: { ...textStyle(14, '600'), color },
    time: { ...textStyle(12), color: soft },
    bold: { fontWeight: '600' as const },
    link: { color: link, textDecorationLine: 'underline' as const },
    quote: { paddingLeft: tokens.SizeSpaceSmall, borderLeftWidth: 3, borderColor: link },
  });
  // The bank's side uses one colour for text, time and links, so only the underline sets a link
  // apart.
  const onDark = tokens.ColorTextOnHighlight;
  return {
    bank: {
      ...writing(onDark, onDark, onDark),
      bubble: { ...bubble, borderTopLeftRadius: 4, backgroundColor: tokens.ColorBackgroundHighlightDefault },
    },
    customer: {
      ...writing(tokens.ColorTextDefault, tokens.ColorTextSoft, tokens.ColorLinkDefault),
      bubble: { ...bubble, borderBottomRightRadius: 4, backgroundColor: tokens.ColorBackgroundNeutralDefault },
    },
    failed: { backgroundColor: tokens.ColorBackgroundCriticalSoft },
    removed: { fontStyle: 'italic' },
    foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: tokens.SizeSpaceXsmall },
  };
});

/** Colours and text styles for one side of the conversation. */
export type Side = ReturnType<typeof BubbleStyles>['bank' | 'customer'];
