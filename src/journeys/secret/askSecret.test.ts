import { expect, test, vi } from 'vitest';
import { CONNECTION_ERROR_MESSAGE } from '@/core/errors';
import { pretendKit } from '../testing';
import { askSecret } from './askSecret';

vi.mock('./SecretSheet', () => {
  throw new TypeError('Failed to fetch dynamically imported module');
});

test("without a connection, a browser may lack the code of the sheet, and customers read why they can't sign", async () => {
  const { saw } = pretendKit();
  expect(await askSecret({ title: 'Pagar R$ 5,00', label: 'Senha', length: 8 })).toBeUndefined();
  await vi.waitFor(() => expect(saw).toEqual([CONNECTION_ERROR_MESSAGE]));
});
