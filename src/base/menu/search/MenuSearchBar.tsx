import { View } from 'react-native';
import { showHomeTab, tabBarIndexes } from '@/base/tabs';
import { hasSearchScreen, mustShowSearchTab } from '@/base/tabs/search-tab';
import { AnalyticsCentral } from '@/core/analytics';
import { SearchField, SearchFieldStyles } from '@/design-system/components/field/SearchField';
import { Icon } from '@/design-system/components/icon/Icon';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { PressArea } from '@/design-system/press/PressArea';
import { useStyles } from '@/design-system/theme';

interface Props {
  text: string;
  onChangeText(text: string): void;
}

const LABEL = 'Buscar no menu';

/** Searches the menu, or leads to the tab that does so where the customer has one. */
export function MenuSearchBar({ text, onChangeText }: Props) {
  const styles = useStyles(SearchFieldStyles);
  if (!hasSearchScreen() || !mustShowSearchTab()) {
    return <SearchField placeholder={LABEL} value={text} onChangeText={onChangeText} />;
  }
  return (
    <View style={styles.line}>
      <PressArea accessibilityLabel={LABEL} onPress={navigateToSearchScreenTab} style={styles.box}>
        <Icon name="ui-search" color={styles.soft} />
        <Paragraph color={styles.placeholder}>{LABEL}</Paragraph>
      </PressArea>
    </View>
  );
}

function navigateToSearchScreenTab() {
  AnalyticsCentral.getInstance().sendPiwikEvent('MENU', 'CLICK', 'BARRA_BUSCA');
  showHomeTab({ index: tabBarIndexes.SEARCH, shouldSetFocusToSearchBar: true });
}
