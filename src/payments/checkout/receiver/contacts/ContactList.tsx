/*
 * Shows the customer's contacts with a search by name and a button for adding one. Tapping a row
 * and adding a contact both end in onChoose with the contact's number, so the caller handles them
 * alike. Whether tracking is given decides how the screen for a new contact is opened and whether
 * the button is primary or secondary.
 */
import type { Navigation } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { useRecords } from '@/journeys/lists/records';
import type { Search } from '@/journeys/lists/useFound';
import { navigateWithCustomTracking, type TrackingOptions } from '../../shared/tracking';
import { ListButton } from '../shared/Page';
import { ContactRow } from './ContactRow';
import { contactRecords, type NewContactParams } from './contact';
import type { ContactEntry } from './operations';

interface Props {
  navigation: Navigation;
  title: string;
  /** Of the charge for which a payer is being chosen. */
  tracking?: TrackingOptions;
  /** Also called with a contact that was just added. */
  onChoose(contactId: number): void;
}

/**
 * An entry's nome is optional, so textsOf can return a list that holds undefined.
 */
const search: Search<ContactEntry> = { placeholder: 'Busque pelo nome', textsOf: ({ nome }) => [nome], inAllPages: true };

/** The list of contacts as a whole screen. */
export function ContactList({ navigation, title, tracking, onChoose }: Props) {
  const list = useRecords(contactRecords);
  // The rows take their spoken position from this list, not from the search results: the fifth of
  // ten loaded contacts stays "5 de 10" when a search shows it alone. The lookup with indexOf
  // compares object identity, so rows must receive the same objects as in list.records; a copy
  // would be read as "0 de 10".
  const all = list.records ?? [];

  function add() {
    // onChoose travels along as the callback, which NewContactAddress calls with the number of the
    // added contact.
    const params: NewContactParams = { onNavigateBackToContactsHome: onChoose };
    // Without tracking this is plain navigation. Otherwise the tracking data is passed on with a
    // suffix at its flowVersion, so "a" becomes "a_addedNewContact".
    if (!tracking) return navigation.navigate('AddNewContact', params);
    navigateWithCustomTracking(navigation, 'AddNewContact', params, {
      ...tracking,
      flowVersion: `${tracking.flowVersion}_addedNewContact`,
    });
  }

  return (
    <ListScreen
      header={title}
      footer={
        <ListButton
          label="Adicionar novo contato"
          testID="kov-button-register-contact"
          kind={tracking ? 'secondary' : 'primary'}
          accessibilityLabel="acessar a tela de adicionar novo contato"
          onPress={add}
        />
      }
    >
      <RecordList
        list={list}
        search={search}
        empty={{
          testID: 'kov-view-empty',
          picture: <Illustration illustration="img_contacts_emptyList" size="small" />,
          title: 'Você ainda não tem contatos',
          text: 'Adicione as pessoas e empresas que você costuma cobrar.',
        }}
        renderRow={(contact) => (
          <ContactRow
            contact={contact}
            testID="kov-view-item-contacts"
            itemTestID="kov-simple-item-contacts"
            place={`${all.indexOf(contact) + 1} de ${all.length}`}
            chevron
            purpose="acessar informações do contato"
            onPress={() => onChoose(contact.codigoPessoa)}
          />
        )}
      />
    </ListScreen>
  );
}
