/*
 * Puts overlays of different kinds on top of each other and checks that the Escape key and the
 * focus go down through them one at a time, back to a button on the screen. Each function in
 * `layers` shows its own key as text, so `shown` and `focused` can tell the overlays apart by text
 * alone. Fake timers run during each test, and `open` moves them on because an alert only appears
 * after a timer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AccessibilityInfo, Platform, Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { openBottomSheet, openModal, showToast } from '@/design-system/components/overlay';
import { closeOverlay, OverlayHost } from '@/design-system/overlay';
import { openLayers } from '@/design-system/overlay/stack';
import { KovTextModal } from '../form';
import { KovTheme } from '../theme/KovTheme';
import { KovAlert, KovBottomSheet, KovLoaderIndicator, KovModal, KovOptionsModal, KovToast, showSmallBanner } from '.';

/** Opens one overlay of each kind. Each shows its own name. */
const layers: Record<string, () => void> = {
  alerta: () => KovAlert.alert('alerta'),
  janela: () => void KovModal.showModal(<Text>janela</Text>),
  folha: () => KovBottomSheet.show('folha'),
  pergunta: () => KovTextModal.show({ title: 'pergunta', inputType: 'password6', textLabel: 'Senha' }),
  menu: () => new KovOptionsModal().showOptions([{ title: 'menu' }]),
  modal: () => openModal({ modalId: 'modal', children: <Text>modal</Text> }),
  painel: () => openBottomSheet({ title: 'painel' }),
  data: () => openCalendar({ title: 'data', onConfirm() {} }),
};
const names = Object.keys(layers);

/**
 * The 10 ms let overlays that open from a timer appear before the test goes on.
 */
const open = (name: string) =>
  act(() => {
    layers[name]();
    vi.advanceTimersByTime(10);
  });
const back = () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
/**
 * The result has the order of `layers`, not of the stack, which is why the test with two open
 * overlays sorts both sides.
 */
const shown = () => names.filter((name) => screen.queryByText(name));
/** The name of the overlay that has the focus, or of the screen's button. */
const focused = () => {
  // The focus may be on a button inside an overlay, so the text of the whole modal around it is
  // searched. If no name is found, the text itself is returned, which is how 'botão' gets into the
  // expectations.
  const texts = document.activeElement?.closest('[data-testid=MODAL_CONTENT_VIEW_TEST_ID]') ?? document.activeElement;
  return names.find((name) => texts?.textContent?.includes(name)) ?? texts?.textContent;
};

beforeEach(() => {
  vi.useFakeTimers();
  render(
    <KovTheme>
      <button type="button">botão</button>
      <KovBottomSheet id="folha">
        <KovBottomSheet.Info title="folha" />
      </KovBottomSheet>
      <OverlayHost />
    </KovTheme>,
  );
  // Gives the focus a place to return to once the last overlay has closed.
  screen.getByText('botão').focus();
});

afterEach(() => {
  act(() => {
    // Closes the layers that a test has left open while the fake timers are still in place.
    for (const { entry } of openLayers()) closeOverlay(entry.id);
  });
  vi.useRealTimers();
});

it.each(names)('%s above another overlay: the back key and the focus go through them one by one', (above) => {
  // With eight names, each is tested above the seven others, which makes 56 pairs. Every round has
  // to end with nothing open, because the next one starts from there.
  for (const below of names.filter((name) => name !== above)) {
    open(below);
    open(above);
    expect([shown().sort(), focused()], `over ${below}`).toEqual([[above, below].sort(), above]);
    back();
    expect([shown(), focused()], `back to ${below}`).toEqual([[below], below]);
    back();
    expect([shown(), focused()], `back from ${below}`).toEqual([[], 'botão']);
  }
});

it.each<[string, () => void]>([
  ['a toast', () => showToast({ message: 'aviso' })],
  ['a classic toast', () => KovToast.show({ text: 'aviso' })],
  ['a banner', () => showSmallBanner({ title: 'aviso' })],
])('%s is read aloud, and leaves the back key and the focus to what is below', (_, notify) => {
  const say = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  open('alerta');
  Platform.OS = 'ios'; // browsers read the element itself
  act(notify);
  // Set back at once, so that only the notice itself is shown as on iOS.
  Platform.OS = 'web';
  expect(say).toHaveBeenCalledExactlyOnceWith('aviso');
  say.mockRestore();
  expect(focused()).toBe('alerta');
  back();
  expect([shown(), focused()]).toEqual([[], 'botão']);
  expect(screen.getByText('aviso')).toBeTruthy();
});

it('returns the focus when the notice that has it closes', () => {
  act(() => showToast({ message: 'aviso', link: { label: 'Desfazer', onPress() {} } }));
  act(() => screen.getByText('Desfazer').closest<HTMLElement>('[tabindex="0"],button,a')?.focus());
  // Long enough for the toast to close by itself while its link has the focus.
  act(() => void vi.advanceTimersByTime(7000));
  expect(focused()).toBe('botão');
});

it('keeps a sheet that was hidden and shown again below an alert', () => {
  open('folha');
  open('alerta');
  act(() => KovBottomSheet.hide('folha'));
  open('folha');
  // Only the topmost overlay closes. If showing the sheet again had moved it to the top, the alert
  // would be left here instead.
  back();
  expect(shown()).toEqual(['folha']);
});

it('the loader keeps the back key from everything below it', () => {
  open('modal');
  act(() => KovLoaderIndicator.show());
  back();
  expect(shown()).toEqual(['modal']);
  act(() => KovLoaderIndicator.hide());
  back();
  expect([shown(), focused()]).toEqual([[], 'botão']);
});

it("returns to the screen from an alert that was opened by a menu's option", () => {
  act(() => new KovOptionsModal().showOptions([{ title: 'menu', onPress: layers.alerta }]));
  act(() => void fireEvent.click(screen.getByText('menu')));
  // Gives the menu time to close and the alert time to open. The focus must later go back to the
  // button, since the menu's option is gone by then.
  act(() => void vi.advanceTimersByTime(1000));
  expect([shown(), focused()]).toEqual([['alerta'], 'alerta']);
  back();
  expect([shown(), focused()]).toEqual([[], 'botão']);
});
