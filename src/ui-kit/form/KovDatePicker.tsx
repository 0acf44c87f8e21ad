/*
 * Keeps the chosen date or time as text in `dateFormat`, the form in which it is displayed,
 * submitted and reported. For comparing and for the sheets it is converted to a sortable format,
 * and `onConfirm` converts the choice back. `open` starts the time sheet or the calendar,
 * depending on `mode`.
 */
import { useRef, useState } from 'react';
import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { PickerBox } from '@/design-system/components/field/PickerBox';
import { type Held, useHandle } from '../held';
import { useFollowed } from '../useFollowed';
import type { FieldProps } from './field-props';
import { openTime } from './time-sheet';
import { type CheckedFieldHandle, useCheckedField } from './useCheckedField';
import { useFieldMargins } from './useFieldMargins';

export interface KovDatePickerProps extends FieldProps, Held<CheckedFieldHandle> {
  /** Dates are texts in `dateFormat`. */
  value?: string | Date;
  onDateChanged?(date: string): void;
  /**
   * Called right after `onDateChanged`, with the same text.
   */
  onPressConfirm?(date: string): void;
  dateFormat?: string;
  mode?: 'date' | 'time';
  /**
   * Both limits are written in `dateFormat`, so in time mode they are times such as "18:30", and
   * both are allowed values themselves.
   */
  minDate?: string;
  maxDate?: string;
  placeholderText?: string;
  /** Opens at the earliest day instead of today. */
  startWithMinDate?: boolean;
  /** An empty field starts with today's date. */
  showCurrentDataAsDefault?: boolean;
  /** Not used any more: the calendar looks the same on all phones. */
  androidMode?: 'calendar' | 'spinner' | 'default';
}

/** Lets the customer choose a date or a time in a sheet. */
export function KovDatePicker(props: KovDatePickerProps) {
  const { value = '', label, mode = 'date', minDate, maxDate, startWithMinDate, showCurrentDataAsDefault } = props;
  const isTime = mode === 'time';
  const { dateFormat = isTime ? 'HH:mm' : 'DD/MM/YYYY' } = props;
  // The largest unit comes first and the width is fixed, so comparing texts compares dates. As
  // "DD/MM/YYYY", 26/12/2026 would come after 01/01/2027.
  const sortable = isTime ? 'HH:mm' : 'YYYY-MM-DD';
  const read = (text?: string) => (text && DateUtil.formatDate(text, dateFormat, sortable)) || undefined;
  const now = (format: string) => DateUtil.format(KovUser.serverNow(), format);

  const margins = useFieldMargins(props);
  const [isOpen, setIsOpen] = useState(false);
  // State keeps the result of the first render, so the default doesn't move on with the clock.
  const [atFirst] = useState(showCurrentDataAsDefault ? now(dateFormat) : '');
  const [text, setText] = useFollowed((value instanceof Date ? DateUtil.format(value, dateFormat) : value) || atFirst);
  const chosen = read(text);
  const [min, max] = [read(minDate), read(maxDate)];

  const field = useCheckedField(props, {
    component: KovDatePicker,
    isEmpty: text === '',
    getValue: () => text,
    check() {
      if (!chosen) return isTime ? 'Hora inválida' : 'Data inválida';
      // A limit that is missing or can't be read doesn't restrict anything.
      const isAllowed = (!min || chosen >= min) && (!max || chosen <= max);
      return isAllowed ? '' : `Escolha ${isTime ? 'outra hora' : 'outra data'}`;
    },
  });
  useHandle(props, field.handle);

  // The sheet may still be open when this component has new properties.
  const latest = useRef({ props, field });
  latest.current = { props, field };

  function open() {
    // Belongs to this one opening. If the sheet also reports a dismissal after a confirmation, the
    // field isn't told that it was left without a choice.
    let isConfirmed = false;
    function onConfirm(choice: string) {
      isConfirmed = true;
      setIsOpen(false);
      // For a date in the default format, "2026-12-26" becomes "26/12/2026".
      const written = DateUtil.formatDate(choice, sortable, dateFormat);
      setText(written);
      latest.current.field.change();
      latest.current.props.onDateChanged?.(written);
      latest.current.props.onPressConfirm?.(written);
    }
    function onDismiss() {
      setIsOpen(false);
      if (!isConfirmed) latest.current.field.leave();
    }
    setIsOpen(true);
    const title = label || props.placeholderText;
    const first = startWithMinDate ? min : undefined;
    // The time sheet needs a start: the chosen time, else the earliest if `startWithMinDate` is
    // set, else the server's time.
    if (isTime) openTime({ title, initial: chosen ?? first ?? now(sortable), min, max, onConfirm, onDismiss });
    else {
      // A chosen day already decides where the calendar opens, so the earliest day is only passed
      // for an empty field.
      const initialDate = chosen ? undefined : first;
      openCalendar({ title, initialSelection: chosen, initialDate, minDate: min, maxDate: max, onConfirm, onDismiss });
    }
  }

  return (
    <PickerBox
      {...field.box}
      label={label || undefined}
      text={text}
      placeholder={props.placeholderText ?? (isTime ? 'Escolha a hora' : 'Escolha a data')}
      iconName={isTime ? 'ui-clock' : 'ui-calendar'}
      isOpen={isOpen}
      onPress={open}
      style={[margins, props.style]}
    />
  );
}
