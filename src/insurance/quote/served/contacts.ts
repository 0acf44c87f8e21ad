import { policySystem } from '../../kit/systems';
import { readItems, readTemplate, type Template, type WireItem, type WireScreen } from './template';

interface WireContacts extends WireScreen {
  listaContatos: (Omit<WireItem, 'subtitulo'> & { subTitulo?: string })[];
}

/** On the contact screens, the list of rows and the subtitles have different names. */
export const adaptContactUsTemplate = ({ listaContatos, ...screen }: WireContacts): Template => ({
  ...readTemplate(screen),
  items: readItems(listaContatos.map(({ subTitulo, ...contact }) => ({ ...contact, subtitulo: subTitulo }))),
});

/** The contact details for a product, for example "residencial". The version is the one used for the product's screens. */
export const fetchContacts = policySystem.get<{ produto: string; versao: string }, Template, WireContacts>(
  '{versao}/fale-conosco/{produto}',
  { read: adaptContactUsTemplate },
);
