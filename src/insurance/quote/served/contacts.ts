import { policySystem } from '../../kit/systems';
import { readItems, readTemplate, type Template, type WireItem, type WireScreen } from './template';

interface WireContacts extends WireScreen {
  listaContatos: (Omit<WireItem, 'subtitulo'> & { subTitulo?: string })[];
}

/** The screens of contacts keep their rows apart, and write their subtitle in a way of their own. */
export const adaptContactUsTemplate = ({ listaContatos, ...screen }: WireContacts): Template => ({
  ...readTemplate(screen),
  items: readItems(listaContatos.map(({ subTitulo, ...contact }) => ({ ...contact, subtitulo: subTitulo }))),
});

/** How to speak with the insurer about a product: "residencial". Its version is that of the product's screens. */
export const fetchContacts = policySystem.get<{ produto: string; versao: string }, Template, WireContacts>(
  '{versao}/fale-conosco/{produto}',
  { read: adaptContactUsTemplate },
);
