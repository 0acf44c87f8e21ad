import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { modeOf } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { useInsets } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { HomeWidget } from '@/journeys/widget';
import { KovCollapsibleHeaderList } from '@/ui-kit/header/KovCollapsibleHeaderList';
import { CompanyBalance } from '../balance/CompanyBalance';
import { PersonBalance } from '../balance/PersonBalance';
import { financeWidget } from '../finance';
import type { TabScreenProps } from '../tabs/TabScreen';
import { HomeHeader } from './HomeHeader';

export default function HomeScreen({ navigation, accessibilityFocusCallback }: TabScreenProps) {
  const styles = useStyles(HomeScreenStyles);
  const { top } = useInsets();
  const [mode] = useState(() => modeOf(KovUser.account));
  return (
    <KovCollapsibleHeaderList
      home
      static
      scrollHome
      is35Style
      is35StyleReduceIcon
      style={[styles.screen, { paddingTop: top }]}
      renderCollapsibleHeader={() => <HomeHeader accessibilityFocusCallback={accessibilityFocusCallback} />}
      renderScrollComponent={() => (
        <ScrollView contentContainerStyle={styles.content}>
          {mode === 'PJ' ? <CompanyBalance /> : mode !== 'NC' && <PersonBalance navigation={navigation} />}
          <View style={styles.widgets}>
            <HomeWidget widget={financeWidget} navigation={navigation} isSeen onDone={() => {}} />
          </View>
        </ScrollView>
      )}
    />
  );
}

const HomeScreenStyles = createStyles((tokens) => ({
  screen: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  content: { flexGrow: 1 },
  widgets: {
    flexGrow: 1,
    gap: tokens.SizeSpaceSemiregular,
    padding: tokens.SizeSpaceRegular,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: tokens.ColorBackgroundDefault,
  },
}));
