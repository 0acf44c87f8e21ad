/*
 * Checks three ways to ask for a text in an overlay: by a function call, by a visibility prop and
 * by a method on a ref. Each test renders an `OverlayHost`, in which the dialogs are then looked
 * up by label or button text. The main concern is which callback runs, how often and with what,
 * when a dialog is confirmed, given up or closed by its owner.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, useState } from 'react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { KovModalInput, KovPasswordInput, KovTextModal } from '.';

/**
 * Throws if no field has the label, so a closed dialog is checked with `queryByLabelText`, which
 * returns null instead.
 */
const input = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, text: string) => fireEvent.change(input(label), { target: { value: text } });
const enter = (label: string) => fireEvent.keyDown(input(label), { key: 'Enter' });
/**
 * Clicks the element directly, so `act` is needed to apply the state updates before the next line
 * looks at the screen.
 */
const press = (text: string) => act(() => screen.getByText(text).click());

describe('KovTextModal', () => {
  const onEnterButton = vi.fn();
  const onDismissModal = vi.fn();
  const show = () =>
    act(() =>
      KovTextModal.show({
        title: 'Ativar biometria',
        inputType: 'textpassword',
        textLabel: 'Senha',
        requiredMessage: 'O campo Senha é obrigatório.',
        onEnterButton,
        onDismissModal,
      }),
    );
  beforeEach(() => {
    // The two mocks are shared by the whole group; without a reset, calls from one test would be
    // counted in the next.
    vi.resetAllMocks();
    render(<OverlayHost />);
  });

  it('stays open while the field is empty, then returns the text once and closes', () => {
    show();
    // Neither a tap on the backdrop nor confirming an empty field may close the dialog: the lines
    // below still find the button, the error and the field.
    act(() => screen.getByTestId('MODAL_CHILDREN_BACKDROP_TEST_ID').click());
    press('CONFIRMAR');
    expect(screen.getByText('O campo Senha é obrigatório.')).toBeTruthy();
    type('Senha', 'abcd1234');
    enter('Senha');
    expect(screen.queryByLabelText('Senha')).toBeNull();
    // A confirmed text must not count as a dismissal as well, hence the empty second list.
    expect([onEnterButton.mock.calls, onDismissModal.mock.calls]).toEqual([[['abcd1234']], []]);
  });

  it.each([
    ['its button', () => press('CANCELAR')],
    ['the back key', () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }))],
  ])('is cancelled by %s', (_, giveUp) => {
    show();
    giveUp();
    expect(screen.queryByLabelText('Senha')).toBeNull();
    expect([onEnterButton.mock.calls.length, onDismissModal.mock.calls.length]).toEqual([0, 1]);
  });
});

describe('KovModalInput', () => {
  it('is opened and closed by its owner, and clears the text', () => {
    const onEnterButton = vi.fn();
    const onDismissModal = vi.fn();
    // Replaced by the state setter when `Screen` renders, so that the test can open and close the
    // modal as its owner would.
    let open = (_: boolean) => {};
    function Screen() {
      const [isOpen, setIsOpen] = useState(true);
      open = setIsOpen;
      return (
        <KovModalInput
          inputModalVisible={isOpen}
          inputLabel="Senha de 6 dígitos"
          onEnterButton={onEnterButton}
          onDismissModal={onDismissModal}
        />
      );
    }
    render(
      <>
        <Screen />
        <OverlayHost />
      </>,
    );
    const label = 'Senha de 6 dígitos';
    type(label, '123456');
    enter(label);
    // The first Enter has already reported "123456", and the second must not report anything more.
    // The modal stays open with an empty field, because only the owner closes it.
    enter(label);
    expect([onEnterButton.mock.calls, input(label).value]).toEqual([[['123456']], '']);
    // A half-typed text must not come back when the modal is opened again.
    type(label, '12');
    act(() => open(false));
    expect(screen.queryByLabelText(label)).toBeNull();
    act(() => open(true));
    expect(input(label).value).toBe('');
    // Closing through the prop is the owner's own decision and isn't reported; the Escape key
    // below is.
    expect(onDismissModal).not.toHaveBeenCalled();
    act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
    expect(onDismissModal).toHaveBeenCalledTimes(1);
  });
});

describe('KovPasswordInput', () => {
  it('can also be opened by code, and closes with the password', () => {
    const ref = createRef<{ onPressShowBottomSheet(): void }>();
    const onPasswordButtonSubmit = vi.fn();
    render(
      <>
        <KovPasswordInput ref={ref} inputType="password4" onPasswordButtonSubmit={onPasswordButtonSubmit} />
        <OverlayHost />
      </>,
    );
    act(() => ref.current?.onPressShowBottomSheet());
    // The label follows from `password4`. The password is returned in an object under
    // `senhaConta`, not as a bare text.
    type('Senha de 4 dígitos', '1234');
    enter('Senha de 4 dígitos');
    expect(onPasswordButtonSubmit.mock.calls).toEqual([[{ senhaConta: '1234' }]]);
    expect(screen.queryByLabelText('Senha de 4 dígitos')).toBeNull();
  });
});
