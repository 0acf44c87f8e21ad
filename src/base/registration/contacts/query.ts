import { type ContactKind, findContacts } from './operations';

export const contacts = (tipo: ContactKind) => ({ queryKey: ['contacts', tipo], queryFn: () => findContacts({ tipo }) });
