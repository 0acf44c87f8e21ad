/*
 * Walks through accepting a term in the sandbox, from the notice on the home screen to its
 * disappearance. The order matters: acceptance is tried before reading, then after reading with a
 * failing server, and finally with success.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import '@/bundles/qel-contas-exterior-qelapp';
import { BUNDLES } from '@/core/bundles';
import { press, pressLabel, see, seeScreen } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { gravarAceiteTermoAceite } from './operations';

// Months count from zero in this constructor, so 4 means May.
prepareHome(new Date(2026, 4, 15, 12));

// The term used is the one that the sandbox starts with as not accepted, so its title is on the
// home screen at first.
test('terms can be accepted after they were read, and only then the home stops asking', async () => {
  await enterBundle(BUNDLES.EXTERIOR, () => sandbox.logIn('helena'));
  await press('Termo de transferências');
  fireEvent.click((await see('Li e aceito'))[0]);
  // Pressing accept before the document was opened must not send a request.
  expect(gateway.sent(gravarAceiteTermoAceite)).toBe(0);

  await press('Ler o termo');
  await seeScreen('DocumentPreviewScreen');
  await pressLabel('Voltar');
  // The first real attempt fails with 500, and its message has to be closed with OK. The second
  // one shows that a failure leaves the term open for another try.
  gateway.at(gravarAceiteTermoAceite, answering(500));
  await press('Li e aceito');
  await press('OK');
  gateway.at(gravarAceiteTermoAceite);
  await press('Li e aceito');
  // The query returns null for a missing text instead of throwing, and waitFor repeats the check
  // until the home screen has the new data.
  await waitFor(() => expect(screen.queryByText('Termo de transferências')).toBeNull());
});
