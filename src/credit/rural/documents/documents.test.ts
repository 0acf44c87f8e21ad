/*
 * Checks when documents can be sent for analysis, how files become request fields, and that a
 * delivery resumes without repeating finished steps. The delivery tests run against a sandbox
 * behind a gateway that counts requests. Calling gateway.at with an answer makes a request fail,
 * and calling it without one lifts that again.
 */
import { beforeEach, expect, test } from 'vitest';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { BACK, deliver, FRONT, fileRecordOf } from './deliver';
import { documentGroups, documentsIn, shouldDisplayFooter } from './groups';
import {
  includeProtocolList,
  type PendingDocuments,
  requestPendingDocuments,
  requestProtocol,
  requestPublishFile,
  requestRepository,
} from './operations';

pretendKit();

/**
 * The place in the list becomes the kind of document, so [4, 5] gives kind 0 in state 4 and kind 1
 * in state 5.
 */
const listOf = (states: number[], total: number | string) =>
  ({
    listaDocumento: states.map((codigoEstadoDocumento, codigoEspecieDocumento) => ({
      ...{ codigoEspecieDocumento, codigoEstadoDocumento, nomeEspecieDocumento: '' },
    })),
    quantidadeTotalDocumento: total,
  }) as PendingDocuments;
const noDownloads = { quantidadeTotalDocumento: 0, numeroDossieCredito: 1 };

// In the second case, two in analysis and one validated make 3, which equals the total even as a
// text. In the third, only two of three are accounted for.
test.each([
  [[3, 3, 3], 3, false],
  [[3, 3, 5], '3', false],
  [[3, 3, 1], 3, true],
  [[4, 5], 2, true],
])('documents with the statuses %o of %s can be sent for analysis: %s', (states, total, isShown) => {
  expect(shouldDisplayFooter(listOf(states, total), noDownloads)).toBe(isShown);
});

test("a document in a state that we don't know is listed once, and can be sent", () => {
  // No group names state 6, so only the group without codes can contain it.
  const groups = documentGroups.filter((group) => documentsIn(group, listOf([6], 1)).length > 0);
  expect(groups).toEqual([{ title: 'Outros documentos', isOpen: true }]);
});

test('a PDF replaces both pictures', () => {
  const file = (base64: string, type = 'image') => ({ base64, type, mimetype: '' });
  const both = { [FRONT]: file('QUJD'), [BACK]: file('QQ==') };
  expect(fileRecordOf(both)).toEqual({
    numeroBinarioFrenteArquivo: 'QUJD',
    numeroTamanhoArquivoFrente: 3,
    numeroBinarioFundoArquivo: 'QQ==',
    numeroTamanhoArquivoFundo: 1,
  });
  // The back picture is still there, and only the type of the front differs.
  expect(fileRecordOf({ ...both, [FRONT]: file('QUJD', 'pdf') })).not.toHaveProperty('numeroBinarioFundoArquivo');
});

const NUMBER = 60_103;
const delivery = { numeroProposta: NUMBER, numeroProtocoloAgrupador: 1, numeroDossieCredito: NUMBER, codigoEspecieDocumento: 71 };
const fileOf = (numeroBinarioFrenteArquivo: string) => ({ numeroBinarioFrenteArquivo, numeroTamanhoArquivoFrente: 3 });
let gateway: ReturnType<typeof standBefore>;
beforeEach(async () => {
  const sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
  await sandbox.logIn('sebastiao');
});
/**
 * Reads the state back from the sandbox: 1 while the document is still to be sent, 3 once it has
 * arrived.
 */
const deedState = async () =>
  (await requestPendingDocuments({ numeroProposta: NUMBER })).listaDocumento?.[0].codigoEstadoDocumento;

test("trying again after a failure doesn't upload anything twice, unless the picture has changed", async () => {
  // The first try stops at the protocol. The second gets one and publishes, but fails at the link,
  // and the third repeats only the link. The failed protocol request counts too, hence 2.
  gateway.at(requestProtocol, answering(503));
  await expect(deliver(delivery, fileOf('QUJD'))).rejects.toThrow();
  gateway.at(requestProtocol);
  gateway.at(includeProtocolList, answering(503));
  await expect(deliver(delivery, fileOf('QUJD'))).rejects.toThrow();
  await expect(deliver(delivery, fileOf('QUJD'))).rejects.toThrow();
  expect([requestRepository, requestProtocol, requestPublishFile].map(gateway.sent)).toEqual([1, 2, 1]);

  gateway.at(includeProtocolList);
  // Another picture needs its own protocol and publication, which adds one to each count. The
  // repository's answer is reused.
  await deliver(delivery, fileOf('REVG'));
  expect([requestRepository, requestProtocol, requestPublishFile].map(gateway.sent)).toEqual([1, 3, 2]);
  expect(await deedState()).toBe(3);
});

test("a document that isn't in the repository can't be sent", async () => {
  // An empty list stops the delivery before a protocol is requested.
  gateway.at(requestRepository, answering(200, { response: { listaOcorrencia: [] } }));
  await expect(deliver(delivery, fileOf('QUJD'))).rejects.toThrow('Esse documento ainda não pode ser enviado por este canal');
  expect(gateway.sent(requestProtocol)).toBe(0);
  expect(await deedState()).toBe(1);
});
