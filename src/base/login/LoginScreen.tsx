/*
 * Renders one of two versions of the brand screen, depending on whether an account is stored. With
 * an account, the form holds just the password, and submitting joins it with credentials derived
 * from that account before `signIn`. Both versions lead to "NewAccount" through the same callback.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovNavigation } from '@/core/navigation';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { run } from '@/journeys/run';
import { SecretField } from '@/journeys/SecretField';
import { AccountCard } from './AccountCard';
import { typeOf } from './account-types';
import { BrandScreen } from './BrandScreen';
import { credentialsOf } from './credentials';
import { signIn } from './sign-in';

/** Where customers log in with an account that the phone knows. Somebody new is shown the ways in. */
export function LoginScreen() {
  const styles = useStyles(LoginScreenStyles);
  // Read once, on the first render, so the screen keeps its account even if the stored list
  // changes meanwhile. An empty list gives undefined, which selects the greeting for newcomers.
  const [account] = useState(() => accounts.getAllAccounts().at(0));
  const openNewAccount = () => KovNavigation.navigation?.navigate('NewAccount');

  if (!account) {
    return (
      <BrandScreen>
        <BrandMark />
        <Title size="display" color="white" style={styles.greeting}>
          {'Que bom\nvocê por aqui!'}
        </Title>
        <View style={styles.ways}>
          <Button label="ACESSAR SUA CONTA" kind="transparent" size="large" width="auto" onPress={openNewAccount} />
        </View>
      </BrandScreen>
    );
  }

  // Spread after `length={8}` below, so these settings win wherever both name the same property.
  const { password } = typeOf(account);
  // The nickname "Maria Clara" is greeted as "Maria".
  const firstName = account.nickname?.split(' ')[0];
  // The key `senha` has to match the `name` of the secret field below, since the form hands over
  // its values by field name.
  return (
    <BrandScreen onSubmit={({ senha }) => run(() => signIn(credentialsOf(account), senha))}>
      <BrandMark />
      <Title size="large" color="white" style={styles.greeting}>{`Olá, ${firstName}`}</Title>
      <Caption color="white" style={styles.welcome}>
        Bom te ver de novo.
      </Caption>
      <AccountCard account={account} onSwitch={openNewAccount}>
        <SecretField name="senha" length={8} {...password} />
        <Button label="Entrar" width="auto" onPressFormBehavior="submit" />
      </AccountCard>
    </BrandScreen>
  );
}

const LoginScreenStyles = createStyles(() => ({
  greeting: { marginTop: 24 },
  welcome: { marginTop: 4, marginBottom: 24 },
  ways: { gap: 8, marginTop: 32 },
}));
