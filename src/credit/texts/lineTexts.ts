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

const TITLE = 'textoTitulo';

/** The bank's texts about a credit line, in its order. Titles without lines are ignored. */
export const lineTexts = (about: AboutInfo = {}): LineText[] =>
  Object.entries(about).flatMap(([name, title]) => {
    const subject = name.slice(TITLE.length);
    const lines = about[`listaTexto${subject}`];
    return name.startsWith(TITLE) && title && Array.isArray(lines)
      ? { subject, title: String(title), text: joinLines(lines) }
      : [];
  });
