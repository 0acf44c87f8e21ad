import { joinLines } from '../shared/joinLines';

/**
 * Field names starting with "textoTitulo" contain the title for a subject. The lines are in the field with "listaTexto" and the
 * same subject.
 */
export type AboutInfo = Record<string, string | Record<string, string | undefined>[] | undefined>;

export interface LineText {
  /** For example "Pagamento" or "Cancelamento". */
  subject: string;
  title: string;
  text: string;
}

const [TITLE, LIST] = ['textoTitulo', 'listaTexto'];

/** What customers have to be able to read before they sign, also if the bank sends it without a title. */
const USUAL_TITLES: Record<string, string | undefined> = {
  Pagamento: 'Sobre o pagamento',
  Cancelamento: 'Sobre o cancelamento',
};

/** The bank's texts about a credit line, in its order. Titles without lines are ignored. */
export const lineTexts = (about: AboutInfo = {}): LineText[] =>
  Object.entries(about).flatMap(([name, lines]) => {
    const subject = name.slice(LIST.length);
    const title = about[TITLE + subject] || USUAL_TITLES[subject];
    return name.startsWith(LIST) && title && Array.isArray(lines)
      ? { subject, title: String(title), text: joinLines(lines) }
      : [];
  });

/** What customers can read before they sign: the terms, and what the bank says about paying and cancelling. */
export const contractTexts = (about: AboutInfo, termsTitle: string) => [
  ...(Array.isArray(about.listaTextoTermo) ? [{ title: termsTitle, text: joinLines(about.listaTextoTermo) }] : []),
  ...lineTexts(about).filter(({ subject }) => subject !== 'Termo' && subject !== 'RegulamentoCashback'),
];
