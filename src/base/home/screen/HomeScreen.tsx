import { useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { modeOf } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { useInsets, useSafeFrame } from '@/design-system/components/screen/insets';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';
import { createStyles, useStyles } from '@/design-system/theme';
import { EntryTiles } from '@/journeys/entries';
import { KovCollapsibleHeaderList } from '@/ui-kit/header/KovCollapsibleHeaderList';
import { CompanyBalance } from '../balance/CompanyBalance';
import { PersonBalance } from '../balance/PersonBalance';
import { useFavourites } from '../quick-access/favourites';
import type { TabScreenProps } from '../tabs/TabScreen';
import { HomeWidgets } from '../widgets/HomeWidgets';
import { HomeHeader } from './HomeHeader';
import { updateHomeData } from './refresh';

export default function HomeScreen({ navigation, accessibilityFocusCallback }: TabScreenProps) {
  const styles = useStyles(HomeScreenStyles);
  const { top } = useInsets();
  const { seenUntil, look } = useLook();
  const { favourites } = useFavourites();
  const scroller = useRef<ScrollView>(null);
  const [isRefreshing, setRefreshing] = useState(false);
  const [mode] = useState(() => modeOf(KovUser.account));

  function refresh() {
    setRefreshing(true);
    void updateHomeData().finally(() => setRefreshing(false));
  }

  return (
    <KovCollapsibleHeaderList
      home
      static
      scrollHome
      is35Style
      is35StyleReduceIcon
      style={[styles.screen, { paddingTop: top }]}
      renderCollapsibleHeader={() => (
        <HomeHeader
          accessibilityFocusCallback={accessibilityFocusCallback}
          onPressMark={() => scroller.current?.scrollTo({ y: 0 })}
        />
      )}
      renderScrollComponent={() => (
        <ScrollView
          ref={scroller}
          onScroll={look}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor="white" />}
          contentContainerStyle={styles.content}
        >
          {mode === 'PJ' ? <CompanyBalance /> : mode !== 'NC' && <PersonBalance navigation={navigation} />}
          <View style={styles.sheet}>
            <EntryTiles entries={favourites} navigation={navigation} />
            <HomeWidgets navigation={navigation} seenUntil={seenUntil} onDone={() => {}} />
          </View>
        </ScrollView>
      )}
    />
  );
}

/** Follows how far down the customer has looked, in steps, so that scrolling draws little anew. */
function useLook() {
  const { height } = useSafeFrame();
  const [screens, setScreens] = useState(1);
  const look = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const seen = Math.ceil((nativeEvent.contentOffset.y / height) * 2) / 2 + 1;
    setScreens((before) => Math.max(before, seen));
  };
  return { seenUntil: screens * height, look };
}

const HomeScreenStyles = createStyles((tokens) => ({
  screen: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  content: { flexGrow: 1 },
  sheet: {
    flexGrow: 1,
    gap: tokens.SizeSpaceLarge,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingTop: tokens.SizeSpaceLarge,
    paddingBottom: tokens.SizeSpaceXlarge,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: tokens.ColorBackgroundDefault,
  },
}));
