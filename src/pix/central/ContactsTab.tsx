import { ContactPicker } from '@/journeys/contacts';
import type { TabProps } from './tabs';

/** Any number or e-mail of a contact may be a Pix key. */
export const ContactsTab = ({ navigation, params }: TabProps) => (
  <ContactPicker
    purpose="Com sua permissão, você escolhe um contato e paga sem digitar a chave."
    name={params.name}
    onSelect={(contact) => navigation.navigate('PixPhoneSelection', { ...params, contact })}
  />
);
