/*
 * Tests how the row for choosing a source behaves while the savings account is being looked up,
 * and when that fails. The sandbox bank's answer to `findBalances` is held back in one test and
 * replaced by an error in the other.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { startSandbox } from '@/sandbox';
import { findBalances } from '../balances/operations';
import { answering, pretendKit, standBefore } from '../testing';
import { SourceLine } from './SourceLine';
import { useSources } from './useSources';

function Payment() {
  // With this extra source there is something to choose even without savings, so only the loading
  // can keep the row from being a button.
  const sources = [...useSources(), { kind: 'cdc', name: 'Parcelado' } as const];
  return <SourceLine label="Transferir com" sources={sources} chosen={sources[0]} onChange={() => {}} />;
}

test("customers can't choose before their savings account is in the list", async () => {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  let arrive = () => {};
  // The request waits here until the test calls `arrive`.
  standBefore(bank).at(findBalances, (pass) => new Promise<void>((resolve) => (arrive = resolve)).then(pass));
  render(
    <>
      <Payment />
      <OverlayHost />
    </>,
  );
  await screen.findByText('Transferir com');
  expect(screen.queryByRole('button')).toBeNull();
  arrive();
  fireEvent.click(await screen.findByRole('button', { name: /^Transferir com/ }));
  // The sheet keeps the options it was opened with, so savings must have been among them at the
  // press.
  await screen.findByText('Poupança');
  screen.getByText('Parcelado');
});

test('customers read if nobody knows whether they have savings', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  standBefore(bank).at(findBalances, answering(422, { error: 'Consulta suspensa' }));
  render(<Payment />);
  await screen.findByText('Não foi possível consultar sua poupança agora.');
});
