/*
 * Loads the customer's contacts of the one kind asked for.
 */
import { type ContactKind, findContacts } from './operations';

export const loadContacts = (tipo: ContactKind) => findContacts({ tipo });
