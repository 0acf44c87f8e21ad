import { useEffect, useMemo, useState } from 'react';
import { onlyCurrent, useAnswer } from '@/core/query';
import { KovEventEmitter, type PhoneContact } from '@/core/shell';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { matchesText } from '@/design-system/search/matchesText';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { useShellEvent } from '@/journeys/task/useShellEvent';
import { nameOf, sectionizeContacts, textsOf } from './contacts';
import { readContacts, requestContacts } from './permission';

interface Props {
  /** Initial search text. If it matches a single contact, that one is selected automatically. */
  name?: string;
  onSelect(contact: PhoneContact): void;
}

/** Lets the customer choose a contact from the phone's address book. */
export function ContactPicker({ name, onSelect }: Props) {
  // After the permission, a failure must not hide behind the question for it.
  const query = onlyCurrent(useAnswer(readContacts));
  // Check again: the customer may have allowed it in the phone's settings.
  useShellEvent<void>(KovEventEmitter.createEventEmitterOnResume, () => void query.refetch());

  async function allow() {
    if (await requestContacts()) await query.refetch();
  }

  return (
    <Loaded query={query}>
      {(contacts) =>
        contacts ? (
          <ContactList contacts={contacts} name={name} onSelect={onSelect} />
        ) : (
          <Message
            iconName="ui-user"
            title="Encontre quem está na sua agenda"
            text="Com sua permissão, você escolhe um contato e paga sem digitar a chave."
            action={{ label: 'Permitir acesso', onPress: () => void allow() }}
          />
        )
      }
    </Loaded>
  );
}

function ContactList({ contacts, name = '', onSelect }: Props & { contacts: PhoneContact[] }) {
  const sections = useMemo(() => sectionizeContacts(contacts), [contacts]);
  const [meant] = useState(() => (name ? contacts.filter((contact) => matchesText(name, ...textsOf(contact))) : []));
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the contacts first show
  useEffect(() => {
    if (meant.length === 1) onSelect(meant[0]);
  }, []);

  return (
    <SearchCards
      empty={{ iconName: 'ui-user', title: 'Não foi encontrado nenhum contato na sua lista.' }}
      placeholder="Busque pelo nome ou telefone"
      sections={sections}
      textsOf={textsOf}
      initialTerm={meant.length > 1 ? name : ''}
      nothingFound="Nenhum resultado"
      keyExtractor={({ id }) => id}
      renderRow={(contact) => (
        <ContainerLine onPress={() => onSelect(contact)}>
          <Avatar label={nameOf(contact)} style={{ flex: 1 }} />
        </ContainerLine>
      )}
    />
  );
}
