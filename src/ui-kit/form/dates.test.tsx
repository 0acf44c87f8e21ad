/*
 * Tests the date fields through what a customer sees: they are rendered, pressed by their labels,
 * and checked by displayed texts, callbacks and submitted values. Where a test opens a sheet, an
 * `OverlayHost` is rendered next to the field for the sheet to appear in. Calendars without a date
 * are expected to open in December 2026, the month of the fixed current day.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { KovCalendar, KovCalendarList, KovDatePicker, type KovDatePickerProps, KovForm, type KovFormHandle } from '.';
import { type CalendarInput, formatInput } from './calendar-input';
import type { CheckedFieldHandle } from './useCheckedField';

// Only `Date` is replaced, so timers still run normally. Months count from 0, which makes 11
// December.
beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 11, 26) }));
afterAll(() => void vi.useRealTimers());

/**
 * `act` applies the state updates of the press before the next line looks at the screen.
 */
const press = (label: string | RegExp) => act(() => screen.getByLabelText(label).click());
const pressText = (text: string) => act(() => screen.getByText(text).click());

describe('KovDatePicker', () => {
  it('accepts and returns dates in its own format, within its limits', () => {
    const onDateChanged = vi.fn();
    render(
      <>
        <KovDatePicker label="Data" value="10/12/2026" minDate="08/12/2026" maxDate="20/12/2026" onDateChanged={onDateChanged} />
        <OverlayHost />
      </>,
    );
    press('Data, 10/12/2026');
    // One day before `minDate`, so this press must have no effect. The exact list of calls below
    // also proves that only the confirmed day was reported.
    press(/^7 de dezembro de 2026/);
    press(/^12 de dezembro de 2026/);
    pressText('Confirmar');
    expect(onDateChanged.mock.calls).toEqual([['12/12/2026']]);
    expect(screen.getByLabelText('Data, 12/12/2026')).toBeTruthy();
  });

  it('can also ask for a time, within its limits', () => {
    const onPressConfirm = vi.fn();
    render(
      <>
        <KovDatePicker mode="time" label="Hora" value="20:40" maxDate="22:15" onPressConfirm={onPressConfirm} />
        <OverlayHost />
      </>,
    );
    press('Hora, 20:40');
    // The hour 23 is beyond the limit. The hour 22 isn't, but with the 40 minutes of the initial
    // value it would give 22:40, so the minutes have to be reduced to 15 as well.
    act(() => screen.getAllByText('23')[0].click());
    act(() => screen.getAllByText('22')[0].click());
    pressText('Confirmar');
    expect(onPressConfirm).toHaveBeenCalledWith('22:15');
  });

  it('opens one sheet after a double tap', () => {
    render(
      <>
        <KovDatePicker mode="time" label="Hora" value="20:40" />
        <OverlayHost />
      </>,
    );
    const field = screen.getByLabelText('Hora, 20:40');
    // Both clicks are in one `act`, so the field isn't rendered again between them.
    act(() => {
      field.click();
      field.click();
    });
    // `getByText` throws if it finds two buttons, so a second sheet would fail here.
    pressText('Confirmar');
  });

  // An empty message stands for a valid field. The last two rows show that `maxDate` itself is
  // still allowed and the day after it isn't.
  it.each<[KovDatePickerProps, string]>([
    [{}, ''],
    [{ required: true }, 'Campo obrigatório'],
    [{ value: '31/02/2026' }, 'Data inválida'],
    [{ value: '10/12/2026', maxDate: '09/12/2026' }, 'Escolha outra data'],
    [{ value: new Date(2026, 11, 9), maxDate: '09/12/2026' }, ''],
  ])('with %o says "%s"', (props, message) => {
    const ref = createRef<CheckedFieldHandle>();
    render(<KovDatePicker ref={ref} {...props} />);
    act(() => expect(ref.current?.isValidItem()).toBe(message === ''));
    if (message) expect(screen.getByText(message)).toBeTruthy();
  });
});

describe('KovCalendar', () => {
  const submit = (form: { current: KovFormHandle | null }) => {
    let values: unknown;
    act(() => {
      values = form.current?.submit();
    });
    return values;
  };

  it('passes a period to its form, and requests it from the screen if there is one', () => {
    const form = createRef<KovFormHandle>();
    // Takes the place of a screen and answers at once with a complete period.
    const showScreen = vi.fn((input: CalendarInput, report: (next: CalendarInput) => void) =>
      report({ ...input, initialDate: '2026-12-08', finalDate: '2026-12-23' }),
    );
    render(
      <KovForm ref={form}>
        <KovCalendar
          formID="periodo"
          mode="twoDates"
          openMode="screen"
          label="De"
          label2="Até"
          required
          navigateToDateSelection={showScreen}
        />
      </KovForm>,
    );
    expect(submit(form)).toBeNull();
    // There are two boxes, but the missing period is one error and is shown once.
    expect(screen.getAllByText('Campo obrigatório')).toHaveLength(1);
    press('Até, Escolha a data');
    // `toEqual` ignores undefined properties, so this only requires that no date was passed.
    expect(showScreen.mock.calls[0][0]).toEqual({ calendarOpener: 'picker2' });
    expect(screen.getByLabelText('De, 08/12/2026')).toBeTruthy();
    expect(submit(form)).toEqual({ periodo: { dataInicial: '2026-12-08', dataFinal: '2026-12-23' } });
  });

  it('passes on a single day in the same way', () => {
    const form = createRef<KovFormHandle>();
    render(
      <>
        <KovForm ref={form}>
          <KovCalendar formID="dia" label="Dia" />
        </KovForm>
        <OverlayHost />
      </>,
    );
    press('Dia, Escolha a data');
    press(/^8 de dezembro de 2026/);
    pressText('Confirmar');
    expect(submit(form)).toEqual({ dia: { dataInicial: '2026-12-08', dataFinal: undefined } });
  });
});

it('formats the dates of a calendar, which requires the first one', () => {
  expect(formatInput({ initialDate: '2026-12-08' }, 'DD/MM/YYYY')).toEqual({ initialDate: '08/12/2026', finalDate: '' });
  expect(() => formatInput({ finalDate: '2026-12-08' })).toThrow('initialDate está vazio');
});

describe('KovCalendarList', () => {
  // Each row has the marking, the input, the days to press and the last report. In a period, 10
  // and then 4 become 4 to 10, although the later day was pressed first. Without a marking, a day
  // replaces the initial date, or the final one if `picker2` opened the calendar.
  it.each<[string | undefined, CalendarInput, string[], CalendarInput]>([
    ['period', { initialDate: '2026-12-02' }, ['10', '4'], { initialDate: '2026-12-04', finalDate: '2026-12-10' }],
    [undefined, { initialDate: '2026-12-02' }, ['10'], { initialDate: '2026-12-10', finalDate: undefined }],
    [
      undefined,
      { initialDate: '2026-12-02', finalDate: '2026-12-05', calendarOpener: 'picker2' },
      ['10'],
      { initialDate: '2026-12-02', finalDate: '2026-12-10', calendarOpener: 'picker2' },
    ],
  ])('with the marking %s and %o, pressing %o reports %o', (markingType, inputState, days, reported) => {
    const onDateChanged = vi.fn();
    render(<KovCalendarList markingType={markingType} inputState={inputState} onDateChanged={onDateChanged} />);
    // The `^` keeps "4 de dezembro" from matching the 14th and the 24th as well.
    for (const day of days) press(new RegExp(`^${day} de dezembro de 2026`));
    expect(onDateChanged).toHaveBeenLastCalledWith(reported);
  });
});
