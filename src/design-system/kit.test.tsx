/*
 * Tests the kit through its public index: what the log reports and when it throws, what modals
 * report, and how configuration and theme styles reach their users. The log tests share one mock
 * callback and the global CONSTS, which are reset after each test.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  CONSTS,
  checkRequiredProps,
  closeModal,
  createConfig,
  openModal,
  setLogCallback,
  throwError,
  throwWarning,
  useTheme,
  VelmarTheme,
} from '.';
import { TokensContext } from './theme';

const log = vi.fn();
setLogCallback(log);
// mockClear only forgets the calls, so the callback registered above keeps working. Resetting the
// flag keeps a test that turns on throwing from affecting the next one.
afterEach(() => {
  log.mockClear();
  CONSTS.DEV_OR_TEST = false;
});

describe('log', () => {
  it("includes the component's name, and only throws in development", () => {
    // The type 'y' is there to be overwritten: the entries below carry 'warning' and 'error'
    // instead.
    const report = { origin: 'Card', description: 'x', type: 'y', extraInfos: 1 };
    throwWarning(report);
    throwError(report);
    const entry = { origin: 'Card', description: 'Origem do erro: Card\n\nx', extraInfos: 1, timeStamp: expect.any(Number) };
    expect(log.mock.calls).toEqual([[{ ...entry, type: 'warning' }], [{ ...entry, type: 'error' }]]);
    CONSTS.DEV_OR_TEST = true;
    expect(() => throwError(report)).toThrow('Utilização da biblioteca VIZ:\n\nOrigem do erro: Card\n\nx');
  });

  it('lists each missing property', () => {
    // Zero counts as given; only undefined and null are missing.
    checkRequiredProps('List', { a: undefined, b: 0, c: null });
    expect(log.mock.calls.map(([{ description }]) => description.match(/"(.)"/)[1])).toEqual(['a', 'c']);
  });

  // Four calls but two entries, since the first opening and the first closing are legitimate.
  it('reports if a modal is opened twice or closed without being open, but nothing that it shows', () => {
    openModal({ modalId: 'senha', children: 'segredo' });
    openModal({ modalId: 'senha', children: 'segredo' });
    closeModal('senha');
    closeModal('senha');
    // The whole entry is serialised, so that the modal's content would be noticed in other fields
    // than the description too.
    const told = log.mock.calls.map(([entry]) => JSON.stringify(entry));
    expect(told).toHaveLength(2);
    expect(told[0]).toContain('já está aberto');
    expect(told[1]).toContain('sem estar aberto');
    expect(told.join()).not.toContain('segredo');
  });
});

it('createConfig keeps the given values and adds a missing hook', () => {
  const hook = () => {};
  // toEqual compares functions by identity, so this also proves that the given hook isn't wrapped.
  expect(createConfig({ customComponentHook: hook, more: 1 })).toEqual({ customComponentHook: hook, more: 1 });
  expect(createConfig(null).customComponentHook).toBeTypeOf('function');
});

it("useTheme returns a component's styles for the current theme", () => {
  const { result } = renderHook(useTheme, {
    wrapper: ({ children }) => <TokensContext value={VelmarTheme}>{children}</TokensContext>,
  });
  // Compares with the token itself, so the test survives a change of the theme's colour.
  expect(result.current.theme.ButtonStyles.kinds.primary.surface.backgroundColor).toBe(VelmarTheme.ColorButtonPrimaryDefault);
});
