/*
 * Draws one question with the field that its kind calls for, and translates between that field's
 * value and the form of an answer, a list of strings. It has no state: `given` comes from the
 * caller, and an edit hands a complete new list to `onChange`. Validation reads the same `given`,
 * so what is checked is what is shown.
 */
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { NumberField } from '@/design-system/components/field/NumberField';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { TextField } from '@/design-system/components/field/TextField';
import { DayField } from '@/journeys/day/DayField';
import { sendAdjustEvent } from '../../kit/tags';
import { marksAfter, problemOf, type QuoteQuestion, readNumbers } from './questions';

interface Props {
  question: QuoteQuestion;
  /** The page's title is already the question, so don't repeat it. */
  isTitled: boolean;
  /**
   * Ids of the options for the kinds that offer them, otherwise one text at the first place.
   */
  given?: string[];
  onChange(given: string[]): void;
}

export function QuestionField({ question, isTitled, given = [], onChange }: Props) {
  const { title, kind, control } = question;
  const options = question.options?.map(({ id, label, description }) => ({ id, label, description })) ?? [];
  // `problemOf` looks answers up by question id, hence the small record. `control` is spread last,
  // so a question's own properties win over the name and the validation set here.
  const asked = { name: question.id, customValidation: () => problemOf(question, { [question.id]: given }), ...control };
  // Without a visible label the group still tells screen readers its title.
  const group = { ...asked, label: isTitled ? undefined : title, accessibilityLabel: title };
  const field = { ...asked, label: isTitled ? 'Sua resposta' : title };
  const [text = ''] = given;
  // Needs a pattern with the `g` flag, since `match` would otherwise return just the first digit.
  // "123.456" becomes "123456", and a text without digits becomes '', which counts as unanswered.
  const only = (allowed: RegExp) => (typed: string) => onChange([typed.match(allowed)?.join('') ?? '']);
  function choose(id: string) {
    sendAdjustEvent(question.options?.find((option) => option.id === id)?.tag);
    onChange([id]);
  }
  switch (kind) {
    case 'choice':
      return <RadioButtonGroup {...group} options={options} selectedId={given[0]} onSelect={choose} />;
    // The old marks go along with the new ones, because `marksAfter` must know which option was
    // just added to decide whether an exclusive one clears the rest.
    case 'choices':
      return (
        <CheckboxGroup
          {...group}
          options={options}
          checkedIds={new Set(given)}
          onCheck={(ids) => onChange(marksAfter(question, given, [...ids]))}
        />
      );
    case 'list':
      return (
        <SelectField
          {...field}
          optionsList={options}
          optionsListTitle={title}
          value={given[0]}
          onSelect={(id) => onChange([id])}
        />
      );
    // Zero and an emptied field both give an empty list, so a required amount can't be answered
    // with 0.
    case 'amount':
      return (
        <MoneyField
          {...field}
          value={Number(text) || undefined}
          onChange={({ value }) => onChange(value ? [String(value)] : [])}
        />
      );
    case 'number':
      return (
        <NumberField
          {...field}
          maxLength={question.maxLength ?? 9}
          value={text ? Number(text) : undefined}
          onChangeText={(typed) => onChange(typed ? [typed] : [])}
        />
      );
    // The text is rewritten while it is typed: "4;11" turns into "4,11" at once.
    case 'numbers':
      return (
        <TextField
          {...field}
          hint="Separe por vírgulas: 4, 11"
          value={text}
          maxLength={60}
          onChangeText={(typed) => onChange([readNumbers(typed)])}
        />
      );
    case 'date':
      return <DayField {...field} value={text} onChange={(day) => onChange([day])} />;
    case 'document':
    case 'cep':
      return <TextField {...field} type={kind === 'cep' ? 'cep' : 'cpfCnpj'} value={text} onChangeText={only(/\d/g)} />;
    case 'story':
      return <TextAreaField {...field} value={text} maxLength={question.maxLength} onChangeText={(typed) => onChange([typed])} />;
    default:
      return (
        <TextField {...field} value={text} maxLength={question.maxLength ?? 200} onChangeText={(typed) => onChange([typed])} />
      );
  }
}
