// Form items of the newer kit. Only the members that are named here are taken from the description.
import { createContext, useContext } from 'react';
import { DateUtil } from '@/core/date';
import { DateField } from '@/design-system/components/calendar/DateField';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { NumberField } from '@/design-system/components/field/NumberField';
import { PasswordField } from '@/design-system/components/field/PasswordField';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { TextField } from '@/design-system/components/field/TextField';
import { useValue } from '@/design-system/form';
import { DefaultMasks, type MaskName } from '@/design-system/masks';
import { Details } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { useBindAction, usePerformer } from '../actions/screen';
import { CALENDAR_KIND, type Item, type Params } from '../description/configuration';
import { amountOf, asText, entryOf, givenId, numberOf, recordsOf } from '../description/reading';
import { baseNameOf, firstNameOf } from '../frame/parameters';
import type { ItemProps, ItemTypes } from '../items/Items';
import { optionsOf, TemplateParagraph, TemplateSectionTitle } from '../items/small';
import { choiceOf, parseToLocaleDateString, performValidation, roomIn } from './rules';

/** Values of the fields on which other items can depend. The form keeps them. */
export const Choices = createContext({ choices: {} as Params, choose(_name: string, _value: unknown) {} });

/**
 * A field that others depend on lives in Choices, not in the component. Reading goes through
 * choiceOf, so the server's value shows until the customer chooses, and writing uses firstNameOf,
 * the same key that choiceOf looks up.
 */
function useChoice(item: Item) {
  const { choices, choose } = useContext(Choices);
  return [choiceOf(item, choices), (value: unknown) => choose(firstNameOf(item.name) ?? '', value)] as const;
}

/** The customer can't correct a disabled field, so it's always valid. */
const frameOf = ({ name, label, hint, required, disabled, size }: Item) => ({
  name,
  label,
  hint,
  required: required && !disabled,
  disabled,
  size,
});
/**
 * Used by text and number fields alike. Without rules performValidation has no message to return.
 */
const rulesOf = ({ disabled, validations }: Item) => (disabled ? undefined : validations);

/**
 * The value goes out under the base name, so that a suffix added to tell duplicated names apart
 * isn't part of the key.
 */
const underItsName = ({ name = '' }: Item, value: unknown) => ({ [baseNameOf(name)]: value });

/**
 * State and validation shared by the text fields. The server's value is only the start; a
 * different one after a refresh comes in because fieldKeysOf then gives the field a new key.
 */
function useTyped(item: Item) {
  const [value, onChangeText] = useValue<string>(undefined, asText(item.value) ?? '');
  // The rules see text as `__value` here, while those of the number fields see a number.
  const customValidation = (text: string) => performValidation(text, rulesOf(item));
  return {
    ...frameOf(item),
    value,
    onChangeText,
    customValidation,
    placeholder: item.placeholder,
    maxLength: numberOf(item.maxLength),
  };
}

const counted = (item: Item) => ({
  ...frameOf(item),
  minValue: amountOf(item.minValue),
  maxValue: amountOf(item.maxValue),
  // The field reports an object, but the rules compare the bare number: for { value: 1 } the rule
  // `__value > 1` fails and its message is shown.
  customValidation: ({ value }: { value: number }) => performValidation(value, rulesOf(item)),
});

function TextInput({ item }: ItemProps) {
  // Only a format that is an entry of DefaultMasks counts. With any other, type and mask stay
  // undefined and the field takes plain text.
  const type = entryOf<unknown>(DefaultMasks, item.format) ? (item.format as MaskName) : undefined;
  // This mask only measures how long the written text gets; the field itself is given just the
  // type.
  const mask = type && new DefaultMasks[type]();
  // maxLength has to follow the spread, because it replaces the plain limit from useTyped, even
  // with undefined. If a mask without a short limit of its own writes 11 digits as 14 characters,
  // a limit of 11 becomes 14.
  return (
    <TextField
      {...useTyped(item)}
      type={type}
      maxLength={roomIn(item, mask?.getMaxLength(), (text) => mask?.getValue(text) ?? text)}
    />
  );
}

const TextArea = ({ item }: ItemProps) => <TextAreaField {...useTyped(item)} />;

function Password({ item }: ItemProps) {
  // These two are held back from the spread: the item's validations aren't passed on, and
  // maxLength is passed only if it isn't zero and the item has no fixed length. With maxLength 8
  // and length 6, just the length 6 arrives.
  const { customValidation, maxLength, ...typed } = useTyped(item);
  return (
    <PasswordField
      {...typed}
      {...(maxLength && !item.length && { maxLength })}
      kind={item.kind}
      length={item.length}
      inlineValidation={item.inlineValidation}
    />
  );
}

/**
 * Starts from `initialValue`, whereas the money field starts from `value`. fieldKeysOf looks at
 * both, so either field restarts when its number changes.
 */
const Count = ({ item }: ItemProps) => (
  <NumberField
    {...counted(item)}
    initialValue={amountOf(item.initialValue)}
    prefix={item.showsMonetaryPrefix ? 'R$' : undefined}
    suffix={item.showsSuffix ? asText(item.unitaryValue) : undefined}
  />
);

const Amount = ({ item }: ItemProps) => (
  <MoneyField
    {...counted(item)}
    initialValue={amountOf(item.value)}
    currencyType={asText(item.currencyType)}
    precision={numberOf(item.precision)}
  />
);

