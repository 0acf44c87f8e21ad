import { useEffect, useState } from 'react';
import { changeTheme } from '@/base/shared/theme';
import { choose } from '@/journeys/asking/choose';
import { openNewAccount } from '../flow/other-screens';
import { BrandButton } from '../screen/BrandButton';
import { BrandScreen } from '../screen/BrandScreen';
import { Greeting, LoginLanding } from '../screen/LoginLanding';
import { SafeModeCard } from './SafeModeCard';
import { findSafeModeUsers, idOf, type KnownUser } from './users';

const ending = { safeMode: true };

/** Login of the safe mode. Only for persons, and only by password. */
export default function SafeModeLogin() {
  const [users, setUsers] = useState<KnownUser[]>();
  const [chosen, setChosen] = useState<KnownUser>();
  const user = chosen ?? users?.[0];
  useEffect(() => void findSafeModeUsers().then(setUsers), []);
  useEffect(() => user && changeTheme(user.theme), [user]);

  async function switchUser() {
    const options = (users ?? []).map((value) => ({ label: value.nickname, description: value.accountDescription, value }));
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
