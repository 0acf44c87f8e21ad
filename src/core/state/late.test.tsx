/*
 * Renders a `late` component inside `Suspense` and waits for the fallback, then for the component
 * itself.
 */
import { render, screen } from '@testing-library/react';
import { Suspense } from 'react';
import { test, vi } from 'vitest';
import { late } from '.';

test('a part whose code is missing appears once it can be loaded', async () => {
  const load = vi.fn(async () => ({ default: () => <>Pendências</> }));
  // The two queued failures are used up first, so the third call loads the part.
  load.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  const Part = late(load);
  render(
    <Suspense fallback="Carregando">
      <Part />
    </Suspense>,
  );
  await screen.findByText('Carregando');
  await screen.findByText('Pendências');
});
