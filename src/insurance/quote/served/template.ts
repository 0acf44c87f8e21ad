import { type Item, recordsOf } from '@/templates';
import type { Question } from '../questions/questions';
import type { ServedAction } from './actions';

/** What the insurer knows a quote or a change by. Each answer may add to it. */
export type References = Record<string, unknown>;

/** The kind of action that sends what the screen asks. */
export const SUBMIT = 'submit';

interface ServedButton {
  id?: string | number;
  title: string;
  kind: 'primary' | 'secondary' | 'transparent';
  action?: ServedAction;
}

/** A declaration above the buttons. */
interface ServedTerms {
  before?: string;
  link?: string;
  after?: string;
  /** What the link does. */
  action?: ServedAction;
}

/** A screen that the insurer describes, whichever operation has brought it. */
export interface Template {
  screen: {
    /** Of the bar. */
    title?: string;
    contentHeader: { title?: string; subtitle?: string; description?: string };
    footer: { buttons: ServedButton[]; terms?: ServedTerms };
  };
  /** Each is drawn by its `type`: see `ServedItems`. */
  items: Item[];
  metadata?: References;
}

interface WireButton {
  id?: string | number;
  /** A name, or its place in `FooterStyle`. */
  estilo?: string | number;
  titulo?: string;
  acao?: ServedAction;
}

export interface WireItem {
  /** "linha" when absent, and with rows of its own "secao". */
  tipo?: 'linha' | 'secao' | 'texto' | 'aviso' | 'pergunta';
  titulo?: string;
  subtitulo?: string;
  descricao?: string;
  tituloDireita?: string;
  icone?: string;
  acao?: ServedAction;
  template?: WireScreen;
  itens?: WireItem[];
  pergunta?: Question;
}

export interface WireScreen {
  tela: {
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

const TYPES = { linha: 'row', secao: 'section', texto: 'text', aviso: 'notice', pergunta: 'question' };

export const readItems = (items?: WireItem[]): Item[] =>
  recordsOf(items).map((item) => ({
    type: TYPES[item.tipo ?? (item.itens ? 'secao' : 'linha')],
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

/** Screens with records of their own in the place of `itens` are read on top of this. */
export function readTemplate({ tela, itens, metadata }: WireScreen): Template {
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

/** The references after an answer: what it repeats replaces what was known. */
export const extended = (references?: References, { metadata }: Pick<Template, 'metadata'> = {}): References => ({
  ...references,
  ...metadata,
});
