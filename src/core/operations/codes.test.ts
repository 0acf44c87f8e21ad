import { expect, it, vi } from 'vitest';
import { QrCodeController, QrLinkCodeTypes, recogniseCode } from '.';

it.each([
  ['00020126580014BR.GOV.BCB.PIX0136123e4567', 'PIX'],
  ['KOVCODE:PIX:00020126580014br.gov.bcb.pix', 'KOVCODE_TRANSACAO_PIX'],
  ['kovcode:k1:abc:k2:def', 'KOVCODE_NOVO_FORMATO_K1_K2'],
  ['K1:abc:K2:def', 'KOVCODE_K1_K2'],
  ['https://www.kovara.com.br/pagar-receber/1', 'PAGAR_RECEBER'],
  ['https://kovara.com.br/agencias', 'OUTROS_LINKS_KOV'],
  ['https://kovara.com.br.example/boletos', 'UNKOWN'],
  ['https://example/?to=https://kovara.com.br/boletos', 'UNKOWN'],
  ['http://kovara.com.br/boletos', 'UNKOWN'],
])('recognises %s as %s', (text, kind) => {
  expect(QrLinkCodeTypes[recogniseCode(text).type]).toBe(kind);
});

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
