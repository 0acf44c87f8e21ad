import { useState } from 'react';
import { ContactPicker } from '../payment/payee/contacts/ContactPicker';
import type { TabProps } from './tabs';

/** Any number or e-mail of a contact may be a Pix key. */
export function ContactsTab({ isOpen, navigation, params }: TabProps) {
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  if (!wasOpened) return null; // otherwise an iPhone would ask for the contacts while the customer uses another tab
  return (
    <ContactPicker name={params.name} onSelect={(contact) => navigation.navigate('PixPhoneSelection', { ...params, contact })} />
  );
}
