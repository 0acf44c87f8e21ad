import { type ContactKind, findContacts } from './operations';

export const contacts = (tipo: ContactKind) => ({
  queryKey: ['registration contacts', tipo],
  queryFn: () => findContacts({ tipo }),
});
