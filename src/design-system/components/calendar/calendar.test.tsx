/*
 * Tests the field together with its sheet, by pressing what a customer would press. `open` renders
 * both, opens the calendar and returns a spy for `onChange` and a way to confirm. Days are found
 * by the label that screen readers get, so a change to those texts breaks these tests too.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { OverlayHost } from '../../overlay';
import { speakEnglish } from '../../translations/language';
import { DateField, type DateFieldPropsType } from './DateField';

/**
 * `getByLabelText` throws unless exactly one element matches, so each press also checks that its
 * target is there.
 */
const press = (label: string | RegExp) => fireEvent.click(screen.getByLabelText(label));

function open(props: DateFieldPropsType) {
  const onChange = vi.fn();
  render(
    <>
      <DateField label="Quando" onChange={onChange} {...props} />
      <OverlayHost />
    </>,
  );
  press(/^Quando/);
  return { onChange, confirm: () => fireEvent.click(screen.getByText('Confirmar')) };
}

describe('DateField', () => {
  it('speaks English to customers who use it', () => {
    speakEnglish(() => true);
    open({ value: '2026-02-01' });
    press('February 2026');
    press('2026');
    // 2016 to 2027 is the page of twelve years that contains 2026. `getByText` throws if a text is
    // missing, so the length is not the real check.
    expect([screen.getByText('Feb 1, 2026'), screen.getByText('2016 to 2027')]).toHaveLength(2);
    press('Close');
    // The language applies beyond this test, and the following ones look for Portuguese texts.
    speakEnglish(() => false);
  });

  it("doesn't offer a day that can't be chosen any more", () => {
    // The value is one day before `minDate`, so the first attempt to confirm must report nothing.
    // The 18th is the first day allowed.
    const { onChange, confirm } = open({ value: '2026-12-17', minDate: '2026-12-18' });
    confirm();
    expect(onChange).not.toHaveBeenCalled();
    press(/^18 de dezembro de 2026/);
    confirm();
    expect(onChange).toHaveBeenCalledWith('2026-12-18');
  });

  it('reports only a change', () => {
    const onDismiss = vi.fn();
    const { onChange, confirm } = open({ value: '2026-12-18', onDismiss });
    // Confirming the same day closes the sheet, but is neither a change nor a dismissal. Only the
    // second opening, closed with "Fechar", calls `onDismiss`.
    confirm();
    expect(screen.queryByText('Confirmar')).toBeNull();
    expect([onChange.mock.calls, onDismiss.mock.calls]).toEqual([[], []]);
    press(/^Quando/);
    press('Fechar');
    expect(onDismiss).toHaveBeenCalledOnce();
  });

  it('accepts a day in another month and year, within the limits', () => {
    const { onChange, confirm } = open({ value: '2026-12-26', minDate: '2024-02-29', maxDate: '2026-12-31' });
    press('Dezembro de 2026');
    press('2026');
    fireEvent.click(screen.getByText('2024'));
    // January 2024 is before `minDate`, so this tap must not open its days. February contains the
    // limit and opens, but its 28th is still one day too early, which leaves the 29th as the only
    // day that counts.
    fireEvent.click(screen.getByText('Janeiro'));
    expect(screen.queryByLabelText('Janeiro de 2024')).toBeNull();
    fireEvent.click(screen.getByText('Fevereiro'));
    press(/^28 de fevereiro de 2024/);
    press(/^29 de fevereiro de 2024/);
    confirm();
    expect(onChange.mock.calls).toEqual([['2024-02-29']]);
    expect(screen.queryByText('Confirmar')).toBeNull();
  });

  it('starts with a month that can be chosen, even if the given one is too late', () => {
    // December 2026 is after `maxDate`, so the calendar has to open in May 2008 for this day to be
    // found.
    const { onChange, confirm } = open({ initialDate: '2026-12-01', maxDate: '2008-05-15' });
    press(/^15 de maio de 2008/);
    confirm();
    expect(onChange).toHaveBeenCalledWith('2008-05-15');
  });

  it('accepts a period across two months, no matter which end is chosen first', () => {
    const { onChange, confirm } = open({ kind: 'range', initialDate: '2026-12-01', disableWeekend: true });
    press(/^4 de dezembro de 2026/);
    press('Anterior');
    // 28 November 2026 is a Saturday and can't be chosen here, so the press is ignored. Monday the
    // 30th then completes the period, and because it is earlier than 4 December it becomes the
    // first day.
    press(/^28 de novembro de 2026/);
    press(/^30 de novembro de 2026/);
    expect(screen.getByText('30/11/2026 a 04/12/2026')).toBeTruthy();
    press('Próximo');
    // A day between the two ends is also announced as selected.
    expect(screen.getByLabelText('3 de dezembro de 2026, quinta, selecionado')).toBeTruthy();
    confirm();
    expect(onChange).toHaveBeenCalledWith({ initialDate: '2026-11-30', finalDate: '2026-12-04' });
  });

  // A month is reported as its first day or, for `customMonthYear`, as a period from its first to
  // its last day. A year is reported as 1 January.
  it.each([
    ['monthYear', 'Novembro', '2026-11-01'],
    ['customMonthYear', 'Novembro', { initialDate: '2026-11-01', finalDate: '2026-11-30' }],
    ['year', '2025', '2025-01-01'],
  ] as const)('accepts what the kind %s requires', (kind, label, choice) => {
    const { onChange, confirm } = open({ kind, initialDate: '2026-12-01' });
    fireEvent.click(screen.getByText(label));
    confirm();
    expect(onChange).toHaveBeenCalledWith(choice);
  });

  it('lets the arrow keys move between the available days', () => {
    const { onChange, confirm } = open({ value: '2026-12-18', disableWeekend: true });
    // Of all the days in the month, the Tab key should reach just one, and that one has to move
    // along with the focus.
    const reachable = () => screen.getAllByLabelText(/de dezembro de 2026/).filter((day) => day.tabIndex === 0);
    const key = (name: string) => fireEvent.keyDown(document.activeElement as Element, { key: name });
    reachable()[0].focus();
    // From Friday the 18th, the right arrow skips the weekend to Monday the 21st, and the down
    // arrow goes on to the 28th. A week later would be in January, so the second press down stays
    // there.
    key('ArrowRight');
    key('ArrowDown');
    key('ArrowDown');
    expect(reachable()).toEqual([document.activeElement]);
    fireEvent.click(document.activeElement as Element);
    confirm();
    expect(onChange).toHaveBeenCalledWith('2026-12-28');
  });

  it('starts again if a period would be longer than six months', () => {
    const { onChange, confirm } = open({ kind: 'customSemester', initialDate: '2026-06-01' });
    press(/^1 de junho de 2026/);
    // Six steps lead from June to December. 1 June to 2 December is one day more than the six
    // months allowed, so the second press begins a new period, which can be confirmed with the
    // same first and last day.
    for (let month = 0; month < 6; month += 1) press('Próximo');
    press(/^2 de dezembro de 2026/);
    confirm();
    expect(onChange).toHaveBeenCalledWith({ initialDate: '2026-12-02', finalDate: '2026-12-02' });
  });
});
