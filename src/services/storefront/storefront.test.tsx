/*
 * Tests the storefront with sections made by shopSection, in a frame 844 high. The first test
 * mixes sections that hang, fail, are empty or hold unreadable entries, to show that none disturbs
 * the others. The second gives the sections artificial positions and checks which of them load
 * without any scrolling.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { layOutAtOnce } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { Storefront, shopSection } from '.';

layOutAtOnce();
beforeEach(() => forgetAnswers());

const card = (label: string) => ({
  id: label,
  label,
  event: { category: 'SHOP', action: 'CLICK', name: label },
  target: vi.fn(),
});
const frame = { x: 0, y: 0, width: 390, height: 844 };
const show = (sections: ReturnType<typeof shopSection>[]) =>
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } }}>
      <Storefront header={{ title: 'Loja' }} sections={sections} navigation={{} as Navigation} />
    </SafeAreaProvider>,
  );

const unreadable = (): never => {
  throw new TypeError('The entry has no name');
};

test("a failed section or entry doesn't affect others, a section can be reloaded; empty ones and those without a target are left out", async () => {
  const { phone } = startSandbox();
  // Rejects the first call and answers all later ones, so 'Bola' can appear only through a second
  // load.
  const failing = vi.fn().mockRejectedValueOnce(new Error('down')).mockResolvedValue(['Bola']);
  const nowhere = { ...card('Foguete'), target: { type: NavigationTypes.SCREEN, target: 'NoSuchScreen' } };
  show([
    shopSection({ id: 'slow', title: 'Lenta', load: () => new Promise<string[]>(() => {}), toCard: card }),
    shopSection({ id: 'failing', title: 'Esportes', load: failing, toCard: card }),
    shopSection({ id: 'empty', title: 'Vazia', load: () => [], toCard: card }),
    shopSection({ id: 'absent', title: 'Piloto', available: () => false, load: () => ['Segredo'], toCard: card }),
    shopSection({
      id: 'toys',
      title: 'Brinquedos',
      count: 3,
      // The count of 3 cuts the raw list before the conversion, so null, 'Pipa' and 'Foguete'
      // remain and 'Pião' is never converted. Then null throws and is skipped, and 'Foguete' is
      // left out for its unknown screen, which leaves 'Pipa'.
      load: () => [null, card('Pipa'), nowhere, card('Pião')],
      toCard: (toy) => toy ?? unreadable(),
    }),
  ]);
  fireEvent.click(await screen.findByText('Tentar de novo'));
  fireEvent.click(await screen.findByText('Bola'));
  await screen.findByText('Pipa');
  await waitFor(() => expect(screen.queryByText('Vazia')).toBeNull());
  for (const absent of ['Foguete', 'Pião', 'Piloto']) expect(screen.queryByText(absent), absent).toBeNull();
  expect(phone.reported).toContainEqual(expect.arrayContaining(['SHOP', 'CLICK', 'Bola']));
});

test('a section is loaded when it becomes visible, or together with another one', async () => {
  startSandbox();
  // Places the sections one screen height apart.
  vi.spyOn(HTMLElement.prototype, 'offsetTop', 'get').mockImplementation(function (this: HTMLElement) {
    // The offset is the element's index among its siblings times 1000, so on a screen 844 high
    // even the second sibling, at 1000, starts out of view.
    return [...(this.parentElement?.children ?? [])].indexOf(this) * 1000;
  });
  const loaded: string[] = [];
  // push returns the new length, which is at least 1, so the filter keeps the id while it records
  // that the section was loaded.
  const section = (id: string, loads?: 'at once' | { with: string }) =>
    shopSection({ id, loads, load: () => [id].filter((each) => loaded.push(each)), toCard: card });
  show([
    section('first'),
    section('next'),
    section('far'),
    section('farther'),
    section('coupons', { with: 'first' }),
    section('news', 'at once'),
  ]);
  await screen.findByText('coupons');
  await screen.findByText('news');
  expect(loaded).toEqual(expect.arrayContaining(['first', 'coupons', 'news']));
  // 'coupons' and 'news' stand even lower than 'farther' and have still loaded, so they owe that
  // to `loads` and not to their position.
  expect(loaded).not.toContain('farther');
});
