/*
 * Draws the bar with the tabs at the bottom of the home and reports presses to its parent, which
 * owns the selection. Badge counts come from a shared hook, so other areas can change them without
 * going through the parent. The selected tab differs in colour, weight and accessibility state.
 */
import { View } from 'react-native';
import { useTabBadges } from '@/base/tabs/badges';
import type { TabIndex } from '@/base/tabs/indexes';
import { Icon } from '@/design-system/components/icon/Icon';
import { useBottomBar } from '@/design-system/components/screen/bottom-bar';
import { useInsets } from '@/design-system/components/screen/insets';
import { Caption } from '@/design-system/components/text/Caption';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import type { Tab } from './tabs';

interface Props {
  tabs: Tab[];
  /**
   * The identity of the selected tab, not its position in `tabs`. The two can differ, because some
   * customers lack a tab.
   */
  index: TabIndex;
  onPress(tab: TabIndex): void;
}

export function TabBar({ tabs, index, onPress }: Props) {
  const styles = useStyles(TabBarStyles);
  const { bottom } = useInsets();
  const badges = useTabBadges();
  // Attached to the outer view, so that the measured height includes the padding for the bottom
  // inset.
  const { onLayout } = useBottomBar();
  return (
    <View role="navigation" onLayout={onLayout}>
      <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
        {tabs.map((tab) => {
          // Shared by the icon and the label, so that the two can't get out of step.
          const color = tab.index === index ? styles.focused : styles.other;
          // Zero and a missing count are treated alike: no badge and no special label. With 120
          // the badge shows "99+", but screen readers still hear the full number, as in
          // "Notificações, 120".
          const count = badges[tab.index];
          return (
            <PressArea
              key={tab.index}
              accessibilityRole="tab"
              accessibilityState={{ selected: tab.index === index }}
              feedback="none"
              onPress={() => onPress(tab.index)}
              style={styles.tab}
            >
              <Icon name={tab.iconName} color={color} badgeProps={count ? { label: count > 99 ? '99+' : count } : undefined} />
              <Caption
                size="small"
                numberOfLines={1}
                maxFontSizeMultiplier={1.3} // as phones do it in their own bars
                color={color}
                accessibilityLabel={count ? `${tab.label}, ${count}` : undefined}
                style={tab.index === index && styles.focusedLabel}
              >
                {tab.label}
              </Caption>
            </PressArea>
          );
        })}
      </View>
    </View>
  );
}

/**
 * `focused` and `other` are plain colours, because the icon and the caption take a colour as a
 * prop. The tab's minimum height doesn't include the bottom inset: with an inset of 34, the bar is
 * at least 94 high, plus its border.
 */
const TabBarStyles = createStyles((tokens) => ({
  bar: {
    flexDirection: 'row',
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
    borderTopWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderDefault,
  },
  // The longest label gets the space that it needs, so that none is cut off on small phones.
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    minWidth: 48,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 60,
    paddingHorizontal: 3,
  },
  focusedLabel: { fontWeight: '600' as const },
  focused: tokens.ColorTextHighlight,
  other: tokens.ColorTextSoft,
}));
