/*
 * Loads the menu entries from the registration system and shows them as a list that opens screens.
 * The entries are first narrowed for restricted customers and then converted, in that order,
 * because the filter needs the names as the bank sends them. Without entries, the page points to
 * the customer's branch and offers a way to get in touch.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { getMenuList, toEntry } from './menu';
import { menuRequest } from './operations';

/** The menu of the registration data. Young customers only see the basic entries. */
export default function RegistrationMenu({ navigation }: ScreenProps) {
  const menu = useAnswer(menuRequest);
  return (
    <ScreenContainer header="Meu Cadastro">
      <Loaded
        query={menu}
        listIn={(all) => getMenuList(all, KovUser.isBrotal()).map(toEntry)}
        empty={{
          iconName: 'user-information',
          title: 'Nada para atualizar por aqui',
          text: 'Para mudar seus dados, procure sua agência.',
          action: talkToUs,
        }}
      >
        {(_, entries) => <EntryList navigation={navigation} entries={entries} />}
      </Loaded>
    </ScreenContainer>
  );
}
