import { type ReactNode, Suspense, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { BASE_BUNDLE } from '@/core/bundles';
import { pause } from '@/core/date/pause';
import { late } from '@/core/state';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { awaitReply } from '@/journeys/flow/reply';
import { greetedName } from '@/ui-kit/header/customer-name';
import type { LoginEnding } from '../flow/ending';
import { LoginSessionCoordinator } from '../flow/LoginSessionCoordinator';
import type { Selection } from '../flow/login-mode';
import { openNewAccount, openScreen } from '../flow/other-screens';
import { Swipe } from '../shortcuts/Swipe';
import { AccountCard, type AccountCardHandle } from './AccountCard';
import { typeOf } from './account-types';
import { BrandButton } from './BrandButton';
import { BrandScreen } from './BrandScreen';
import { HelpButton } from './HelpButton';
import { LoginLanding } from './LoginLanding';

const LOGIN_IS_DRAWN = 300;

/** The shortcuts appear when the login itself is ready. */
const ShortcutRow = late(async () => {
  await pause(LOGIN_IS_DRAWN);
  return import('../shortcuts/ShortcutRow');
});

interface Props {
  /** The accounts that can log in. The first one is selected. */
  accounts: AccountRecord[];
  /** Don't allow accounts that aren't stored on this phone. */
  only?: boolean;
  ending?: LoginEnding;
  /** Set if the customer only selects an account, without logging in. */
  selection?: Selection;
  header?: ReactNode;
  /** Starts the biometric or password login at once. */
  quickLogin?: boolean;
  /** Starts with the choice of an account. */
  asksForAccount?: boolean;
}

/** Persons are greeted by their first name. */
const nameOf = (account: AccountRecord) => greetedName(account.nickname, modeOf(account) === 'PJ');

/** The option that opens the list of accounts instead of choosing one. */
const MANAGE = 'manage';

/** Where customers log in. */
export function LoginScreen({ accounts, only, selection, header, quickLogin, asksForAccount, ...props }: Props) {
  const styles = useStyles(LoginScreenStyles);
  const [chosen, setChosen] = useState<string>();
  const account = accounts.find(({ idAccount }) => idAccount === chosen) ?? accounts.at(0);
  const managesAccounts = !header;
  const [ending] = useState(() => ({ ...props.ending }));
  const card = useRef<AccountCardHandle>(null);
  useEffect(() => {
    LoginSessionCoordinator.selectedAccount = account;
  }, [account]);

  /** Another screen opens right after the login, so the home can load later. */
  function logInForShortcut() {
    ending.openHomeInLazyMode = true;
    card.current?.begin();
  }

  const readQrCode = () => openScreen('LoginCamera', { login: awaitReply<void>(logInForShortcut) });

  async function switchAccount() {
    const known = accounts.map((each) => ({
      label: each.nickname ?? '',
      description: typeOf(each).describe(each),
      value: each.idAccount,
    }));
    const manage = managesAccounts ? [{ label: 'Gerenciar contas', iconName: 'ui-settings', value: MANAGE }] : [];
    const { choose } = await import('@/journeys/asking/choose');
    const wanted = await choose({ title: 'Qual conta você quer acessar?', options: [...known, ...manage] });
    if (wanted === MANAGE) openScreen('StoredAccounts');
    else if (wanted) setChosen(wanted);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen opens
  useEffect(() => {
    if (asksForAccount && accounts.length > 1) void switchAccount();
    else if (quickLogin) card.current?.begin();
  }, []);

  const others = (
    <View style={styles.others}>
      <BrandButton kind="text" label="Outra conta" onPress={() => openNewAccount(ending)} />
      <BrandButton kind="text" label="Abrir conta" onPress={() => openScreen('NewAccountChooseType')} />
      {!header && <HelpButton />}
    </View>
  );

  const screen = (
    <BrandScreen nativeID={`${BASE_BUNDLE}_tti`} header={header} footer={account && !only && others}>
      {account ? (
        <>
          <BrandMark />
          <Title size="large" color="white" style={styles.greeting}>
            {['Olá', nameOf(account)].filter(Boolean).join(', ')}
          </Title>
          <Caption color="white" style={styles.welcome}>
            Bom te ver de novo.
          </Caption>
          <AccountCard
            ref={card}
            key={account.idAccount}
            account={account}
            ending={ending}
            selection={selection}
            onSwitch={accounts.length > 1 || managesAccounts ? switchAccount : undefined}
          />
          {!header && (
            <Suspense fallback={null}>
              <ShortcutRow account={account} onLogIn={logInForShortcut} onChoose={({ idAccount }) => setChosen(idAccount)} />
            </Suspense>
          )}
        </>
      ) : (
        <LoginLanding ending={ending} />
      )}
    </BrandScreen>
  );
  return managesAccounts && account ? (
    <Swipe towards="right" onSwipe={readQrCode}>
      {screen}
    </Swipe>
  ) : (
    screen
  );
}

const LoginScreenStyles = createStyles(() => ({
  greeting: { marginTop: 20 },
  welcome: { marginTop: 4, marginBottom: 24 },
  // Up to the screen's edge, so that all three fit next to each other.
  others: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginHorizontal: -16 },
}));