function Select({ item }: ItemProps) {
  const { label = 'Caixa de seleção', size = 'regular', selectionLabel = 'Selecione', optionsListTitle, useRefresh } = item;
  const performer = usePerformer();
  const [value, choose] = useChoice(item);
  // The choice is stored before the refresh, so dependent items react at once. `value` is still
  // the one from the render in which the customer chose, which is why it can be put back after a
  // failure.
  async function select(id: string) {
    choose(id);
    if (!useRefresh) return;
    const refresh = () => performer.refreshScreen(underItsName(item, givenId(item.optionsList, id)));
    // A finished refresh is turned into true, whatever it returns itself, so a falsy result means
    // that it didn't succeed.
    const isRefreshed = await run(() => refresh().then(() => true));
    // The rest of the screen, such as a price, still belongs to the former choice.
    if (!isRefreshed) choose(value);
  }
  // The defaults above only replace undefined, so a null selectionLabel still gets here and
  // becomes empty text. These texts must be spread after frameOf, whose undefined label or size
  // would otherwise overwrite the defaults.
  const texts = { label, size, selectionLabel: selectionLabel ?? '', optionsListTitle };
  return <SelectField {...frameOf(item)} {...texts} optionsList={optionsOf(item.optionsList)} value={value} onSelect={select} />;
}

const dateKinds = {
  [CALENDAR_KIND.CALENDAR]: 'default',
  [CALENDAR_KIND.MONTH]: 'monthYear',
  [CALENDAR_KIND.YEAR]: 'year',
} as const;

/** Servers write days in several ways, but the calendar compares them as "YYYY-MM-DD". It also knows "YYYY-MM" and "YYYY". */
function dayOf(written: unknown) {
  const text = asText(written) ?? '';
  // "2026" and "2026-05" pass unchanged, while anything else, such as a full day, goes through
  // DateUtil. An empty result becomes undefined, so the calendar gets no limit instead of an empty
  // one.
  return /^\d{4}(-\d{2})?$/.test(text) ? text : DateUtil.format(text, 'YYYY-MM-DD') || undefined;
}

function Day({ item }: ItemProps) {
  const bind = useBindAction();
  const { title, disableWeekend, scrollable, ...days } = item.calendarProps ?? {};
  // The names on the left must keep the order of the array on the right.
  const [minDate, maxDate, initialDate] = [days.minDate, days.maxDate, days.initialDate].map(dayOf);
  return (
    <DateField
      {...frameOf(item)}
      title={title}
      minDate={minDate}
      maxDate={maxDate}
      initialDate={initialDate}
      disableWeekend={disableWeekend}
      scrollable={scrollable}
      kind={entryOf(dateKinds, item.calendarType)}
      // Not `onChange`: if the action opens another screen, customers who return may confirm the same day.
      onConfirm={(day) => bind(item.action, underItsName(item, parseToLocaleDateString(day)))?.()}
    />
  );
}

/**
 * The only id in a single checkbox's set. It isn't sent, since gather only asks whether the set is
 * empty.
 */
const TICKED = 'ticked';

/** Without a box, so that consecutive checkboxes look like one group. */
function Checkbox({ item }: ItemProps) {
  // Only a real true ticks the box at the start; the text "true" doesn't.
  const [ids, setIds] = useValue<Set<string>>(undefined, new Set(item.checked === true ? [TICKED] : []));
  const options = [{ id: TICKED, label: item.label }];
  // The text already stands beside the tick as the option's label, so the group's own label is
  // cleared after frameOf has set it.
  return <CheckboxGroup {...frameOf(item)} label={undefined} borderless options={options} checkedIds={ids} onCheck={setIds} />;
}

function Checkboxes({ item }: ItemProps) {
  const [ids, choose] = useChoice(item);
  const options = optionsOf(item.optionsList);
  // Choices keeps an array, because choiceOf recognises several ids by Array.isArray and would
  // treat a Set as one single choice.
  return <CheckboxGroup {...frameOf(item)} options={options} checkedIds={new Set(ids)} onCheck={(next) => choose([...next])} />;
}

function Toggle({ item }: ItemProps) {
  // Switching off stores false, which still wins over a server's true, since choiceOf falls back
  // only for null or undefined.
  const [isOn, choose] = useChoice(item);
  return <Switch {...frameOf(item)} description={item.description} value={isOn} onValueChange={choose} />;
}

function Radios({ item }: ItemProps) {
  // Keeps its selection itself, so `visibleWhen` can't follow a radio group: it has no entry in
  // startValues.
  const [id, select] = useValue<string | undefined>(undefined, asText(item.value));
  return <RadioButtonGroup {...frameOf(item)} options={optionsOf(item.optionsList)} selectedId={id} onSelect={select} />;
}

/**
 * The keys are the `type` values of the description. startValues and writers in the rules use the
 * same keys, so renaming one here means renaming it there. A field on which others may depend
 * needs both useChoice and a start value.
 */
export const fieldTypes: ItemTypes = {
  textInput: TextInput,
  textArea: TextArea,
  password: Password,
  numberField: Count,
  moneyField: Amount,
  selectField: Select,
  dateField: Day,
  checkbox: Checkbox,
  checkboxGroup: Checkboxes,
  switch: Toggle,
  radioGroup: Radios,
  title: TemplateSectionTitle,
  text: TemplateParagraph,
  list: ({ item }) => <Details title={item.title} details={recordsOf(item.lines)} />,
};
