/*
 * Runs the order's handler through a failed upload, a wrong password and a right one, and counts
 * the requests that reach the gateway at each point.
 */
import { expect, test, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { keepSecret } from '@/core/user';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { loadCards } from '../store';
import { giveCardPassword, logInWithCard, openCards, prepareCards } from '../testing';
import { submitter } from './custom';
import { CUSTOM_IMAGE_TYPE, requestCustomCard, uploadImage } from './operations';

prepareCards();

test('a picture is uploaded once, and nothing can be ordered without one', async () => {
  await logInWithCard('marina');
  await openCards('TrackingCards');
  const navigation = { replace: vi.fn() };
  const [card] = (await loadCards()).cards;
  const valueCustomCard = { codigoGaleria: CUSTOM_IMAGE_TYPE, nomeProduto: 'Foto própria', valorProduto: 29.9 };
  const customImage = { base64: 'AAAA' };
  // Only replace is mocked, as the result page is the one navigation expected here.
  const submit = submitter(card, { valueCustomCard, customImage }, navigation as unknown as Navigation);
  // With the upload failing, the handler must stop before the order is sent.
  gateway.at(uploadImage, answering(500));
  await submit(keepSecret('112233'));
  expect(gateway.sent(requestCustomCard)).toBe(0);
  await press(/^ok$/i); // otherwise the failure's alert may still be opening above the password

  gateway.at(uploadImage);
  // The same handler is used again, now with a wrong password. It stays pending while the password
  // is asked for once more, so it is awaited only after the right one is given.
  const submitted = submit(keepSecret('999999'));
  await see(/^Senha incorreta/);
  await giveCardPassword();
  await submitted;
  // One upload failed and one succeeded. The right password adds no third, because the picture's
  // code was kept.
  expect(gateway.sent(uploadImage)).toBe(2);
  expect(navigation.replace).toHaveBeenCalledExactlyOnceWith('FeedbackFlow', expect.anything());
});
