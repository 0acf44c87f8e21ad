/*
 * Takes a code read at a terminal through the sandbox, from the prepared summary to the result,
 * and checks the stack of screens at both ends.
 */
import { expect, test } from 'vitest';
import '@/bundles/qel-react-native-pix';
import { BUNDLES } from '@/core/bundles';
import { press, see, seeStack, type } from '@/journeys/flow/testing';
import { enterBundle, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';
import { sampleCodes } from '../scan/sandbox';

prepareHome();

test('a payment at a terminal begins with its summary, and nothing is left to go back to from its result', async () => {
  const { accounts } = await enterBundle(BUNDLES.PIX, () => sandbox.logIn('marina'), 'PixNfc', {
    identificador: sampleCodes.amount,
  });
  // The number is copied before paying, because accounts[0] is the live account whose balance the
  // payment lowers.
  const before = accounts[0].balance;
  await seeStack('PixPaymentValue', 'PixPaymentSummary');
  await type('Senha de 8 dígitos', '11223344');
  await press('Enviar R$ 42,90');
  await see('Pix enviado');
  await seeStack('PixPaymentConfirmation');
  expect(accounts[0].balance).toBeLessThan(before);
});
