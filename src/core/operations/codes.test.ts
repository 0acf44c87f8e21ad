/*
 * Checks one text for each of several kinds, including mixed case, overlapping patterns and links
 * that only resemble the bank's.
 */
import { expect, it } from 'vitest';
import { QrLinkCodeTypes, recogniseCode } from '.';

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
  // A numeric enum also maps numbers back to names, so 12 becomes 'PIX' and failures are readable.
  expect(QrLinkCodeTypes[recogniseCode(text).type]).toBe(kind);
});
