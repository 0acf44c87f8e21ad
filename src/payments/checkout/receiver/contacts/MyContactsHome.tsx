import type { Navigation } from '@/core/navigation';
import { ContactList } from './ContactList';

export default function MyContactsHome({ navigation }: { navigation: Navigation }) {
  return (
    <ContactList
      navigation={navigation}
      title="Meus contatos"
      onChoose={(contactId) => navigation.navigate('ContactDetail', { contactId })}
    />
  );
}
