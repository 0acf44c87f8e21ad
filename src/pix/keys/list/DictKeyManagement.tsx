/*
 * Shows the customer's Pix keys and leads on to registering, transferring and looking up deleted
 * ones. A single query feeds it all: `Loaded` passes the keys to `Keys`, which sorts them into
 * groups and hands sections to `KeyCards`, with `OtherWays` below as the footer. The same `reload`
 * serves the return to the screen and the refresh of the list.
 */
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { useTokens } from '@/design-system/theme';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { APPLICATION_FLUX_TYPE, KEY_SCREENS } from '../constants';
import type { KeyRecord } from '../operations';
import { goToRegistrationFlux } from '../ownKeys';
import { useClientKeys } from '../queries';
import { KEY_MANAGEMENT_TABS } from '../status';
import { KeyCards } from './KeyCards';
import { createKeySectionListPF, createKeySectionListPJ, keysIn } from './sections';

/** Below the list: transferring keys from other institutions, and deleted keys. */
function OtherWays({ excluded, navigation }: { excluded: KeyRecord[]; navigation: Navigation }) {
  // The line for deleted keys appears only if there are some. It takes them along, so the next
  // screen has something to show before its own query has answered.
  return (
    <View style={{ marginTop: useTokens().SizeSpaceSemiregular }}>
      <CardRows>
        <NavigationLine
          prefixIconProps={{ name: 'hotel-luggage' }}
          label="Trazer chave para o Kov"
          description="Portabilidade de outra instituição"
          onPress={() => goToRegistrationFlux(navigation, APPLICATION_FLUX_TYPE.PORTABILITY)}
        />
        {excluded.length > 0 && (
          <NavigationLine
            prefixIconProps={{ name: 'ui-folder' }}
            label="Chaves excluídas"
            description="Não recebem mais Pix no Kov"
            onPress={() => navigation.navigate(KEY_SCREENS.DICT_EXCLUDED_KEYS, { data: excluded })}
          />
        )}
      </CardRows>
    </View>
  );
}

/** The customer's Pix keys. */
export default function DictKeyManagement({ navigation }: ScreenProps) {
  const query = useClientKeys();
  const { refetch } = query;
  // The bank may refuse to list the keys of customers who have none.
  const mayRegister = hasAnswered(query);
  // Kept apart from the query's own error, because that one may also belong to a first load, which
  // `Loaded` has to present.
  const [failure, setFailure] = useState<Error | null>(null);
  useErrorAlert(failure);
  /** If the list is already visible, an error is shown in an alert. */
  const reload = useCallback(async () => {
    const { data, error } = await refetch();
    // Without data the alert stays away, since there is no list that it could cover. A successful
    // reload has no error and so clears the previous failure.
    setFailure(data ? error : null);
  }, [refetch]);
  // Reload whenever the customer returns, because claims progress by themselves.
  useEffect(() => navigation.addListener('focus', () => void reload()), [navigation, reload]);
  return (
    <ListScreen
      header={KovUser.isPJ() ? 'Chaves Pix da empresa' : 'Minhas chaves Pix'}
      footer={mayRegister && <Button label="Cadastrar chave" onPress={() => goToRegistrationFlux(navigation)} />}
    >
      <Loaded query={query}>{({ keys }) => <Keys keys={keys} navigation={navigation} onRefresh={reload} />}</Loaded>
    </ListScreen>
  );
}

interface Props {
  keys: KeyRecord[];
  navigation: Navigation;
  onRefresh(): Promise<void>;
}

/**
 * Personal customers get one list with all their keys. Companies get a tab for each group, but
 * only if both groups have keys.
 */
function Keys({ keys, ...list }: Props) {
  const [tab, setTab] = useState(0);
  // The order here is the order of the tabs, and `cardsOf` finds a group by its position in it.
  // Empty groups are dropped, so index 0 means the pending keys if none is active.
  const groups = (['active', 'pending'] as const).filter((group) => keysIn(keys, group).length > 0);
  const cards = {
    ...list,
    empty: {
      iconName: 'user-key',
      title: KovUser.isPJ() ? 'A empresa não tem chaves Pix' : 'Você não tem chaves Pix',
      text: 'Com uma chave, quem paga não precisa saber agência e conta.',
    },
    footer: <OtherWays excluded={keysIn(keys, 'disabled')} navigation={list.navigation} />,
  };
  if (!KovUser.isPJ()) return <KeyCards {...cards} sections={createKeySectionListPF(keys)} />;

  const cardsOf = (index: number) => <KeyCards {...cards} sections={createKeySectionListPJ(keys, groups[index])} />;
  // With a single group, tabs would offer no choice. If there are no keys at all, `groups[0]` is
  // undefined and `empty` supplies the text for the list.
  if (groups.length < 2) return cardsOf(0);
  // With three active keys and one pending, the titles end in (3) and (1).
  const routes = groups.map((key) => ({ key, title: `${KEY_MANAGEMENT_TABS[key]} (${keysIn(keys, key).length})` }));
  return (
    <KovTabView
      navigationState={{ index: tab, routes }}
      onIndexChange={setTab}
      renderHeader={(bar) => <KovTabView.TabBar {...bar} />}
      renderScene={({ index }) => cardsOf(index)}
    />
  );
}
