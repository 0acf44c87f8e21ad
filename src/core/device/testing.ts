import { vi } from 'vitest';

/** The customer leaves for another app, and comes back. */
export function visitAnotherApp() {
  const page = vi.spyOn(document, 'visibilityState', 'get');
  for (const state of ['hidden', 'visible'] as const) {
    page.mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  page.mockRestore();
}
