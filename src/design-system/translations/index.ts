/*
 * Gives the components their texts by family, in Portuguese or English. `texts` holds every
 * family, and `english` repeats the shape of three of them. Each call of a hook or of
 * `createTranslationGettersByNamespace` asks `inLanguage` again, so a text read while drawing
 * follows a change of language, while one kept in a constant doesn't. `Common` and `Form` aren't
 * in `english`: their `default` getters choose the language themselves. The remaining families
 * stay Portuguese in both cases.
 */
import { inLanguage } from './language';
import { Common, Form, maskTexts } from './shared';

/** Texts of the components themselves, by family. Screens have their own texts. */
const texts = {
  Common,
  Form,
  Mask: maskTexts,
  RadioButtonGroup: {
    default: { deprecation_warning: 'O componente RadioButton será removido. Utilize o RadioButtonGroup.' },
  },
  SelectField: {
    default: {
      selection: 'Selecione',
      selected_items: 'itens selecionados',
      button_label: 'Confirmar',
      nothing_found: 'Nada encontrado para',
    },
  },
  SearchField: {
    default: { search: 'Buscar', clear: 'Limpar busca', cancel: 'Cancelar' },
  },
  Calendar: {
    default: {
      day: 'Escolha a data',
      month: 'Escolha o mês',
      year: 'Escolha o ano',
      period: 'Escolha o período',
      start: 'Escolha o começo do período',
      end: 'Escolha o fim do período',
      refused: 'Escolha outra data',
      button_label: 'Confirmar',
    },
    a11y: { calendar: { selected: 'selecionado', today: 'hoje', previous: 'Anterior', next: 'Próximo' } },
  },
  CardImage: {
    a11y: { label_button_detail: 'Ver detalhes', accessibility_label_button_detail: 'Ver detalhes de' },
  },
  Rating: {
    a11y: {
      note: 'Nota',
      intermediate_text: 'de',
      kind: {
        number: { singular: 'ponto', plural: 'pontos' },
        star: { singular: 'estrela', plural: 'estrelas' },
        heart: { singular: 'coração', plural: 'corações' },
      },
      like_label: {
        good_or_bad: { good: 'Bom', bad: 'Ruim' },
        like_or_unlike: { like: 'Gosto', unlike: 'Não gosto' },
        liked_or_notliked: { liked: 'Gostei', notliked: 'Não gostei' },
      },
    },
  },
};

/**
 * `Partial` lets `english` leave out a whole family, but not a single text of one. That matters
 * because the fallback works by family: in English, `Rating` is missing there and comes from
 * `texts`, whereas a text missing inside `Calendar` would simply be undefined.
 */
type Texts = typeof texts;

/** Only the texts that customers abroad can see. */
const english: Partial<Texts> = {
  SelectField: {
    default: {
      selection: 'Select',
      selected_items: 'selected items',
      button_label: 'Confirm',
      nothing_found: 'Nothing found for',
    },
  },
  SearchField: { default: { search: 'Search', clear: 'Clear search', cancel: 'Cancel' } },
  Calendar: {
    default: {
      day: 'Choose the date',
      month: 'Choose the month',
      year: 'Choose the year',
      period: 'Choose the period',
      start: 'Choose the beginning of the period',
      end: 'Choose the end of the period',
      refused: 'Choose another date',
      button_label: 'Confirm',
    },
    a11y: { calendar: { selected: 'selected', today: 'today', previous: 'Previous', next: 'Next' } },
  },
};
/**
 * `Object.fromEntries` loses the names of its keys, so this type restores them for the cast in
 * `Translation`: `Rating` becomes `useRatingTranslation`, which returns `Texts['Rating']`. Change
 * the template here and the one there together, since the cast hides a difference from the
 * compiler.
 */
type Hooks = { [Name in keyof Texts as `use${Name}Translation`]: () => Texts[Name] };

/** The texts of one family: `createTranslationGettersByNamespace('Rating').a11y.note`. */
export const createTranslationGettersByNamespace = <Name extends keyof Texts>(namespace: Name): Texts[Name] =>
  inLanguage(texts, english)[namespace] ?? texts[namespace];

/** Hooks for the texts of each family, for example `Translation.useRatingTranslation().a11y.note`. */
export const Translation = {
  Common,
  Form,
  ...(Object.fromEntries(
    Object.keys(texts).map((name) => [`use${name}Translation`, () => createTranslationGettersByNamespace(name as keyof Texts)]),
  ) as Hooks),
};
