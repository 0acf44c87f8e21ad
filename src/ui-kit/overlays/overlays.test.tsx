/*
 * Tests alerts, modals, the loader, the reinforcement animation and the toast from the outside, by
 * calling their static functions and looking at what the `OverlayHost` shows. It is rendered anew
 * for each test under fake timers, so nothing that waits for a timer appears or closes until a
 * test moves the clock. Afterwards the remaining modals and the loader are closed, so that they
 * can't reach the next test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { KovDeviceInfo } from '@/core/device';
import { ACCESS_EXPIRED, KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { closeModal, openModal } from '@/design-system/components/overlay';
import { OverlayHost } from '@/design-system/overlay';
import { KovTheme } from '../theme/KovTheme';
import {
  Initializer,
  KovAlert,
  KovLoaderIndicator,
  KovModal,
  KovReinforcementAnimation,
  KovToast,
  preventKovLoaderFromStop,
  releaseKovLoader,
} from '.';

const back = () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
const press = (text: string) => act(() => screen.getByText(text).click());
/**
 * Even 0 ms runs the timers that are already due, which is enough for an alert to open.
 */
const wait = (ms = 0) => act(() => vi.advanceTimersByTime(ms));
const shows = (text: string) => screen.queryByText(text) !== null;

beforeEach(() => {
  vi.useFakeTimers();
  render(
    <KovTheme>
      <OverlayHost />
    </KovTheme>,
  );
});

afterEach(() => {
  // Five rounds are more than a test here needs. Calls without an open modal do no harm.
  for (let open = 0; open < 5; open += 1) act(() => KovModal.closeModal());
  act(() => KovLoaderIndicator.hide());
  vi.useRealTimers();
});

describe('KovAlert', () => {
  const close = vi.fn();
  const confirm = vi.fn();
  // `close` and `confirm` are shared by all tests in this group, so their counts have to start
  // from zero.
  beforeEach(() => vi.resetAllMocks());

  // Each row has a name, a call, the button to press and the function that must run. The order of
  // the functions differs: `alert` takes the closing one before the labels and the confirming one
  // after them, while `question`, `confirmDeletion` and `description` take the confirming one
  // first.
  it.each<[string, () => void, string, 'close' | 'confirm' | 'none']>([
    ['one button', () => KovAlert.alert('texto', 'INFO', 'Título', close), 'OK', 'close'],
    [
      'a single confirming button',
      () => KovAlert.alert('texto', 'DESCRIPTION', 'Título', null, ['VER'], confirm),
      'VER',
      'confirm',
    ],
    ['the first of two', () => KovAlert.alert('texto', 'INFO', '', close, ['NÃO', 'SIM'], confirm), 'NÃO', 'close'],
    ['the second of two', () => KovAlert.alert('texto', 'INFO', '', close, ['NÃO', 'SIM'], confirm), 'SIM', 'confirm'],
    ['a question', () => KovAlert.question('texto', 'Título', confirm, close), 'CONFIRMAR', 'confirm'],
    ['a deletion', () => KovAlert.confirmDeletion('texto', 'Título', confirm, close), 'CANCELAR', 'close'],
    ['a description', () => KovAlert.description('texto', 'Título', confirm, close), 'OK', 'confirm'],
    ['the default button', () => KovAlert.alert('texto', 'CUSTOM', '', close, [], null, false, '', []), 'OK', 'close'],
    ['an error', () => KovAlert.error(new KovError('texto')), 'OK', 'none'],
  ])('%s closes it and calls its function', (_, open, button, called) => {
    open();
    wait();
    expect(shows('texto')).toBe(true);
    press(button);
    expect(shows('texto')).toBe(false);
    // Comparing both counts also catches the wrong function running as well, or the right one
    // running twice: 'close' expects [1, 0] and 'none' expects [0, 0].
    expect([close.mock.calls.length, confirm.mock.calls.length]).toEqual([
      Number(called === 'close'),
      Number(called === 'confirm'),
    ]);
  });

  it('leads to a new login after the session has expired, whoever shows it', () => {
    vi.spyOn(KovUser, 'isUserLoggedIn').mockReturnValue(true);
    const logIn = vi.spyOn(EventBus, 'publish');
    const expired = new KovError('texto', { code: '401' });
    // The error is shown once by `error` and once by `alert`, which gets it in place of a text and
    // has its own closing function.
    for (const open of [() => KovAlert.error(expired), () => KovAlert.alert(expired, 'ERROR', '', close)]) {
      // Without this, the second round would pass thanks to the event of the first.
      logIn.mockClear();
      open();
      wait();
      press('OK');
      expect(logIn).toHaveBeenCalledWith(ACCESS_EXPIRED);
    }
    // The new login takes the place of the closing function that was given to `alert`.
    expect(close).not.toHaveBeenCalled();
    vi.restoreAllMocks();
  });

  it('the back key closes and cancels it', () => {
    KovAlert.question('texto', 'Título', confirm, close);
    wait();
    back();
    expect(shows('texto')).toBe(false);
    expect(close).toHaveBeenCalledTimes(1);
  });

  it('only opens after the caller has finished, so calling closeModal right afterwards closes the previous modal', () => {
    act(() => void KovModal.showModal(<Text>antigo</Text>));
    // Both calls share one `act`, and the alert still waits for its timer when `closeModal` runs,
    // so 'antigo' is the modal that closes. An alert that opened at once would be closed in its
    // place.
    act(() => {
      KovAlert.alert('novo');
      KovModal.closeModal();
    });
    wait();
    expect([shows('antigo'), shows('novo')]).toEqual([false, true]);
  });

  it('can be opened through the event bus', () => {
    Initializer();
    // The event is only published after `Initializer` has run and its timers had time to finish.
    wait(300);
    EventBus.publish(LIRRA_CONSTANTS.SHOW_ALERT, { message: 'Sem conexão', type: 'ERROR', title: 'Ops' });
    wait();
    expect([shows('Sem conexão'), shows('Ops')]).toEqual([true, true]);
  });
});

