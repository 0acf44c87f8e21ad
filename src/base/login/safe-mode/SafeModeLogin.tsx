/*
 * Loads the users known to the safe mode, shows one of them with a password form and lets the
 * customer switch. The list decides what appears: nothing while it loads, the landing page if it
 * is empty, otherwise the card of the chosen or first user. Choosing a user changes the picture,
 * theme and card together, since all of them derive from the same value.
 */
import { useEffect, useRef, useState } from 'react';
import { changeTheme } from '@/base/shared/theme';
import { Button } from '@/design-system/components/press/Button';
import { choose } from '@/journeys/asking/choose';
import { SecretField, type SecretFieldHandle } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { openNewAccount } from '../flow/other-screens';
import { tellRefusal } from '../flow/tellRefusal';
import { AccountHeading } from '../screen/AccountHeading';
import { BrandButton } from '../screen/BrandButton';
import { BrandScreen } from '../screen/BrandScreen';
import { FormCard } from '../screen/FormCard';
import { Greeting, LoginLanding } from '../screen/LoginLanding';
import { signInSafeMode } from './safe-mode';
import { findSafeModeUsers, idOf, type KnownUser } from './users';

const tellUnavailable = () => KovAlert.alert('Por enquanto não é possível trocar a senha. Tente de novo em instantes.');

function SafeModeCard({ user, onSwitch }: { user: KnownUser; onSwitch(): void }) {
  const { who, image, nickname, accountDescription, accountAccessibilityLabel } = user;
  const password = useRef<SecretFieldHandle>(null);
  // The mode has to be "PF", or signInSafeMode throws before it sends anything.
  const enter = (secret: string) =>
    run(
      () => onlyFor(secret, signInSafeMode({ ...who, mode: 'PF' }, secret)),
      (error) => tellRefusal(error, password.current),
    );

  return (
    <FormCard onSubmit={({ senha }) => enter(senha)}>
      <AccountHeading
        image={image}
        name={nickname}
        description={accountDescription}
        accessibilityLabel={`${nickname}. ${accountAccessibilityLabel}`}
        onSwitch={onSwitch}
      />
      <SecretField ref={password} name="senha" length={8} label="Senha de 8 dígitos" />
      <Button label="ENTRAR" debounceTime={500} onPressFormBehavior="submit" />
      <Button label="Esqueci minha senha" kind="transparent" size="small" width="auto" onPress={tellUnavailable} />
    </FormCard>
  );
}

/**
 * Marks the logins started from the landing page and from "Outra conta" as safe mode too.
 */
const ending = { safeMode: true };

/** Login of the safe mode. Only for persons, and only by password. */
export default function SafeModeLogin() {
  // Undefined means still loading, an empty array means that no user is known. The early return
  // below relies on this difference.
  const [users, setUsers] = useState<KnownUser[]>();
  const [chosen, setChosen] = useState<KnownUser>();
  // Until someone is chosen, the first user of the list is shown.
  const user = chosen ?? users?.[0];
  useEffect(() => void findSafeModeUsers().then(setUsers), []);
  // React treats the result of an effect as its cleanup, so changeTheme may return only a function
  // or undefined.
  useEffect(() => user && changeTheme(user.theme), [user]);

  async function switchUser() {
    const options = (users ?? []).map((value) => ({ label: value.nickname, description: value.accountDescription, value }));
    // Without a choice the current user stays. For a different user the card's key changes, so a
    // password typed for the former one isn't carried over.
    setChosen((await choose({ title: 'Qual conta você quer acessar?', options })) ?? user);
  }

  if (!user) return <BrandScreen>{users && <LoginLanding ending={ending} />}</BrandScreen>;
  return (
    <BrandScreen
      picture={user.imagemFundo}
      footer={<BrandButton kind="text" label="Outra conta" onPress={() => openNewAccount(ending)} />}
    >
      <Greeting />
      <SafeModeCard key={idOf(user.who)} user={user} onSwitch={switchUser} />
    </BrandScreen>
  );
}
