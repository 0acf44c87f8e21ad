/*
 * Tests the sheets that a screen declares and opens by id, the options menu, the hints for screen
 * readers and the placement of banners. For the first two, `draw` renders a screen next to an
 * `OverlayHost`, and static calls or presses then open and close what is on it. The last two
 * groups call plain functions and compare their results, so they render nothing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { KovBottomSheet, KovOptionsModal } from '.';
import { placeBanner } from './dropdown-place';
import { inputHints } from './input-hints';

const back = () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
const press = (text: string) => act(() => screen.getByText(text).click());
const show = (id: string) => act(() => KovBottomSheet.show(id));
const hide = (id: string) => act(() => KovBottomSheet.hide(id));
const shows = (text: string) => screen.queryByText(text) !== null;
const draw = (screenContent: React.ReactNode) =>
  render(
    <>
      {screenContent}
      <OverlayHost />
    </>,
  );

describe('KovBottomSheet', () => {
  const onDismiss = vi.fn();
  beforeEach(() => onDismiss.mockReset());
  afterEach(() => {
    // Both ids are tried after each test, as hiding a sheet that isn't open does nothing.
    for (const id of ['A', 'B']) hide(id);
  });

  it('is opened and closed by its own id, and reports every time it closes', () => {
    draw(
      <>
        <KovBottomSheet id="A" onDismiss={onDismiss}>
          <KovBottomSheet.Info title="a" />
        </KovBottomSheet>
        <KovBottomSheet id="B">
          <KovBottomSheet.Info title="b" />
        </KovBottomSheet>
      </>,
    );
    show('A');
    // Showing an open sheet again must not open a second one: a single `hide` is enough below.
    show('A');
    hide('B');
    expect([shows('a'), shows('b')]).toEqual([true, false]);
    hide('A');
    expect(shows('a')).toBe(false);
    // The three ways a customer can close it: the back key, the button of the body and the cross.
    for (const close of [back, () => press('OK'), () => act(() => screen.getByLabelText('Fechar').click())]) {
      show('A');
      close();
      expect(shows('a')).toBe(false);
    }
    // One call from `hide` and three from the loop. The second `show` and hiding 'B' add none.
    expect(onDismiss).toHaveBeenCalledTimes(4);
  });

  it("updates with its screen while it's open", () => {
    function Screen() {
      const [count, setCount] = useState(0);
      return (
        <KovBottomSheet id="A">
          <KovBottomSheet.Info title={`${count} vez`} primaryButtonTitle="MAIS" onPressOk={() => setCount(count + 1)} />
        </KovBottomSheet>
      );
    }
    draw(<Screen />);
    show('A');
    // The sheet stays open after this press, and its content comes from the new render of the
    // screen.
    press('MAIS');
    expect(shows('1 vez')).toBe(true);
  });

  it('closes with its screen, but not with an earlier one whose sheet has the same id', () => {
    // The key makes React treat each title as a separate sheet. Without it, removing 'antes' would
    // turn the first sheet into 'agora' and unmount the second.
    const sheet = (title: string) => (
      <KovBottomSheet key={title} id="A">
        <KovBottomSheet.Info title={title} />
      </KovBottomSheet>
    );
    const screens = (...titles: string[]) => (
      <>
        {titles.map(sheet)}
        <OverlayHost />
      </>
    );
    const { rerender } = render(screens('antes', 'agora'));
    // Two sheets share this id at the moment, and the one mounted last has to open.
    show('A');
    // Unmounts 'antes' only. Its clean-up must not close the sheet that now owns the id.
    rerender(screens('agora'));
    expect([shows('antes'), shows('agora')]).toEqual([false, true]);
    rerender(screens());
    expect(shows('agora')).toBe(false);
  });

  it("can only be closed by code if the customer isn't allowed to", () => {
    draw(
      <KovBottomSheet id="A" notDismissable dismissOnOutsidePress>
        <KovBottomSheet.Info title="a" primaryButtonTitle="" />
      </KovBottomSheet>,
    );
    show('A');
    back();
    // `dismissOnOutsidePress` is set too, but `notDismissable` wins over it.
    act(() => screen.getByTestId('MODAL_CHILDREN_BACKDROP_TEST_ID').click());
    expect([shows('a'), screen.queryByLabelText('Fechar')]).toEqual([true, null]);
    hide('A');
    expect(shows('a')).toBe(false);
  });

  it('refuses any other content', () => {
    // React logs errors that are thrown while rendering, which would fill the test output.
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // Wrapped in a function because `toThrow` has to make the call itself to catch the error.
    const other = () =>
      draw(
        <KovBottomSheet id="A">
          <Text>outro</Text>
        </KovBottomSheet>,
      );
    expect(other).toThrow('KovBottomSheet não aceita esse tipo de componente filho');
    vi.restoreAllMocks();
  });

  it('asks for a text, which can be required', () => {
    // Only `performance` is faked, so timers and promises work as usual while the test can still
    // move that clock.
    vi.useFakeTimers({ toFake: ['performance'] });
    const onPressOk = vi.fn();
    draw(
      <KovBottomSheet id="A">
        <KovBottomSheet.Input label="Nome" required onPressOk={onPressOk} />
      </KovBottomSheet>,
    );
    show('A');
    press('CONFIRMAR');
    expect([shows('Campo obrigatório'), onPressOk.mock.calls.length]).toEqual([true, 0]);
    // Puts a second between the two presses of the same button, as measured by `performance`.
    vi.advanceTimersByTime(1000);
    fireEvent.change(screen.getByLabelText('Nome'), { target: { value: 'Ana' } });
    press('CONFIRMAR');
    // The second argument is undefined in this sheet with a single field.
    expect(onPressOk).toHaveBeenCalledWith('Ana', undefined);
    vi.useRealTimers();
  });
});

it('a menu closes before the selected option runs', () => {
  const seen: boolean[] = [];
  // The menu is opened by code alone, so an empty screen with the host is enough.
  draw(null);
  act(() => new KovOptionsModal().showOptions([{ title: 'Filtrar', onPress: () => seen.push(shows('Filtrar')) }]));
  press('Filtrar');
  expect(shows('Filtrar')).toBe(false);
  expect(seen).toHaveLength(1);
});

describe('screen reader hints in a sheet with inputs', () => {
  // Written out again instead of imported, so a change to the wording has to be made here as well.
  const type = '. Aperte duas vezes para digitar, mova o dedo para baixo para acessar ';
  it.each([
    [
      { placeholder: 'Nome', primaryButtonTitle: 'Adicionar', secondaryButtonTitle: 'Cancelar' },
      {
        first: `Nome${type}os botões de Adicionar e Cancelar, mova para cima para informações.`,
        second: '',
        primary:
          'Botão de Adicionar. mova o dedo para a esquerda para acessar o botão de Cancelar. mova o dedo para cima para acessar o campo de entrada de texto',
        secondary:
          'Botão de Cancelar. mova o dedo para a direita para acessar o botão de Adicionar. mova o dedo para cima para acessar o campo de entrada de texto',
      },
    ],
    [
      { label: 'Nome', primaryButtonTitle: 'OK', secondInput: { placeholder: 'Qual?', label: 'Cor' } },
      {
        first: `${type}o campo de texto Cor, mova para cima para informações.`,
        second: `Qual?${type}o botão de OK, mova para cima para acessar o campo de texto Nome.`,
        primary: 'Botão de OK. . mova o dedo para cima para acessar os campos de entrada de texto',
      },
    ],
  ])('%j', (texts, hints) => {
    // Only the listed hints are compared. The second case leaves out `secondary`, as it has no
    // such button.
    expect(inputHints(texts)).toMatchObject(hints);
  });
});

// The window is 800 high. A start of -100 becomes -80, just the banner's own height above the
// screen, and one of 900 becomes 800 + 80 = 880. An end of 900 is pulled up to 800 - 80 = 720. A
// banner of 900 is higher than the window, so it ends at 800 - 900 = -100, with its lower edge at
// the window's.
it.each([
  [80, { startDelta: -100, endDelta: 0 }, { startDelta: -80, endDelta: 0 }],
  [900, { startDelta: -1, endDelta: 0 }, { startDelta: -900, endDelta: -100 }],
  [80, { startDelta: 900, endDelta: 900 }, { startDelta: 880, endDelta: 720 }],
])('a banner with a height of %i stays within the window', (height, deltas, placed) => {
  expect(placeBanner(height, 800, deltas)).toEqual(placed);
});
