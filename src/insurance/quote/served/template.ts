import { entryOf, type Item, recordsOf } from '@/templates';
import type { QuoteQuestion } from '../questions/questions';
import type { ServedAction } from './actions';

/** Identifies a quote or a change for the insurer. Each answer can add more values. */
export type References = Record<string, unknown>;

/** The type of action that sends the screen's answers. */
export const SUBMIT = 'submit';

interface ServedButton {
  id?: string | number;
  title: string;
  kind: 'primary' | 'secondary' | 'transparent';
  action?: ServedAction;
}

/** A text above the buttons. */
interface ServedTerms {
  before?: string;
  link?: string;
  after?: string;
  /** The link's action. */
  action?: ServedAction;
}

/** The description of a screen, from any of the operations. */
export interface Template {
  screen: {
    /** The title in the header. */
    title?: string;
    contentHeader: { title?: string; subtitle?: string; description?: string };
    footer: { buttons: ServedButton[]; terms?: ServedTerms };
  };
  /** `type` decides how an item is shown, see `ServedItems`. */
  items: Item[];
  metadata?: References;
}

interface WireButton {
  id?: string | number;
  /** The name of the style, or its position in `FooterStyle`. */
  estilo?: string | number;
  titulo?: string;
  acao?: ServedAction;
}

export interface WireItem {
  /** One of `TYPES`, or one that the insurer has added since. */
  tipo?: string;
  titulo?: string;
  subtitulo?: string;
  descricao?: string;
  tituloDireita?: string;
  icone?: string;
  acao?: ServedAction;
  template?: WireScreen;
  itens?: WireItem[];
  pergunta?: QuoteQuestion;
}

export interface WireScreen {
  tela?: {
    titulo?: string;
    cabecalho?: { titulo?: string; subtitulo?: string; descricao?: string };
    rodape?: { botoes?: WireButton[] };
  };
  itens?: WireItem[];
  metadata?: References;
}

export const FooterStyle = ['primary', 'secondary', 'transparent'] as const;

const readButton = ({ id, estilo = 0, titulo = 'Continuar', acao }: WireButton): ServedButton => ({
  id,
  title: titulo,
  kind: FooterStyle.find((name, place) => name === estilo || place === Number(estilo)) ?? 'primary',
  action: acao,
});

const TYPES: Record<string, string> = { linha: 'row', secao: 'section', texto: 'text', aviso: 'notice', pergunta: 'question' };

/** If the insurer has added a type, the content decides. Otherwise customers could sign without having read the price. */
function typeOf({ tipo, titulo, itens, pergunta }: WireItem): string | undefined {
  const known = entryOf(TYPES, tipo);
  if (known) return known;
  if (pergunta) return 'question';
  if (itens) return 'section';
  return tipo && !titulo ? undefined : 'row';
}

export const readItems = (items?: WireItem[]): Item[] =>
  recordsOf(items).map((item) => ({
    type: typeOf(item),
    title: item.titulo,
    subtitle: item.subtitulo,
    description: item.descricao,
    rightTitle: item.tituloDireita,
    icon: item.icone,
    action: item.acao,
    template: item.template,
    items: item.itens && readItems(item.itens),
    question: item.pergunta,
  }));

/** Converts the server's format. Screens that don't use `itens` add their own data to the result. */
export function readTemplate({ tela = {}, itens, metadata }: WireScreen): Template {
  const { titulo, subtitulo, descricao } = tela.cabecalho ?? {};
  return {
    screen: {
      title: tela.titulo,
      contentHeader: { title: titulo, subtitle: subtitulo, description: descricao },
      footer: { buttons: recordsOf(tela.rodape?.botoes).map(readButton) },
    },
    items: readItems(itens),
    metadata,
  };
}

/** Adds the references from an answer. New values replace old ones. */
export const extended = (references?: References, { metadata }: Pick<Template, 'metadata'> = {}): References => ({
  ...references,
  ...metadata,
});
