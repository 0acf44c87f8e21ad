import { expect, it, vi } from 'vitest';
import { QrLinkCodeTypes } from '@/core/operations';
import { QrCodeController } from './QrCodeController';

it('the camera continues after each code, whatever the screen does with it', () => {
  const successCallback = vi.fn(() => {
    throw new Error('The screen fails');
  });
  const finish = vi.fn();
  const controller = new QrCodeController({ successCallback });
  controller.onQrCodeRead('', finish);
  expect(() => controller.onQrCodeRead('123', finish)).toThrow('The screen fails');
  expect([successCallback.mock.calls, finish.mock.calls.length]).toEqual([[['123', QrLinkCodeTypes.UNKOWN]], 2]);
});
