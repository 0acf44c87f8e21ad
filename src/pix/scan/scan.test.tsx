/*
 * Tests the two scanning screens against the sandbox, with a fake camera that hands over text on
 * demand. A test logs in, renders a screen, lets the camera see a code, and then looks up the
 * payment draft whose id the screen passed to navigation.replace. The last test checks readCode
 * alone, without a screen.
 */
import { act, render, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import type { CodeCameraProps } from '@/ui-kit/scanner/camera';
import { pixFlow } from '../payment/flow';
import { NO_PIX_CODE } from '../shared/key';
import { readCode } from './format/sandbox';
import PixReadQRCode from './PixReadQRCode';
import QRCode from './QRCode';
import { sampleCodes } from './sandbox';

let camera: CodeCameraProps;
// Vitest moves this call above the imports. The factory may still mention camera, because the
// variable is only assigned once a screen renders the component.
vi.mock('@/ui-kit/scanner/CodeCamera', () => ({
  CodeCamera(props: CodeCameraProps) {
    camera = props;
    return null;
  },
}));
const see = (data: string) => act(async () => camera.onRead({ type: 'qr', data }));

const navigation = { navigate: vi.fn(), replace: vi.fn(), goBack: vi.fn(), getState: () => ({ routes: [] }) };
const show = (Screen: typeof QRCode | typeof PixReadQRCode, params = {}) =>
  render(<Screen navigation={navigation as unknown as Navigation} route={{ name: 'Screen', params }} />);
/**
 * The draft that the latest replace call points to through its flow parameter. Call it only after
 * replace has happened.
 */
const opened = () => pixFlow.drafts.getState()[navigation.replace.mock.lastCall?.[0].params.flow];

// Calls are counted per test. Otherwise the replace of the first test would break
// toHaveBeenCalledOnce in the second.
beforeEach(() => void vi.clearAllMocks());

it('starts a payment from the code seen by the camera, but only from Pix codes', async () => {
  const customer = pretendKit();
  await startSandbox().logIn('marina');
  show(PixReadQRCode);
  await see('https://exemplo.com.br');
  // The foreign code produces exactly one message and leaves the camera usable for the next read.
  expect(customer.saw).toEqual([NO_PIX_CODE]);
  await see(sampleCodes.charge);
  await waitFor(() => expect(navigation.replace).toHaveBeenCalled());
  expect(opened()).toMatchObject({ payee: { name: 'Mercado da Praça Ltda' }, amount: 8732, origin: 'READ_QRCODE' });
});

it('continues with a code read before the login', async () => {
  await startSandbox().logIn('marina');
  // The expectation inside the callback checks the order: the scanner has to be closed before the
  // code is handed on.
  const fastPixCallback = vi.fn(() => expect(navigation.goBack).toHaveBeenCalled());
  show(QRCode, { fastPixCallback });
  await see(sampleCodes.person);
  expect(fastPixCallback).toHaveBeenCalledWith(sampleCodes.person);

  // Here the code arrives as a parameter, so the camera reads nothing. It has no amount, which the
  // draft shows as 0.
  show(PixReadQRCode, { qrcode: sampleCodes.person });
  await waitFor(() => expect(navigation.replace).toHaveBeenCalledOnce());
  expect(opened()).toMatchObject({ payee: { name: 'Paulo Menezes' }, amount: 0 });
});

it('accepts a code whose checksum was calculated from the bytes of accented letters', () => {
  // The 13 in "5913" counts the letters of "Pão de açúcar", which take 16 bytes in UTF-8. Lengths
  // and checksum therefore count differently.
  const code = '00020126290014br.gov.bcb.pix0107a@b.com5204000053039865802BR5913Pão de açúcar6008BRASILIA6304A7D6';
  expect(readCode(code)?.key).toBe('a@b.com');
});
