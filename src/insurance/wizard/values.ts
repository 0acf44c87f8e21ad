import { inReais } from '@/core/text';
import { entryOf, evaluate } from '@/templates';
import type { QuoteQuestion } from '../quote/questions/questions';
import type { WizardComponent, WizardItem } from './description';

type Values = Record<string, unknown>;

/**
 * The value to show: the component's own, or the result of its expression. Booleans aren't shown, and lists only for checkboxes.
 */
export function shownValue({ type, evalValue, value }: WizardComponent, values: Values): string | string[] {
  const shown = evalValue ? resultOf(evalValue, values) : value;
  if (Array.isArray(shown)) return type === 'checkbox' ? shown.map(String) : '';
  return shown === undefined || shown === null || typeof shown === 'boolean' ? '' : String(shown);
}

/** Returns undefined if the expression fails, for example because an answer is still missing. */
function resultOf(expression: string, values: Values): unknown {
  try {
    return evaluate(expression, { values }, { formatMoney: inReais });
  } catch {
    return undefined;
  }
}

/** The answer that choosing this item gives. */
export const idOfItem = ({ value, title }: WizardItem) => value || title;

/** The components that are questions, and their types. */
const KINDS: Record<string, QuoteQuestion['kind']> = {
  radio: 'choice',
  listItem: 'choice',
  checkbox: 'choices',
  select: 'list',
  optionListSearch: 'list',
  input: 'text',
  date: 'date',
};

/** Returns undefined for components that only show something. What `props` says takes precedence over the component itself. */
export function questionOf({ id, type, title = '', items, props, ...component }: WizardComponent): QuoteQuestion | undefined {
  const usual = entryOf(KINDS, type);
  const { kind = usual, required = component.required, disabled = component.disabled, maxLength, ...control } = props ?? {};
  if (!usual || disabled) return undefined;
  const options = items?.map((item) => ({ id: idOfItem(item), label: item.title, description: item.description }));
  return { id, title, kind, options, isOptional: !required, maxLength, control };
}

/** The answer in the format of `QuestionField`, which the rules use too. */
export const givenOf = (component: WizardComponent, values: Values): string[] =>
  [shownValue(component, values)].flat().filter((text) => text !== '');
