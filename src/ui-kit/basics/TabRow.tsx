import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { wantsLessMotion } from '@/core/device';
import { a11y, type Box } from '@/design-system/box';
import { useIsNarrow } from '@/design-system/narrow';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { KovText } from './KovText';

export interface Tab {
  /** A text, or an element to draw instead. */
  label: ReactNode;
  /** A number next to the label. */
  badge?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  onPress(): void;
}

interface Props extends Box {
  tabs: Tab[];
  /** Index of the selected tab. */
  chosen: number;
  look?: 'tabs' | 'pills';
  labelStyle?: any;
  tabStyle?: any;
  /** Style of the line below the selected tab. */
  indicatorStyle?: any;
}

const TabRowStyles = createStyles((tokens) => ({
  scroll: { flexGrow: 0, flexShrink: 0 },
  touch: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  /** The line below a selected label, or its pill, is narrower than what can be pressed. */
  inner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: tokens.SizeSpaceSmall },
  looks: {
    tabs: {
      row: { flexGrow: 1, borderBottomWidth: tokens.SizeBorderWidthRegular, borderColor: tokens.ColorBorderDefault },
      touch: { flexGrow: 1, minWidth: 60 },
      inner: { flexGrow: 1, paddingHorizontal: 20 },
      chosen: {},
      label: { ...textStyle(14), color: tokens.ColorTextSoft },
      chosenLabel: { fontWeight: '600' as const, color: tokens.ColorTextSelected },
    },
    pills: {
      row: { gap: tokens.SizeSpaceSmall },
      touch: {},
      inner: {
        minHeight: 36,
        paddingHorizontal: tokens.SizeSpaceRegular,
        borderRadius: tokens.SizeBorderRadiusPill,
        backgroundColor: tokens.ColorBackgroundNeutralDefault,
      },
      chosen: { backgroundColor: tokens.ColorButtonPrimaryDefault },
      label: textStyle(14, '600'),
      chosenLabel: { color: tokens.ColorTextOnHighlight },
    },
  },
  // For rows with few tabs, which then fit on the smallest phone.
  few: { paddingHorizontal: 10 },
  crowded: { paddingHorizontal: 6 },
  crowdedLabel: { fontSize: 12 },
  badge: {
    ...textStyle(12, '700'),
    minWidth: 20,
    paddingHorizontal: 5,
    lineHeight: 20,
    borderRadius: 10,
    textAlign: 'center',
    color: tokens.ColorTextHighlight,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  mark: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: tokens.ColorBorderSelected,
  },
}));

/** The line below a selected tab or month. */
export const ChosenMark = ({ style }: Pick<Box, 'style'>) => <View style={[useStyles(TabRowStyles).mark, style]} />;

/** How much of the previous tab stays visible, so that customers notice it. */
const PEEK = 48;

/** Scrolls the selected tab into view, for example when a screen opens on its last tab. */
function useMarkedInSight(chosen: number) {
  // The method exists, but is missing in the type declarations.
  const row = useRef<ScrollView & { getInnerViewRef(): View | null }>(null);
  const tab = useRef<View>(null);
  useEffect(() => {
    const content = row.current?.getInnerViewRef();
    if (!content) return;
    tab.current?.measureLayout(content, (x) => row.current?.scrollTo({ x: Math.max(0, x - PEEK), animated: !wantsLessMotion() }));
  }, [chosen]);
  return { row, tab };
}

/** A row of tabs. It fills the width, and scrolls if the tabs don't fit. */
export function TabRow({ tabs, chosen, look = 'tabs', labelStyle, tabStyle, indicatorStyle, style, ...props }: Props) {
  const styles = useStyles(TabRowStyles);
  const own = styles.looks[look];
  const marked = useMarkedInSight(chosen);
  const isCrowded = useIsNarrow() && look === 'tabs' && tabs.length === 4;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      ref={marked.row}
      {...a11y(props)}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="tablist"
      style={[styles.scroll, style]}
      contentContainerStyle={own.row}
    >
      {tabs.map(({ label, badge, ...tab }, index) => {
        const isChosen = index === chosen;
        return (
          <PressArea
            key={index}
            ref={isChosen ? marked.tab : undefined}
            {...tab}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            style={[styles.touch, own.touch, tabStyle]}
          >
            <View
              style={[
                styles.inner,
                own.inner,
                look === 'tabs' && tabs.length <= 4 && styles.few,
                isCrowded && styles.crowded,
                isChosen && own.chosen,
              ]}
            >
              {typeof label === 'string' ? (
                <KovText
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.3}
                  style={[own.label, isChosen && own.chosenLabel, isCrowded && styles.crowdedLabel, labelStyle]}
                >
                  {sentenceCase(label)}
                </KovText>
              ) : (
                label
              )}
              {badge !== undefined && (
                <Text maxFontSizeMultiplier={1.3} style={styles.badge}>
                  {badge}
                </Text>
              )}
              {isChosen && look === 'tabs' && <ChosenMark style={indicatorStyle} />}
            </View>
          </PressArea>
        );
      })}
    </ScrollView>
  );
}
