import { KovError } from '@/core/errors';

/** A way to reach the insurer. */
export interface Channel {
  id: string;
  title: string;
  icon: string;
  subtitle?: string;
  description?: string;
  url?: string;
}

export interface Channels {
  title: string;
  subtitle?: string;
  contacts: Channel[];
}

interface ChannelsText {
  titulo: string;
  descricao?: string;
  contatos: { id?: string; titulo: string; icone?: string; subtitulo?: string; descricao?: string; url?: string }[];
}

/** The insurer sends the page as JSON text. `failure` is said where there is none. */
export function parseContacts({ textoModelo }: { textoModelo?: string }, failure: string): Channels {
  if (!textoModelo) throw new KovError(failure);
  const { titulo, descricao, contatos }: ChannelsText = JSON.parse(textoModelo);
  const contacts = contatos.map((each, place) => ({
    id: each.id ?? String(place),
    title: each.titulo,
    icon: each.titulo === 'WhatsApp' ? 'telephone-circle' : (each.icone ?? 'ui-phone'),
    subtitle: each.subtitulo,
    description: each.descricao,
    url: each.url,
  }));
  return { title: titulo, subtitle: descricao, contacts };
}
