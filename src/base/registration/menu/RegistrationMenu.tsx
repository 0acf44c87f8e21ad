import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { getMenuList, toEntry } from './menu';
import { menuRequest } from './operations';

/** The menu of the registration data. Teenagers only see the basic entries. */
export default function RegistrationMenu({ navigation }: ScreenProps) {
  const menu = useAnswer(menuRequest);
  return (
    <ScreenContainer header={<NavbarHeader title="Meu Cadastro" />}>
      <Loaded query={menu} empty="drawn">
        {(all) => {
          const entries = getMenuList(all, KovUser.isBrotal()).map(toEntry);
          if (entries.length > 0) return <EntryList navigation={navigation} entries={entries} />;
          return (
            <Message
              iconName="user-information"
              title="Nada para atualizar por aqui"
              text="Para mudar seus dados, procure sua agência."
            />
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
