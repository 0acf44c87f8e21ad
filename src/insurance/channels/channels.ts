import { KovError } from '@/core/errors';
import { readTemplate, type Template, type WireScreen } from '../quote/served/template';

interface ChannelsText {
  titulo: string;
  descricao?: string;
  contatos: { titulo: string; icone?: string; subtitulo?: string; descricao?: string; url: string }[];
}

/**
 * The ways to reach an insurer who sends them as JSON text, drawn like any described screen. `failure` is said where there
 * are none, and `subtitle` for an insurer who describes none.
 */
export function parseContacts({ textoModelo }: { textoModelo?: string }, failure: string, subtitle?: string): Template {
  if (!textoModelo) throw new KovError(failure);
  const { titulo, descricao, contatos }: ChannelsText = JSON.parse(textoModelo);
  const screen: WireScreen = {
    tela: { cabecalho: { titulo, subtitulo: subtitle ?? descricao } },
    itens: contatos.map(({ url, ...contact }) => ({
      ...contact,
      icone: contact.titulo === 'WhatsApp' ? 'telephone-circle' : contact.icone,
      acao: { tipo: 'redirect', destino: url },
    })),
  };
  return readTemplate(screen);
}
