/*
 * Holds one or two dates as a single form field, drawn as one or two boxes. Pressing a box runs
 * `open`, which passes the current dates either to the screen's own callback or to the calendar
 * sheet. Both report back through `change`, which stores the dates and then tells the field.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { PickerBox } from '@/design-system/components/field/PickerBox';
import { type CalendarInput, DATE_FORMATS, FORM_PARAMS, formatInput, MODE, OPEN_MODE, PICKERS_ID } from './calendar-input';
import type { FieldProps } from './field-props';
import { useCheckedField } from './useCheckedField';
import { useFieldMargins } from './useFieldMargins';

export interface KovCalendarProps extends FieldProps {
  /** A single date, or a period with two. */
  mode?: 'default' | 'twoDates';
  /**
   * "screen" only has an effect together with `navigateToDateSelection`; without it the sheet
   * opens.
   */
  openMode?: 'default' | 'screen';
  placeholderText?: string;
  label2?: string;
  placeholderText2?: string;
  /**
   * Only counts for a period. Both dates are one field, so either flag makes the whole period
   * required.
   */
  required2?: boolean;
  /** If `openMode` is "screen", this has to open the calendar and report the dates. */
  navigateToDateSelection?(input: CalendarInput, onDateChanged: (input: CalendarInput) => void): void;
}

/** A day or a period. The form receives `dataInicial` and `dataFinal` as "YYYY-MM-DD". */
export function KovCalendar(props: KovCalendarProps) {
  const { mode, openMode, label, label2, placeholderText, placeholderText2, navigateToDateSelection } = props;
  const isPeriod = mode === MODE.TWO_DATES;
  const margins = useFieldMargins(props);
  const [opener, setOpener] = useState<CalendarInput['calendarOpener']>();
  const [input, setInput] = useState<CalendarInput>({});
  const { initialDate, finalDate } = input;
  // Without a first date nothing is formatted, and the boxes show their placeholders.
  const shown = initialDate ? formatInput(input, DATE_FORMATS.DD_MM_AAAA) : {};

  const field = useCheckedField(
    { ...props, required: props.required || (isPeriod && props.required2) },
    {
      component: KovCalendar,
      isEmpty: !initialDate || (isPeriod && !finalDate),
      getValue: () => ({ [FORM_PARAMS.INITIAL_DATE]: initialDate, [FORM_PARAMS.FINAL_DATE]: finalDate }),
    },
  );
  // The calendar may still be open when this component has new properties.
  const latest = useRef(field);
  latest.current = field;

  function change(next: CalendarInput) {
    setInput(next);
    latest.current.change();
  }

  function open(calendarOpener: 'picker1' | 'picker2') {
    // `setOpener` isn't called on this path, so no box is drawn as open. The opener is passed
    // along because the other screen may need it: for "picker2", a KovCalendarList that isn't
    // choosing a period writes the pressed day to `finalDate`.
    if (openMode === OPEN_MODE.SCREEN && navigateToDateSelection) {
      navigateToDateSelection({ ...input, calendarOpener }, change);
      return;
    }
    setOpener(calendarOpener);
    openCalendar({
      title: isPeriod ? 'Escolha o período' : label || placeholderText,
      periodSelection: isPeriod,
      initialSelection: initialDate && { initialDate, finalDate },
      // The sheet returns an object for a period but a plain text for a single day, so
      // "2026-12-08" becomes an object with only `initialDate`.
      onConfirm(choice) {
        setOpener(undefined);
        change(isPeriod ? choice : { initialDate: choice });
      },
      onDismiss() {
        setOpener(undefined);
        latest.current.leave();
      },
    });
  }

  // Only the first box gets the field's ref. In a period, that box is marked as wrong only while
  // the first date is missing: with a start but no end, the second box alone shows the error.
  const box = (id: 'picker1' | 'picker2', name: string | undefined, text = '', placeholder = 'Escolha a data') => (
    <PickerBox
      label={name || undefined}
      disabled={props.disabled}
      borderless={props.borderless}
      text={text}
      placeholder={placeholder}
      iconName="ui-calendar"
      isOpen={opener === id}
      onPress={() => open(id)}
      boxRef={id === PICKERS_ID.PICKER_1 ? field.ref : undefined}
      // The error text is only shown once, below the last box.
      error={isPeriod && id === PICKERS_ID.PICKER_1 ? Boolean(field.error) && !initialDate : field.error}
    />
  );
  return (
    <View testID={props.testID} style={[{ gap: 12 }, margins, props.style]}>
      {box(PICKERS_ID.PICKER_1, label, shown.initialDate, placeholderText)}
      {isPeriod && box(PICKERS_ID.PICKER_2, label2, shown.finalDate, placeholderText2)}
    </View>
  );
}
