import { expect, test } from 'vitest';
import { DynamicRoutes } from '@/core/bundles';
import { startSandbox } from '@/sandbox';

startSandbox();

test('no screen belongs to two bundles', async () => {
  for (const start of Object.values(import.meta.glob('../*.ts'))) await start();
  const { routes } = DynamicRoutes;
  expect(routes).toHaveProperty('PixPaymentValue');
  expect(Object.keys(routes).filter((screen) => routes[screen].duplicatedOnRoot)).toEqual([]);
});
