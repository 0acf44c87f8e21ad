// Form items of the classic kit.
import { createContext, useContext, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovButton } from '@/ui-kit/basics/KovButton';
import { KovButtonGroup } from '@/ui-kit/basics/KovButtonGroup';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovCheckBoxGroup } from '@/ui-kit/choice/KovCheckBoxGroup';
import { KovOptionList } from '@/ui-kit/choice/KovOptionList';
import { KovRadioGroup } from '@/ui-kit/choice/KovRadioGroup';
import { KovSwitch } from '@/ui-kit/choice/KovSwitch';
import type { ListOption } from '@/ui-kit/choice/option-sections';
import { KovCalendar } from '@/ui-kit/form/KovCalendar';
import { KovDatePicker } from '@/ui-kit/form/KovDatePicker';
import { KovFormItem } from '@/ui-kit/form/KovFormItem';
import { KovPicker } from '@/ui-kit/form/KovPicker';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import { useBindAction, useParameters, usePerformer } from '../actions/screen';
import type { Item, Params } from '../description/configuration';
import { asText, recordsOf, toBool } from '../description/reading';
import { useManipulateParams, useSubmit } from '../frame/gathering';
import type { ItemProps, ItemTypes } from '../items/Items';
import { inputRules, sliderRules } from './classic-input';

/** Runs the events of a tab: `{ type: 'show' | 'hide', names }`. */
export const Events = createContext((_events?: Item[]) => {});

/** The frame already adds margins between the fields and at the sides. */
const fieldOf = ({ name, label, required = false }: Item) => ({ formID: name, label, required, first: true, style: flush });
/**
 * `fieldOf` can use this constant although it comes later, because it's only read when a control
 * is drawn.
 */
const flush = { marginHorizontal: 0 };
const wide = { alignSelf: 'stretch' } as const;
const row = { flexDirection: 'row', gap: 16 } as const;

const Input = ({ item }: ItemProps) => (
  <KovFormItem {...fieldOf(item)} {...inputRules(item)} terciary value={asText(item.value)} />
);

/** The kit's groups keep the positions of their choices. With this key they start again if a refresh changes the options. */
const keyOfValues = (options: { value?: unknown }[]) => JSON.stringify(options.map(({ value }) => value));

/**
 * Keeps the ticked values instead of positions. When a refresh changes the options and the group
 * starts again, those that still exist are therefore ticked as before.
 */
function CheckBoxes({ item }: ItemProps) {
  const [ticked, tick] = useState<unknown[]>([]);
  // An option without a value is never shown as ticked, because it couldn't be told apart from
  // others without one.
  const options = recordsOf<Params>(item.items).map(({ left, right, value }) => ({
    value,
    checked: value !== undefined && ticked.includes(value),
    text: left?.text,
    secondLabel: left?.secondLabel,
    thirdLabel: left?.thirdLabel,
    fourthLabel: left?.fourthLabel,
    textRight: right?.text,
    secondLabelRight: right?.secondLabel,
    thirdLabelRight: right?.thirdLabel,
    fourthLabelRight: right?.fourthLabel,
  }));
  return (
    <KovCheckBoxGroup
      key={keyOfValues(options)}
      {...fieldOf(item)}
      minChecked={item.minChecked}
      maxChecked={item.maxChecked}
      text={item.title}
      items={options}
      onCheck={tick}
    />
  );
}

/**
 * The selected position is looked up again on each render, from the value that the customer chose
 * last. If that option is gone, the one marked with `initialValue` is used, and then the first.
 * With the options `a` and `b` and `b` chosen, the position is 1.
 */
function Radios({ item }: ItemProps) {
  const values = recordsOf<Params>(item.values);
  // The server may have an option for "none". It has no value, and is sent as null.
  const options = values.map(({ value = null, label, secondLabel, thirdLabel, fourthLabel }) => {
    return { value, text: label, secondLabel, thirdLabel, fourthLabel };
  });
  // A ref is enough, since a choice doesn't need a redraw here and is only read at the next
  // render. It starts as undefined, which matches no option, because missing values have become
  // null. So "none" counts as chosen only after it has been pressed.
  const chosen = useRef<unknown>(undefined);
  const own = options.findIndex(({ value }) => value === chosen.current);
  const initial = values.findIndex(({ initialValue }) => initialValue === true);
  return (
    <KovRadioGroup
      key={keyOfValues(values)}
      {...fieldOf(item)}
      label={item.title}
      options={options}
      selectedIndex={[own, initial].find((index) => index >= 0) ?? 0}
      onSelect={(_, value) => {
        chosen.current = value;
      }}
    />
  );
}

function Texts({ item: { text, rightText, style } }: ItemProps) {
  const look = style === 'title' ? { largeText: true, book: true, numberOfLines: 1 } : { small: true, lightOpacity: true };
  return (
    <View style={row}>
      <KovText {...look} style={{ flex: 1 }}>
        {text}
      </KovText>
      {rightText ? <KovText {...look}>{rightText}</KovText> : null}
    </View>
  );
}

const HelpButton = ({ item }: ItemProps) => (
  <KovButton pill style={wide} light title={item.label} onPress={useBindAction()(item.action)} />
);

/**
 * The action goes through `useSubmit`, whereas `HelpButton` binds its action directly to the
 * press.
 */
function SubmitButton({ item }: ItemProps) {
  const submit = useSubmit();
  return <KovButton pill style={wide} primary title={item.label} onPress={() => submit(item.action)} />;
}

