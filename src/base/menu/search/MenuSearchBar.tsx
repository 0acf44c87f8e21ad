/*
 * Shows one of two search bars that look alike. Without a search tab it is a real field, and the
 * text lives with the parent through `text` and `onChangeText`. With the tab it is only a button
 * that leads there, plus a microphone if `canHear` allows it, and those two props go unused.
 */
import { View } from 'react-native';
import { showHomeTab, tabBarIndexes } from '@/base/tabs';
import { hasSearchScreen, mustShowSearchTab } from '@/base/tabs/search-tab';
import { AnalyticsCentral } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { SearchField, SearchFieldStyles } from '@/design-system/components/field/SearchField';
import { Icon } from '@/design-system/components/icon/Icon';
import { IconButton } from '@/design-system/components/press/IconButton';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { PressArea } from '@/design-system/press/PressArea';
import { useStyles } from '@/design-system/theme';
import { canHear } from '../voice/checkAuthorization';
import { openVoiceSheet } from '../voice/openVoiceSheet';

interface Props {
  /** The navigation of the stack that contains the home. */
  navigation: Navigation;
  text: string;
  onChangeText(text: string): void;
}

const LABEL = 'Buscar no menu';
/**
 * Stretches the press area over the box, so that a tap beside the words counts too.
 */
const wholeBox = { flex: 1, alignSelf: 'stretch' } as const;

/** Searches the menu, or opens the search tab if the customer has one. */
export function MenuSearchBar({ navigation, text, onChangeText }: Props) {
  const styles = useStyles(SearchFieldStyles);
  // Both must hold: the screen has to exist and the tab has to be due for this customer. Otherwise
  // the bar would lead to a tab that isn't there.
  if (!hasSearchScreen() || !mustShowSearchTab()) {
    return <SearchField placeholder={LABEL} value={text} onChangeText={onChangeText} />;
  }
  return (
    <View style={styles.line}>
      <View style={styles.box}>
        <PressArea
          accessibilityLabel={LABEL}
          feedback="opacity"
          onPress={navigateToSearchScreenTab}
          style={[styles.line, wholeBox]}
        >
          <Icon name="ui-search" color={styles.soft} />
          <Paragraph color={styles.placeholder}>{LABEL}</Paragraph>
        </PressArea>
        {canHear() && (
          <IconButton
            iconProps={{ name: 'microphone' }}
            accessibilityLabel="Buscar por voz"
            style={styles.clear}
            onPress={() => searchByVoice(navigation)}
          />
        )}
      </View>
    </View>
  );
}

function navigateToSearchScreenTab() {
  AnalyticsCentral.getInstance().sendPiwikEvent('MENU', 'CLICK', 'BARRA_BUSCA');
  // Asks for the focus as well, so that the customer who tapped what looks like a field can type
  // at once.
  showHomeTab({ index: tabBarIndexes.SEARCH, shouldSetFocusToSearchBar: true });
}

function searchByVoice(navigation: Navigation) {
  AnalyticsCentral.getInstance().sendPiwikEvent('MENU', 'CLICK', 'ICONE_BUSCA_VOZ');
  // Switches the tab first, so that the voice sheet opens over the search. It asks for no focus
  // here, since the customer is going to speak.
  showHomeTab({ index: tabBarIndexes.SEARCH });
  openVoiceSheet(navigation);
}
