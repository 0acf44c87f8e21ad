/*
 * Puts the home screen together: a header with greeting, visibility switch and notices, then the
 * account panel, and below it the entries, the latest payments and the logout. Labels come from
 * the shared store on each render, so both entry lists are built anew in the current language.
 * Most presses navigate within the bundle, while the profile entry closes it. The back gesture
 * depends on how the customer came here: a visit just closes the bundle, otherwise a question
 * comes before the logout.
 */
import { ScrollView, View } from 'react-native';
import { HomeSheet } from '@/base';
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { useInsets } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { type Entry, EntryList } from '@/journeys/entries';
import { useBack } from '@/journeys/flow/useBack';
import { usePullDown } from '@/journeys/pages/usePullDown';
import { greetedName } from '@/ui-kit/header/customer-name';
import { KovCollapsibleHeaderList } from '@/ui-kit/header/KovCollapsibleHeaderList';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import type { HomeParams } from '../frame/ContasExterior';
import { logout } from '../frame/leave';
import { useRotulos } from '../frame/store';
import { useUnread } from '../notices/useNotices';
import { TermsNotice } from '../terms/TermsNotice';
import { AccountPanel } from './AccountPanel';
import { centrals } from './centrals';
import { LatestEntries } from './LatestEntries';

/** The first screen after login for customers abroad. All journeys return here. */
export default function Home({ navigation, route: { params } }: ScreenProps<HomeParams>) {
  const styles = useStyles(HomeStyles);
  const { top } = useInsets();
  const rotulos = useRotulos();
  // One flag drives the icon, its spoken label and the value that the next press sets, so the
  // three can't disagree.
  const areShown = useAmountsShown();
  // Undefined as long as the number isn't known. The bell then has a plain label without a number,
  // whereas 0 is read out as a number.
  const unread = useUnread();
  const refreshControl = usePullDown(renewAnswers, 'white');
  // The parameters can be absent, which counts as a normal login, not a visit. In that case only a
  // yes logs out, and any other answer leaves the customer on this screen. The button at the end
  // of the page calls logout directly, without this question.
  useBack(async () => {
    if (params?.isVisit) KovBundleNavigation.closeBundle();
    else if (await ask({ title: rotulos.sair, text: rotulos.sairTexto, yes: rotulos.sair, no: rotulos.cancelar })) logout();
  });
  // The name can be missing. The title drops empty parts before joining them, so "Olá" and "Ana"
  // give "Olá, Ana", and without a name "Olá" stands alone with no trailing comma.
  const name = greetedName(KovUser.account?.nickname);

  // These entries close over this screen's navigation, whereas those from centrals receive it as
  // an argument when pressed. EntryList accepts both.
  const more: Entry[] = [
    { id: 'cards', label: rotulos.cartoes, iconName: 'credit-card', target: () => navigation.navigate('CartoesExterior') },
    { id: 'menu', label: rotulos.menu, iconName: 'ui-menu', target: () => navigation.navigate('Menu') },
    { id: 'settings', label: rotulos.configuracoes, iconName: 'ui-settings', target: () => navigation.navigate('Configuracoes') },
    {
      id: 'profile',
      label: rotulos.perfilESeguranca,
      description: rotulos.perfilESegurancaTexto,
      iconName: 'ui-user',
      // The only entry here that leaves the bundle instead of opening one of its screens.
      target: () => KovBundleNavigation.closeBundle(),
    },
  ];

  return (
    <View role="main" style={styles.fill}>
      <KovCollapsibleHeaderList
        home
        static
        is35Style
        is35StyleReduceIcon
        style={[styles.screen, { paddingTop: top }]}
        renderCollapsibleHeader={() => (
          <KovNavigationHeader
            is35Style
            is35Home
            style={styles.header}
            title={[rotulos.ola, name].filter(Boolean).join(', ')}
            leftButtons={{ imageName: 'rel-kov-icon', accessibilityLabel: 'Kovara', selected: true, size: 'regular' }}
            rightButtons={[
              {
                imageName: areShown ? 'ui-visible' : 'ui-hidden',
                accessibilityLabel: areShown ? rotulos.ocultarValores : rotulos.mostrarValores,
                // Passes the opposite of what is shown now, so the handler must come from the
                // current render to toggle correctly.
                onPress: () => void showAmounts(!areShown),
              },
              {
                imageName: 'ui-notification',
                accessibilityLabel:
                  unread === undefined ? rotulos.centralNotificacoes : `${rotulos.notificacoesNaoLidas}: ${unread}`,
                count: unread,
                onPress: () => navigation.navigate('CentralNotificacoes'),
              },
            ]}
          />
        )}
        renderScrollComponent={() => (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content} refreshControl={refreshControl}>
            <AccountPanel onPress={() => navigation.navigate('AtividadeConta')} />
            <HomeSheet>
              <TermsNotice navigation={navigation} />
              <EntryList entries={centrals(rotulos)} navigation={navigation} />
              <LatestEntries navigation={navigation} />
              <EntryList entries={more} navigation={navigation} />
              <Button kind="transparent" label={rotulos.sair} onPress={logout} />
            </HomeSheet>
          </ScrollView>
        )}
      />
    </View>
  );
}

const HomeStyles = createStyles((tokens) => ({
  fill: { flex: 1 },
  screen: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  header: { paddingHorizontal: 4, paddingVertical: 6 },
  content: { flexGrow: 1 },
}));