function Toggle({ item: { name, title, subtitle, initialValue, action } }: ItemProps) {
  const perform = useBindAction()(action);
  return (
    <CardRows>
      <KovSwitch formID={name} title={title} subtitle={subtitle} value={toBool(initialValue)} onValueChange={perform} />
    </CardRows>
  );
}

function Calendar({ item }: ItemProps) {
  const performer = usePerformer();
  const { screenParams } = useParameters();
  return (
    <KovCalendar
      {...fieldOf(item)}
      openMode={item.openMode}
      mode={item.mode}
      placeholderText={item.placeholderText}
      label2={item.label2}
      placeholderText2={item.placeholderText2}
      required2={item.required2}
      navigateToDateSelection={(inputState, onDateChanged) => {
        // The two added properties come last, so they win over entries of the same name in the
        // item. `CalendarDateSelection` reads both from its params, and calls `onDateChanged` for
        // each pressed day, which brings the date back to this field.
        const templateParams = { ...item, inputState, onDateChanged };
        performer.navigateToEmbedded('calendarDateSelectionConfiguration', { templateParams, screenParams });
      }}
    />
  );
}

/** The field contains the whole option, but the server expects only its value. */
function useOwnValue({ name = '' }: Item, read: (option: any) => unknown) {
  // With `{ city: { valor: 7 } }` and a `read` that takes `valor`, the result is `{ city: 7 }`. A
  // field that isn't among the values is not added, and `read` isn't called for an empty one, so
  // it can take the option apart without checking.
  useManipulateParams(({ values, once }) => ({
    values: Object.hasOwn(values, name) ? { ...values, [name]: values[name] ? read(values[name]) : '' } : values,
    once,
  }));
}

function Options({ item }: ItemProps) {
  // Holds the option as the list reported it. Only its `valor` is compared later, because the
  // option objects are made anew on each render and the old one would no longer be among them.
  const [chosen, choose] = useState<ListOption>();
  useOwnValue(item, ({ valor }) => valor);
  // The list expects the names `texto` and `valor`. A missing value becomes null, so it differs
  // from the undefined that stands for no choice yet, and nothing is selected at the start.
  const opcoes = recordsOf<Params>(item.options).map(({ label, value = null }) => ({ texto: label, valor: value }));
  return (
    <KovOptionList
      {...fieldOf(item)}
      grayLabel
      title={item.label}
      options={[{ titulo: item.name, opcoes }]}
      navigation={usePerformer().getNavigation()}
      selectedOption={opcoes.find(({ valor }) => valor === chosen?.valor)}
      onOptionSelection={choose}
    />
  );
}

function Picker({ item }: ItemProps) {
  // The options of this control keep the server's own property names, so `value` is read here
  // instead of `valor`.
  useOwnValue(item, ({ value }) => value);
  return (
    <KovPicker {...fieldOf(item)} items={recordsOf(item.options)} value={item.value} placeholderText={item.placeholderText} />
  );
}

function Tabs({ item }: ItemProps) {
  const executeEvents = useContext(Events);
  const performer = usePerformer();
  const tabs = recordsOf<Params>(item.tabs);
  // The first tab is selected initially.
  const [first] = useState(tabs[0]);
  // Applies the first tab's events on opening, since no press has happened yet. `first` is kept in
  // state, so a refresh that brings new tab objects doesn't run them again and undo the customer's
  // choice of tab.
  useEffect(() => executeEvents(first?.events), [executeEvents, first]);
  // The events are applied before the action starts, and the action isn't awaited. A tab may have
  // either of them or both.
  function choose({ events, action }: Params) {
    executeEvents(events);
    void performer.executeAction(action);
  }
  return <KovButtonGroup buttonStyle={KovButtonGroup.STYLES.TABBED} items={tabs} onPressItem={choose} />;
}

const Slider = ({ item }: ItemProps) => <KovSlider {...fieldOf(item)} {...sliderRules(item)} expanded={item.expanded} />;

/**
 * Each slider is a form field of its own. The names also serve as keys, so they have to differ
 * within a group.
 */
const Sliders = ({ item }: ItemProps) => (
  <>
    {item.title ? <SectionHeading>{item.title}</SectionHeading> : null}
    {recordsOf<Item>(item.sliders).map((slider) => (
      <Slider key={slider.name} item={slider} />
    ))}
  </>
);

const DatePicker = ({ item }: ItemProps) => (
  <KovDatePicker
    {...fieldOf(item)}
    value={item.value}
    mode={item.mode}
    dateFormat={item.dateFormat}
    placeholderText={item.placeholderText}
    minDate={item.minDate}
    maxDate={item.maxDate}
    startWithMinDate={item.startWithMinDate}
    showCurrentDataAsDefault={item.showCurrentDataAsDefault}
  />
);

/**
 * `ClassicFormTemplate` uses this table both to select the known items and to draw them, so a
 * control has to be entered here to appear in a form.
 */
export const controlTypes: ItemTypes = {
  input: Input,
  checkbox: CheckBoxes,
  radioGroup: Radios,
  text: Texts,
  helpButton: HelpButton,
  submitButton: SubmitButton,
  switch: Toggle,
  calendar: Calendar,
  optionList: Options,
  picker: Picker,
  datePicker: DatePicker,
  tabGroup: Tabs,
  slider: Slider,
  sliderGroup: Sliders,
};
