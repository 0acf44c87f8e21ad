import { showHomeTab, tabBarIndexes } from '@/base/home';
import { hasSearchScreen, mustShowSearchTab } from '@/base/home/tabs/search-tab';
import { AnalyticsCentral } from '@/core/analytics';
import { SearchField } from '@/design-system/components/field/SearchField';
import { Icon } from '@/design-system/components/icon/Icon';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  text: string;
  onChangeText(text: string): void;
}

const LABEL = 'Buscar no menu';

/** Searches the menu, or leads to the tab that does so where the customer has one. */
export function MenuSearchBar({ text, onChangeText }: Props) {
  const styles = useStyles(MenuSearchBarStyles);
  if (!hasSearchScreen() || !mustShowSearchTab()) {
    return <SearchField placeholder={LABEL} value={text} onChangeText={onChangeText} />;
  }
  return (
    <PressArea accessibilityLabel={LABEL} onPress={navigateToSearchScreenTab} style={styles.bar}>
      <Icon name="ui-search" color={styles.icon} />
      <Paragraph color={styles.text}>{LABEL}</Paragraph>
    </PressArea>
  );
}

function navigateToSearchScreenTab() {
  AnalyticsCentral.getInstance().sendPiwikEvent('MENU', 'CLICK', 'BARRA_BUSCA');
  showHomeTab({ index: tabBarIndexes.SEARCH, shouldSetFocusToSearchBar: true });
}

const MenuSearchBarStyles = createStyles((tokens) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSmall,
    minHeight: 48,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  icon: tokens.ColorIconSoft,
  text: tokens.ColorTextSoft,
}));
