/*
 * Makes the import of the sheet fail, and checks that `askSecret` resolves to undefined instead of
 * rejecting, while one message reaches the customer.
 */
import { expect, test, vi } from 'vitest';
import { pretendKit } from '../testing';
import { askSecret } from './askSecret';

vi.mock('./SecretSheet', () => {
  throw new TypeError('Failed to fetch');
});

test('without a connection, a browser may lack the code of the sheet, and customers read that', async () => {
  const { saw } = pretendKit();
  expect(await askSecret({ title: 'Pagar R$ 5,00', label: 'Senha', length: 8 })).toBeUndefined();
  await vi.waitFor(() => expect(saw).toHaveLength(1));
});
