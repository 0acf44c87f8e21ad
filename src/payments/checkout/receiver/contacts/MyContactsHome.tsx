/*
 * Shows the customer's contacts under "Meus contatos" and opens the details of the one chosen or
 * just added.
 */
import type { ScreenProps } from '@/core/navigation';
import { ContactList } from './ContactList';

export default function MyContactsHome({ navigation }: ScreenProps) {
  return (
    <ContactList
      navigation={navigation}
      title="Meus contatos"
      onChoose={(contactId) => navigation.navigate('ContactDetail', { contactId })}
    />
  );
}
