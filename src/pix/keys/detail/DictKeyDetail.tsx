/*
 * Loads one key and shows its state, account, name and history. `loadKeyData` supplies everything
 * in one answer: the outer component uses the key for the header and footer, and `Detail` draws
 * the rest once the data is there. Which actions appear depends on the key's state, so a link to
 * this screen works for a key in any state.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { tell } from '@/journeys/asking/ask';
import { Loaded } from '@/journeys/pages/Loaded';
import { KEY_SCREENS } from '../constants';
import { KEY_KINDS, kindOf, textOf } from '../kinds';
import { KeyRow } from '../pages/KeyRow';
import { KeyScreen } from '../pages/KeyScreen';
import { KeySummary } from '../pages/KeySummary';
import { shareKey } from '../passOn';
import { defineStatusKey, stateOf, summaryOf } from '../status';
import { defineButtons } from './buttons';
import { type DetailParams, loadKeyData } from './loadKeyData';

/** A key with its state and account, and the actions that are possible now. */
export default function DictKeyDetail({ navigation, route: { params } }: ScreenProps<DetailParams>) {
  const query = useAnswer(loadKeyData, params);
  // Undefined until the answer arrives, which leaves out the share button and the footer buttons.
  const key = query.data?.key;
  // Sharing is only offered while the key receives payments, the same condition as for copying it
  // in `Detail`.
  const share = key &&
    defineStatusKey(key).receives && {
      iconProps: { name: 'ui-share' },
      accessibilityLabel: 'Compartilhar chave',
      onPress: () => void shareKey(textOf(key)),
    };
  return (
    <KeyScreen
      navigation={navigation}
      heading="Chave Pix"
      header={{ rightIconButtons: [share] }}
      buttons={key && defineButtons(key, navigation)}
    >
      <Loaded query={query}>{(data) => <Detail data={data} navigation={navigation} />}</Loaded>
    </KeyScreen>
  );
}

function Detail({ data, navigation }: { data: Awaited<ReturnType<typeof loadKeyData>>; navigation: Navigation }) {
  const { key, canChooseName, historic } = data;
  // Governs both the account and the name. A key with an open claim can't be changed, and neither
  // can a random one.
  const canChange = stateOf(key) === 'ACTIVE' && kindOf(key) !== KEY_KINDS.EVP;

  function goToChooseNameScreen() {
    // Also true if the names couldn't be loaded, so a failure there doesn't claim that there is no
    // other name.
    if (canChooseName) return navigation.navigate(KEY_SCREENS.DICT_CHOOSE_CLIENT_NAME, { key });
    tell({
      title: 'Não há outro nome para escolher',
      text: 'A chave mostra o nome que está no cadastro. Se ele mudou, atualize o cadastro primeiro.',
    });
  }

  // `historic` is undefined only if loading failed. An empty list is truthy, so it still opens the
  // history screen, which has its own message for it.
  return (
    <KeySummary
      {...summaryOf(key)}
      record={key}
      canCopy={defineStatusKey(key).receives}
      onChangeAccount={canChange ? () => navigation.navigate(KEY_SCREENS.DICT_CHANGE_KEY_ACCOUNT, { key }) : undefined}
    >
      <KeyRow
        iconName="ui-user"
        label="Nome para quem paga"
        description={capitalizeWithExceptions(key.nomeCliente)}
        action={canChange ? { iconName: 'ui-edit', hint: 'Alterar o nome.', onPress: goToChooseNameScreen } : undefined}
      />
      {historic ? (
        <NavigationLine
          prefixIconProps={{ name: 'clock-later' }}
          label="Histórico da chave"
          onPress={() => navigation.navigate(KEY_SCREENS.DICT_KEY_HISTORIC_KEY, { key, historic })}
        />
      ) : (
        <KeyRow iconName="clock-later" label="Histórico da chave" description="Falha ao carregar histórico." />
      )}
    </KeySummary>
  );
}
