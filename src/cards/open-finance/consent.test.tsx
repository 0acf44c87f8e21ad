import { test } from 'vitest';
import { see } from '@/journeys/flow/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';

prepareCards();

test.each([
  ['22255588846', /Banco Serrano/],
  ['30448291789', 'Este pedido é de outro CPF'],
])('the consent %s requested by another bank only opens for the right customer', async (codigoConsentimento, shown) => {
  await logInWithCard('rafael');
  await openCards('CardEntry', { codigoConsentimento });
  await see(shown);
});
