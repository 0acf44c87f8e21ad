import { joinLines } from '../shared/joinLines';

/** A flat record: "textoTitulo…" names a subject, and "listaTexto…" of the same subject holds its lines. */
export type AboutInfo = Record<string, string | Record<string, string | undefined>[] | undefined>;

export interface LineText {
  /** "Pagamento", "Cancelamento" … */
  subject: string;
  title: string;
  text: string;
}

const TITLE = 'textoTitulo';

/** The texts that the bank has about a line, in its order. A title without lines is none. */
export const lineTexts = (about: AboutInfo = {}): LineText[] =>
  Object.entries(about).flatMap(([name, title]) => {
    const subject = name.slice(TITLE.length);
    const lines = about[`listaTexto${subject}`];
    return name.startsWith(TITLE) && title && Array.isArray(lines)
      ? { subject, title: String(title), text: joinLines(lines) }
      : [];
  });
