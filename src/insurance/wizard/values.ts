import { StringUtil } from '@/core/text';
import { entryOf, evaluate } from '@/templates';
import type { Question } from '../quote/questions/questions';
import type { WizardComponent } from './description';

type Values = Record<string, unknown>;

/**
 * What a component shows: its own value, or what its expression makes of the others. A flag is nothing to read, and several
 * values are only for who takes several.
 */
export function shownValue({ type, evalValue, value }: WizardComponent, values: Values): string | string[] {
  const shown = evalValue ? resultOf(evalValue, values) : value;
  if (Array.isArray(shown)) return type === 'checkbox' ? shown.map(String) : '';
  return shown === undefined || shown === null || typeof shown === 'boolean' ? '' : String(shown);
}

/** An expression that can't be worked out, such as one over what isn't answered yet, gives nothing. */
function resultOf(expression: string, values: Values): unknown {
  try {
    return evaluate(expression, { values }, { formatMoney: StringUtil.formatMoneyInReal });
  } catch {
    return undefined;
  }
}

/** A component that asks something, and how. */
const KINDS: Record<string, Question['kind']> = {
  radio: 'choice',
  listItem: 'choice',
  checkbox: 'choices',
  select: 'list',
  optionListSearch: 'list',
  input: 'text',
  date: 'date',
};

/** Undefined for what only tells something. */
export function questionOf({ id, type, title = '', items, required, disabled, props }: WizardComponent): Question | undefined {
  const kind = entryOf(KINDS, type);
  if (!kind || disabled) return undefined;
  const options = items?.map((item) => ({ id: item.value || item.title, label: item.title, description: item.description }));
  return { id, title, kind: props?.kind ?? kind, options, isOptional: !required };
}

/** As `QuestionField` and the insurer's rules take them. */
export const givenOf = (component: WizardComponent, values: Values): string[] =>
  [shownValue(component, values)].flat().filter((text) => text !== '');
