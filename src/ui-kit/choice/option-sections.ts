import { foldText } from '@/design-system/search/matchesText';

export interface ListOption {
  texto: string;
  valor: string;
  key?: string;
  /** Any other data that the screen wants back when the option is chosen. */
  [more: string]: any;
}

export interface OptionSection {
  titulo?: string;
  opcoes: ListOption[];
}

export interface ShownSection {
  key: string;
  title?: string;
  data: ListOption[];
}

/** Options without a value, such as banks without a code, are told apart by their text. */
export const isSameOption = (one: ListOption, other?: ListOption | null) =>
  Boolean(other) && (one.valor || other?.valor ? one.valor === other?.valor : one.texto === other?.texto);

/** A single section has no heading. In forms that a server describes, its title is only the field's name. Options may lack a text. */
export const toSections = (options: OptionSection[]): ShownSection[] =>
  options.map(({ titulo, opcoes }, section) => ({
    key: titulo ?? String(section),
    title: options.length > 1 ? titulo : undefined,
    data: opcoes.map((option, place) => ({
      ...option,
      texto: option.texto ?? option.valor ?? '',
      key: option.key ?? `${section}_${place}`,
    })),
  }));

/** The search runs at every key press, so each option's normalised text is stored. */
const folded = new WeakMap<ListOption, string[]>();

function searchedTexts(option: ListOption) {
  let texts = folded.get(option);
  if (!texts) {
    texts = [foldText(option.texto), foldText(option.valor)];
    folded.set(option, texts);
  }
  return texts;
}

/** Keeps the options whose text or value contains the term. Sections without any are removed. */
export function filterSections(sections: ShownSection[], term: string): ShownSection[] {
  const searched = foldText(term);
  if (searched === '') return sections;
  const matches = (option: ListOption) => searchedTexts(option).some((text) => text.includes(searched));
  return sections.map((section) => ({ ...section, data: section.data.filter(matches) })).filter(({ data }) => data.length > 0);
}
