/*
 * Runs the consent journey against the sandbox, from the card entry with another bank's code up to
 * the confirmation. The cases cover whose request may open, which data it contains and how a
 * failed confirmation is explained.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ACCESS_EXPIRED } from '@/core/errors';
import { EventBus } from '@/core/events';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';
import { confirmConsent } from './operations';

prepareCards();

// The sandbox accepts a code only if it equals the customer's document, so the first code has to
// be the one of this sample customer and the second a different one.
test.each([
  ['22255588846', /Banco Serrano/],
  ['30448291789', 'Este pedido é de outro CPF'],
])('the consent %s requested by another bank only opens for the right customer', async (codigoConsentimento, shown) => {
  await logInWithCard('rafael');
  await openCards('CardEntry', { codigoConsentimento });
  await see(shown);
});

test('another bank only gets the data that it has asked for', async () => {
  await logInWithCard('rafael');
  await openCards('CardEntry', { codigoConsentimento: '22255588846' });
  // Waiting for the group that is expected gives the next check its meaning: before loading, the
  // other group would be absent too.
  await see('Cartões de crédito');
  expect(screen.queryByText('Cadastro')).toBeNull();
});

test('if the session has expired, a new consent leads to the login, and otherwise to the reason why it failed', async () => {
  const expired = vi.fn();
  // The mock is passed twice, so the count below covers calls through either argument.
  const stop = EventBus.subscribe(ACCESS_EXPIRED, expired, expired);
  await logInWithCard('rafael');
  await openCards('CardEntry', { codigoConsentimento: '22255588846' });
  gateway.at(confirmConsent, answering(401, { error: 'Entre de novo' }));
  await press('Confirmar consentimento');
  await see(/Entre de novo/);
  expect(screen.queryByText('Não foi possível criar o consentimento')).toBeNull();
  await press('OK');
  expect(expired).toHaveBeenCalledOnce();
  stop();

  // The customer is still on the confirmation, so the same button can be pressed again with a
  // different answer in place.
  gateway.at(confirmConsent, answering(422, { error: 'Fora do horário' }));
  await press('Confirmar consentimento');
  await see('Não foi possível criar o consentimento');
  await see('Fora do horário');
});