describe('KovModal', () => {
  it('only closes a lower modal after those above it, and no other overlays', () => {
    let lower = '';
    act(() => {
      lower = KovModal.showModal(<Text>baixo</Text>);
      KovModal.showModal(<Text>alto</Text>);
      openModal({ modalId: 'outro', children: <Text>outro</Text> });
    });
    // Nothing disappears yet, as 'alto' is still above. The request is remembered, so the next
    // `closeModal` removes both.
    act(() => KovModal.closeModal(lower));
    expect([shows('baixo'), shows('alto')]).toEqual([true, true]);
    act(() => KovModal.closeModal());
    expect([shows('baixo'), shows('alto'), shows('outro')]).toEqual([false, false, true]);
    // No modal of `KovModal` is left now, and 'outro' has to stay although it is the topmost
    // overlay.
    act(() => KovModal.closeModal());
    expect(shows('outro')).toBe(true);
    // Closed by its own id, because the clean-up after each test only uses `KovModal.closeModal`.
    act(() => closeModal('outro'));
  });

  it('opens below the status bar at the top', () => {
    // Only replaced while the modal opens. The expected margin of 44px is exactly this top inset,
    // with nothing added.
    const insets = vi.spyOn(KovDeviceInfo, 'safeAreaInsets', 'get').mockReturnValue({ top: 44, bottom: 0, left: 0, right: 0 });
    act(() => void KovModal.showModal(<Text>no alto</Text>, { position: 'top' }));
    insets.mockRestore();
    expect(screen.getByTestId('MODAL_CONTENT_VIEW_TEST_ID').style.marginTop).toBe('44px');
  });
});

