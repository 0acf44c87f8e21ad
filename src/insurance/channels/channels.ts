import { KovError } from '@/core/errors';
import { readJson } from '@/core/request';
import { readTemplate, type Template, type WireScreen } from '../quote/served/template';

interface ChannelsText {
  titulo: string;
  descricao?: string;
  contatos: { titulo: string; icone?: string; subtitulo?: string; descricao?: string; url?: string }[];
}

/**
 * Converts the insurer's contact details, which are sent as JSON text, to a screen. `failure` is the error message if there are
 * none, and `subtitle` is needed for insurers that don't send one.
 */
export function parseContacts({ textoModelo }: { textoModelo?: string }, failure: string, subtitle?: string): Template {
  if (!textoModelo) throw new KovError(failure);
  const { titulo, descricao, contatos }: ChannelsText = readJson(textoModelo);
  const screen: WireScreen = {
    tela: { cabecalho: { titulo, subtitulo: subtitle ?? descricao } },
    itens: contatos.map(({ url, ...contact }) => ({
      ...contact,
      icone: contact.titulo === 'WhatsApp' ? 'telephone-circle' : contact.icone,
      acao: url ? { tipo: 'redirect', destino: url } : undefined,
    })),
  };
  return readTemplate(screen);
}
