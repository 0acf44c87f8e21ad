/*
 * Tests the classic form through the rendered page: which fields are marked as wrong, where the
 * focus is, and which values reach the callbacks. `draw` renders a form and returns its handle,
 * and the small helpers find fields by their label and buttons by their text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, Profiler, type ReactNode } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { KovFade } from '../basics/KovFade';
import { KovForm, type KovFormHandle, KovFormItem, type KovFormProps } from '.';

const input = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, text: string) => fireEvent.change(input(label), { target: { value: text } });
const press = (text: string) => act(() => screen.getByText(text).click());
/**
 * Gives the labels of the invalid fields in order, such as "AB". All three fields must be on the
 * page, as `getByLabelText` throws for a missing one.
 */
const wrong = () => ['A', 'B', 'C'].filter((label) => input(label).getAttribute('aria-invalid')).join('');
const focused = () => document.activeElement?.getAttribute('aria-label');

/**
 * The props come after the defaults, so a test can also remove the first button with an undefined
 * `actionName`. Without the debounce time, a button can be pressed again at once.
 */
function draw(props: KovFormProps, children: ReactNode) {
  const ref = createRef<KovFormHandle>();
  render(
    <>
      <KovForm ref={ref} actionName="AVANÇAR" debounceTime={0} {...props}>
        {children}
      </KovForm>
      <OverlayHost />
    </>,
  );
  return ref.current as KovFormHandle;
}

const three = ['A', 'B', 'C'].map((label) => <KovFormItem key={label} formID={label} label={label} required />);

describe('KovForm', () => {
  it.each([
    [false, 'A'],
    [true, 'ABC'],
  ])("doesn't submit while a field is invalid (all errors: %s), and scrolls there", (showAllErrors, shown) => {
    const onSubmit = vi.fn();
    draw({ onSubmit, showAllErrors }, three);
    // Starting at the last field proves that the refused submission is what moves the focus to A.
    act(() => input('C').focus());
    press('AVANÇAR');
    expect([wrong(), focused(), onSubmit.mock.calls.length]).toEqual([shown, 'A', 0]);

    for (const label of ['A', 'B', 'C']) type(label, label.toLowerCase());
    press('AVANÇAR');
    expect(onSubmit).toHaveBeenCalledWith({ A: 'a', B: 'b', C: 'c' });
  });

  it.each([
    [false, 'B'],
    [true, 'AB'],
  ])('shows the problem of the field that was left last (all errors: %s)', (showAllErrors, shown) => {
    const form = draw({ showAllErrors }, three);
    act(() => input('A').focus());
    // Leaves A and then B, both empty. With one error at a time, the error of B replaces that of
    // A.
    act(() => form.selectNextItem());
    act(() => form.selectNextItem());
    expect([wrong(), focused()]).toEqual([shown, 'C']);
    // C is the last field, so there is nowhere to go. The step back then reaches B, which shows
    // that the position wasn't lost.
    act(() => form.selectNextItem());
    act(() => form.selectPreviousItem());
    expect(focused()).toBe('B');
    act(() => form.selectFirstItem());
    expect(focused()).toBe('A');
  });

  it('ignores hidden fields when moving the focus and submitting', () => {
    const onSubmit = vi.fn();
    const form = draw(
      { onSubmit },
      <>
        <KovFormItem formID="A" label="A" />
        <KovFade visible={false}>
          <KovFormItem formID="B" label="B" required />
        </KovFade>
        <KovFormItem formID="C" label="C" />
      </>,
    );
    act(() => input('A').focus());
    act(() => form.selectNextItem());
    expect(focused()).toBe('C');
    // B is required and empty, so this submission only succeeds if hidden fields are left out of
    // the validation.
    press('AVANÇAR');
    expect(onSubmit).toHaveBeenCalledWith({ A: '', C: '' });
  });

  it('only renders the field that is typed into, even if there are thirty', () => {
    const drawn = new Set<string>();
    const names = Array.from({ length: 30 }, (_, index) => `Campo ${index}`);
    draw(
      {},
      names.map((name) => (
        <Profiler key={name} id={name} onRender={(id) => drawn.add(id)}>
          <KovFormItem formID={name} label={name} type="money" />
        </Profiler>
      )),
    );
    // Every field reports its first render, so those are removed before typing.
    drawn.clear();
    type('Campo 7', '123');
    expect([...drawn]).toEqual(['Campo 7']);
  });

  it('distributes a pasted code over its fields', () => {
    draw(
      { multiPaste: true },
      <>
        {['A', 'B', 'C'].map((label) => (
          <KovFormItem key={label} formID={label} label={label} type="only-numbers" maxLength={1} />
        ))}
        <KovFormItem formID="D" label="D" />
      </>,
    );
    // The digits are spread from the field that received them: B gets 1 and C gets 2, without the
    // space, while A stays empty. D has no `maxLength`, so its text stays whole.
    type('B', '12 34');
    type('D', 'sem fim');
    expect(['A', 'B', 'C', 'D'].map((label) => input(label).value)).toEqual(['', '1', '2', 'sem fim']);
  });

  it('asks for the password when the fields are valid, and passes it on once', () => {
    const onPasswordButtonSubmit = vi.fn();
    draw(
      { actionName: undefined, actionNamePasswordButton: 'ASSINAR', passwordInputType: 'textpassword', onPasswordButtonSubmit },
      <KovFormItem formID="A" label="A" required />,
    );
    // A is still empty, so the password must not be asked for yet.
    press('ASSINAR');
    expect(screen.queryByText('Confirme com sua senha')).toBeNull();
    type('A', 'a');
    press('ASSINAR');
    const password = 'Senha alfanumérica de 8 dígitos';
    // Three characters are too few: the dialog has to stay open and say so.
    type(password, 'abc');
    press('CONFIRMAR');
    expect(screen.getByText('A senha tem 8 dígitos')).toBeTruthy();
    type(password, 'abcd1234');
    fireEvent.keyDown(input(password), { key: 'Enter' });
    // Comparing all calls also proves that Enter submitted only once, with the password added to
    // the values.
    expect(onPasswordButtonSubmit.mock.calls).toEqual([[{ A: 'a', senhaConta: 'abcd1234' }]]);
    expect(screen.queryByLabelText(password)).toBeNull();
  });
});