describe('KovLoaderIndicator', () => {
  it("doesn't count calls: hiding it once is enough, even if hide is passed on as a function", () => {
    // Taken off its object on purpose: `hide` has to work without `this`.
    const { hide } = KovLoaderIndicator;
    act(() => {
      KovLoaderIndicator.showLoaderOverlay();
      KovLoaderIndicator.show();
      KovLoaderIndicator.show();
    });
    expect(KovLoaderIndicator.isLoading).toBe(true);
    expect(screen.getByLabelText('Carregando, aguarde...')).toBeTruthy();
    // `forEach` calls `hide(true, 0, [true])`, so none of these arguments may change what it does.
    act(() => [true].forEach(hide));
    expect(KovLoaderIndicator.isLoading).toBe(false);
    // Hiding it again when nothing is shown must not throw.
    act(() => hide());
  });

  it('says what it does if the customer has to wait for more than two seconds', () => {
    act(() => KovLoaderIndicator.show());
    // One millisecond before the limit the text is still missing. The label for screen readers is
    // there from the start, as the test above shows.
    act(() => vi.advanceTimersByTime(1999));
    expect(shows('Carregando, aguarde...')).toBe(false);
    act(() => vi.advanceTimersByTime(1));
    expect(shows('Carregando, aguarde...')).toBe(true);
    act(() => KovLoaderIndicator.hide());
  });

  it('lets a later alert appear above it, and blocks the back key', () => {
    act(() => KovLoaderIndicator.showLoaderOverlay());
    KovAlert.alert('texto');
    wait();
    // This one closes the alert, the next one reaches the loader and is ignored.
    back();
    expect([shows('texto'), KovLoaderIndicator.isLoading]).toEqual([false, true]);
    back();
    expect(KovLoaderIndicator.isLoading).toBe(true);
  });

  it('stays visible while another component needs it', () => {
    // The same object has to be passed to both functions, since it tells whose hold is released.
    const owner = {};
    act(() => KovLoaderIndicator.show());
    preventKovLoaderFromStop(owner);
    act(() => KovLoaderIndicator.hide());
    expect(KovLoaderIndicator.isLoading).toBe(true);
    releaseKovLoader(owner);
    // The earlier `hide` had no effect while the hold lasted, so it is called again after the
    // release.
    act(() => KovLoaderIndicator.hide());
    expect(KovLoaderIndicator.isLoading).toBe(false);
  });
});

/** What an icon looks like, because screen readers don't tell a cross from a tick. */
const linesIn = (element: HTMLElement) => [...element.querySelectorAll('path')].map((path) => path.getAttribute('d'));

describe('KovReinforcementAnimation', () => {
  it('covers the screen until its last animation has ended, and continues exactly once', async () => {
    const then = vi.fn();
    act(() => KovReinforcementAnimation.show());
    back();
    // `false` ends with a cross. The function may only run once that animation is over, so it
    // hasn't been called yet.
    act(() => KovReinforcementAnimation.hide(false, then));
    expect(then).not.toHaveBeenCalled();
    expect(linesIn(screen.getByRole('progressbar'))).toEqual(linesIn(render(<Icon name="close" />).container));
    // The async version also lets promises settle between the timers.
    await act(() => vi.advanceTimersByTimeAsync(2000));
    expect(screen.queryByRole('progressbar')).toBeNull();
    // Nothing is shown any more, but the function still has to run. Together with the first `hide`
    // that makes two calls.
    act(() => KovReinforcementAnimation.hide(true, then));
    expect(then).toHaveBeenCalledTimes(2);
  });
});

describe('KovToast', () => {
  it('closes after its time, or when the next one appears', () => {
    act(() => KovToast.show({ text: 'um' }));
    wait(2900);
    act(() => KovToast.show({ text: 'dois' }));
    expect([shows('um'), shows('dois')]).toEqual([false, true]);
    // 3100 ms after 'um' was shown. If its timer were still running, it would have closed 'dois'
    // by now.
    wait(200);
    expect(shows('dois')).toBe(true);
    // Now 'dois' has been open for 200 + 2900 = 3100 ms, which is longer than a toast stays.
    wait(2900);
    expect(shows('dois')).toBe(false);
  });
});
