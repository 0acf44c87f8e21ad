/*
 * Puts the home together for the three kinds of account that `modeOf` tells apart here: PF, PJ and
 * AAI. The header stays above a scroll view that holds the balance and, below it, a sheet with
 * messages, favourites, notices and widgets. `InTurn` brings in these parts step by step, and
 * `Later` holds back the less urgent ones for a moment after the start. The feedback button lies
 * outside the scroll view, so it keeps its place while the page moves.
 */
import { Suspense, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Favourites } from '@/base/quick-access/Favourites';
import type { TabScreenProps } from '@/base/tabs/TabScreen';
import { modeOf } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { renewAnswers } from '@/core/query';
import { late } from '@/core/state';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { useInsets } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Entry, EntryList, useCanOpen } from '@/journeys/entries';
import { InTurn } from '@/journeys/lists/InTurn';
import { usePullDown } from '@/journeys/pages/usePullDown';
import { KovCollapsibleHeaderList } from '@/ui-kit/header/KovCollapsibleHeaderList';
import { HomeBalance } from '../balance/HomeBalance';
import { HomeBalancePJ } from '../balance/HomeBalancePJ';
import { AccountSwitch } from '../company/AccountSwitch';
import { CompanyTutorial } from '../company/CompanyTutorial';
import { HomeWidgets } from '../widgets/HomeWidgets';
import { look } from '../widgets/seen';
import { HomeHeader } from './HomeHeader';
import { HomeSheet } from './HomeSheet';
import { InfoCard } from './InfoCard';
import { Later } from './Later';
import { LightHomeMessage } from './LightHomeMessage';
import { OpinionButton, OpinionSpace } from './OpinionButton';

/**
 * These two parts load apart from the home. Each has its own `Suspense` with an empty fallback
 * where it is used, so that waiting for one leaves the rest of the page visible.
 */
const HomeNotice = late(() => import('../notices/HomeNotice'));
const WaitingPendencies = late(() => import('./WaitingPendencies'));

/**
 * It has no `target`, so it names only the bundle. `useCanOpen` checks this same record that
 * `openStatement` later opens, so both must keep to the same destination.
 */
const statement = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.EXTRATO };

/** Leads customers abroad back to their own bank, where their login starts. */
const abroad: Entry[] = [
  {
    id: 'abroad',
    label: 'Minha conta no exterior',
    description: 'Transferências, cartões e serviços',
    iconName: 'travel-globe',
    target: { ...screenRecord('ContasExterior', { isVisit: true }), targetBundle: BUNDLES.EXTERIOR },
  },
];

/**
 * The PJ home adds the account switch and the tutorial, and swaps the roles of the two balance
 * presses: there the balance opens the statement and the future balance has its own screen, while
 * for PF and AAI it is the other way round. AAI accounts get the way back to their own bank, but
 * neither pending approvals nor the button for personalising the home.
 */
export default function HomeScreen({ navigation, isInFront }: TabScreenProps) {
  const styles = useStyles(HomeScreenStyles);
  const { top } = useInsets();
  // Lets the header, which is drawn outside the scroll view, move it back to the top when the mark
  // is pressed.
  const scroller = useRef<ScrollView>(null);
  // Pulling the page down renews the answers that its parts have requested, so the parts need no
  // refresh code of their own here.
  const refreshControl = usePullDown(renewAnswers, 'white');
  // Read once and then kept, so that the layout can't change from one kind of account to another
  // while this screen exists. A different account needs a newly mounted home.
  const [mode] = useState(() => modeOf(KovUser.account));

  const hasStatement = useCanOpen(statement);
  // Returns a press handler, or undefined if this customer can't open the statement, so that the
  // balance gets no action that would lead nowhere. `openStatement({ showsFuture: true })` adds
  // those params to the record; `openStatement()` leaves them undefined.
  const openStatement = (params?: object) => (hasStatement ? () => void open({ ...statement, params }, navigation) : undefined);

  return (
    <View role="main" style={styles.fill}>
      <KovCollapsibleHeaderList
        home
        static
        scrollHome
        is35Style
        is35StyleReduceIcon
        style={[styles.screen, { paddingTop: top }]}
        renderCollapsibleHeader={() => (
          <HomeHeader navigation={navigation} isInFront={isInFront} onPressMark={() => scroller.current?.scrollTo({ y: 0 })} />
        )}
        renderScrollComponent={() => (
          <ScrollView
            keyboardShouldPersistTaps="handled"
            ref={scroller}
            onScroll={look}
            refreshControl={refreshControl}
            showsVerticalScrollIndicator={false} // in some browsers it takes a stripe from the page, in only one of its colours
            contentContainerStyle={styles.content}
          >
            <InTurn atOnce={1}>
              {mode === 'PJ' && <AccountSwitch navigation={navigation} />}
              {mode === 'PJ' && (
                <HomeBalancePJ
                  onPressBalance={openStatement()}
                  onPressFutureBalance={() => navigation.navigate('FutureBalancePJScreen')}
                />
              )}
              {(mode === 'PF' || mode === 'AAI') && (
                <HomeBalance
                  onPressBalance={() => navigation.navigate('Balance')}
                  onPressFutureBalance={openStatement({ showsFuture: true })}
                />
              )}
              <HomeSheet>
                {KovUser.lightLogin && <LightHomeMessage />}
                <InfoCard navigation={navigation} />
                {mode === 'AAI' && <EntryList entries={abroad} navigation={navigation} />}
                {mode === 'PJ' && <CompanyTutorial navigation={navigation} />}
                <Favourites navigation={navigation} />
                <Later>
                  <Suspense fallback={null}>
                    <HomeNotice navigation={navigation} />
                  </Suspense>
                </Later>
                {(mode === 'PF' || mode === 'PJ') && (
                  <Suspense fallback={null}>
                    <WaitingPendencies />
                  </Suspense>
                )}
                <HomeWidgets navigation={navigation} />
                {mode !== 'AAI' && (
                  <Button
                    kind="transparent"
                    size="small"
                    width="auto"
                    label="Personalizar início"
                    onPress={() => navigation.navigate('HomeWidgets')}
                  />
                )}
                <OpinionSpace />
              </HomeSheet>
            </InTurn>
          </ScrollView>
        )}
      />
      <Later>
        <OpinionButton navigation={navigation} />
      </Later>
    </View>
  );
}

/**
 * `screen` colours the area behind the header and the balance, which also shows at the rounded
 * corners of the sheet. `flexGrow` on `content` makes short content as high as the scroll view,
 * which gives the sheet room to grow into.
 */
const HomeScreenStyles = createStyles((tokens) => ({
  fill: { flex: 1 },
  screen: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  content: { flexGrow: 1 },
}));
