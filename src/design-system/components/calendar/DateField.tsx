/*
 * Connects a form value with the calendar sheet. `readChoice` turns the value, a day or a period,
 * into a first and a last day, and `writeChoice` turns these into the text of the box. A tap opens
 * the sheet, whose callbacks later store the choice, inform the form and then call the caller's
 * own functions.
 */
import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { isDayAllowed } from '../../calendar';
import { useValue } from '../../form';
import { createTranslationGettersByNamespace } from '../../translations';
import { maskTexts } from '../../translations/shared';
import type { FieldFrameProps } from '../field/FieldBase';
import { PickerBox } from '../field/PickerBox';
import { useField } from '../field/useField';
import { openCalendar } from './openCalendar';
import { type CalendarRequest, readChoice, rulesOf } from './request';
import { writeChoice } from './write-choice';

export interface DateFieldPropsType extends FieldFrameProps, Partial<CalendarRequest> {
  /** "YYYY-MM-DD", or a period of two such days. */
  value?: any;
  /** Called when another day or period is chosen. */
  onChange?(choice: any): void;
}

/** Shows a day or a period. Tapping it opens the calendar in a sheet. */
export function DateField({ value, ...props }: DateFieldPropsType) {
  const { title, initialDate, minDate, maxDate, periodSelection, kind, scrollable, disableWeekend } = props;
  // The same object serves the rules, the check of the limits and the sheet, so they can't
  // disagree.
  const calendar = { initialDate, minDate, maxDate, periodSelection, kind, scrollable, disableWeekend };
  const { unit, isPeriod } = rulesOf(calendar);
  const texts = createTranslationGettersByNamespace('Calendar').default;
  const box = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [given, setValue] = useValue(value, undefined);
  const choice = readChoice(given);

  const field = useField(props, {
    value: given,
    isEmpty: !given,
    check() {
      if (!choice.initialDate || !choice.finalDate) return maskTexts.error.date;
      // Only days are compared with the limits. November is stored as "2026-11-01", so a `minDate`
      // of "2026-11-10" would refuse the month although most of it is allowed.
      const isAllowed = unit !== 'day' || [choice.initialDate, choice.finalDate].every((day) => isDayAllowed(day, calendar));
      return isAllowed ? '' : texts.refused;
    },
    ref: box,
  });

  // The sheet may still be open when this component has new properties.
  const newest = useRef(props);
  // Without a list of dependencies this runs after every render, so the callbacks of the sheet
  // reach the latest `onChange`, `onConfirm` and `onDismiss`.
  useEffect(() => {
    newest.current = props;
  });

  function open() {
    setOpen(true);
    openCalendar({
      ...calendar,
      title: title ?? props.label,
      initialSelection: given ?? props.initialSelection,
      onConfirm(chosen) {
        setOpen(false);
        // Both choices are compared as text, because two equal periods can be different objects.
        // `choice` is the one from the render in which the sheet was opened.
        if (writeChoice(readChoice(chosen), unit) !== writeChoice(choice, unit)) {
          setValue(chosen);
          field.change();
          newest.current.onChange?.(chosen);
        }
        // Confirming counts as leaving the field even if nothing changed. It comes after the new
        // value has been stored and reported.
        field.leave();
        newest.current.onConfirm?.(chosen);
      },
      // Closing the sheet leaves the field too, but keeps its value.
      onDismiss() {
        setOpen(false);
        field.leave();
        newest.current.onDismiss?.();
      },
    });
  }

  return (
    <PickerBox
      {...props}
      boxRef={box}
      error={field.error}
      text={writeChoice(choice, unit)}
      placeholder={texts[isPeriod ? 'period' : unit]}
      iconName="ui-calendar"
      isOpen={isOpen}
      onPress={open}
    />
  );
}
