import { Activity, Fragment, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { usePendingOperation } from '@/base/operations/usePendingOperation';
import { followOtherAccess } from '@/base/profile/leave';
import { onTabWanted } from '@/base/tabs/goToHomeBottomTab';
import { type TabIndex, tabBarIndexes } from '@/base/tabs/indexes';
import type { HomeParams } from '@/base/tabs/TabScreen';
import { AnalyticsCentral } from '@/core/analytics';
import { KovNavigation, ScreenNet, type ScreenProps } from '@/core/navigation';
import { renewSoon, SightContext } from '@/core/query';
import { BarsOf } from '@/design-system/components/screen/bottom-bar';
import { useInsets } from '@/design-system/components/screen/insets';
import { prepareBalance } from '@/journeys/balances';
import { useBack } from '@/journeys/flow/useBack';
import { InTurn } from '@/journeys/lists/InTurn';
import { lostOrders } from '@/journeys/order/lostOrders';
import { useHomeUpdates } from './screen/refresh';
import { TabBar } from './tabs/TabBar';
import { generateRoutes } from './tabs/tabs';
import { useLazyStart } from './tabs/useLazyStart';
import { useUnreadMessages } from './tabs/useUnreadMessages';

export const askAhead = prepareBalance;

/** The main screen after the login, with a tab bar: home, menu, search, messages and profile. */
export default function HomeTabContainer({ navigation, route }: ScreenProps<HomeParams>) {
  const [tabs] = useState(generateRoutes);
  const [index, setIndex] = useState<TabIndex>(tabBarIndexes.HOME);
  const front = useRef(index);
  const isInSight = useContext(SightContext);
  const [sights] = useState(() => tabs.map((tab) => () => front.current === tab.index && isInSight()));
  const [opened, setOpened] = useState<TabIndex[]>([index]);
  const [searchRequests, setSearchRequests] = useState(0);
  const insets = useInsets();

  function show(next: TabIndex) {
    const tab = tabs.find((each) => each.index === next);
    if (!tab) return;
    setIndex(next);
    front.current = next;
    renewSoon();
    if (!opened.includes(next)) setOpened([...opened, next]);
    AnalyticsCentral.getInstance().sendPiwikNavigation(tab.trackingName);
  }

  useEffect(() =>
    onTabWanted((wanted) => {
      show(wanted.index);
      if (wanted.shouldSetFocusToSearchBar) setSearchRequests(searchRequests + 1);
    }),
  );
  useLazyStart(route.params.openHomeInLazyMode === true, navigation);
  useEffect(() => void prepareBalance(), []);
  // Deletes lost orders that are too old, and the first payment needn't wait for the phone's storage.
  useEffect(() => void lostOrders(), []);
  useHomeUpdates();
  useUnreadMessages();
  useEffect(() => followOtherAccess(navigation), [navigation]);
  usePendingOperation(navigation, route.params.shouldExecutePendingOperation !== false);

  // Hidden tabs don't react to the back key or to events. Only the home keeps receiving updates.
  const isAwake = (tab: TabIndex) => tab === index || tab === tabBarIndexes.HOME;

  return (
    <BarsOf value="home">
      <View style={styles.fill}>
        {index !== tabBarIndexes.HOME && <BackToHome onBack={() => show(tabBarIndexes.HOME)} />}
        {/* The tab bar already covers the inset at the bottom. */}
        <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
          {tabs.map(({ index: each, title, screen: Screen }, place) => {
            // The tab bar reacts first and the tab is drawn afterwards. Only the home is drawn together with the bar.
            const Turn = each === tabBarIndexes.HOME ? Fragment : InTurn;
            return (
              opened.includes(each) && (
                <Activity key={each} mode={isAwake(each) ? 'visible' : 'hidden'}>
                  <View style={each === index ? styles.fill : styles.hidden}>
                    <SightContext value={sights[place]}>
                      <ScreenNet screen={title}>
                        <Turn>
                          <Screen
                            navigation={navigation}
                            route={route}
                            screenTitle={title}
                            isInFront={each === index}
                            searchRequests={searchRequests}
                          />
                        </Turn>
                      </ScreenNet>
                    </SightContext>
                  </View>
                </Activity>
              )
            );
          })}
        </SafeAreaInsetsContext>
        <TabBar tabs={tabs} index={index} onPress={show} />
      </View>
    </BarsOf>
  );
}

/**
 * From the other tabs, the back key first leads to the home. Otherwise it would leave the application, which on many phones ends the
 * login. It is drawn before the tabs, so that their own handlers are newer and come first.
 */
function BackToHome({ onBack }: { onBack(): void }) {
  useBack(() => {
    // A tab can have a stack of its own.
    const stack = KovNavigation.navigation;
    if (stack?.canGoBack()) stack.goBack();
    else onBack();
  });
  return null;
}

// Tabs stay mounted, so they keep their state.
const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
