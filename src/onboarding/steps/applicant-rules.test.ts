/*
 * Checks the rules behind the applicant's forms as plain function calls, without rendering a
 * screen: how stored data fills a draft, which missing answer is told first, and what is dropped
 * before sending. Several cases are tables whose last column is the expected result. Only the
 * address test needs the sandbox, because its list comes from a bank operation.
 */
import { expect, test } from 'vitest';
import { answerAnyone, startSandbox } from '@/sandbox';
import { addressOptions, findValidAddresses } from './address/addresses';
import { listAddressesAndOccurrences } from './address/operations';
import { NO_OCCUPATION_YET, occupationError, withProfession } from './occupation/occupation';
import { identityDraft, issueDayError } from './personal/identity-document';
import { personalDataError, personalDraft, toBasicData } from './personal/personal-data';
import { activationTexts } from './phone/activation';
import { isSamePerson } from './security/SecurityVerificationScreen';

// The state is cut off the end of the issuer even without a space, so 'SSPSP' gives 'SSP' and
// 'SP'. A stored number of 0 means no document at all: the issuer is then dropped too, although it
// is filled in.
test.each([
  [123, 'SSP SP', ['123', 'SSP', 'SP']],
  [123, 'SSPSP', ['123', 'SSP', 'SP']],
  ['12X', 'DETRAN RJ', ['12X', 'DETRAN', 'RJ']],
  [0, 'SSP SP', ['', '', '']],
])('the stored document %s of %s fills the form', (number, issuer, expected) => {
  const draft = identityDraft({ numeroDocumentoIdentificacao: number, nomeOrgaoEmitenteDocumentoIdentificacao: issuer });
  expect([draft.nrDocumento, draft.orgaoEmissor, draft.ufEmissor]).toEqual(expected);
});

test('a document was issued between 3 January 1900 and today', () => {
  // Both ends are tested: 2 January 1900 is one day too early, 3 January is the first day allowed,
  // and 2100 lies in the future.
  expect(['02/01/1900', '03/01/1900', '01/01/2100'].map((day) => Boolean(issueDayError(day)))).toEqual([true, false, true]);
});

/**
 * With origin and gender switched off, the table below can begin at schooling without filling in
 * those answers first.
 */
const ALL = { origin: false, gender: false, schooling: true, maritalStatus: true, course: true };

// Each row supplies what an earlier row lacked, which fixes the order of the questions. Rows four
// and five differ only in estadoCivil: '2' makes the property regime the next gap, while '1' skips
// it and goes on to the end of the course.
test.each([
  [{}, /^Escolaridade/],
  [{ escolaridade: '1' }, /^Estado civil/],
  [{ escolaridade: '1', estadoCivil: '2' }, /^Curso/],
  [{ escolaridade: '1', estadoCivil: '2', curso: '1' }, /^Regime/],
  [{ escolaridade: '1', estadoCivil: '1', curso: '1' }, /^Data de previsão/],
  [{ escolaridade: '1', estadoCivil: '1', curso: '1', fimCurso: '01/12/2030' }, /^União Estável/],
])('of the personal data %o the first missing one is told', (given, expected) => {
  // A stored schooling of 0 must count as unanswered. The stored 'N' isn't taken as an answer
  // either, since the last row still expects União Estável to be told.
  const stored = personalDraft({ codigoEscolaridade: 0, indicadorUniaoEstavel: 'N' });
  expect(personalDataError({ ...stored, ...given }, ALL)).toMatch(expected);
});

test('an answer whose question has gone is not sent', () => {
  // The draft holds answers to both questions, but the marital status lets only one count: '2'
  // sends regime 3 and resets the union to 'N', '1' sends the union 'S' and resets the regime to
  // 0.
  const draft = { ...personalDraft({}), regime: '3', uniaoEstavel: 'S' };
  expect(toBasicData({ ...draft, estadoCivil: '2' }, ALL)).toMatchObject({ codigoRegimeBem: 3, indicadorUniaoEstavel: 'N' });
  expect(toBasicData({ ...draft, estadoCivil: '1' }, ALL)).toMatchObject({ codigoRegimeBem: 0, indicadorUniaoEstavel: 'S' });
});

test("a student's nature goes with the profession", () => {
  // Choosing 179 sets nature 12 by itself. A change to 200 keeps it, while 106 must clear it, so
  // that the nature has to be chosen anew.
  const student = withProfession(NO_OCCUPATION_YET, '179');
  expect([student, withProfession(student, '200'), withProfession(student, '106')].map(({ nature }) => nature)).toEqual([
    '12',
    '12',
    '',
  ]);
});

// What is needed depends on the product too: profession 106 with nature 1 lacks its type for
// product '2', but nothing for product 19.
test.each([
  [{}, 2, 'Profissão'],
  [{ profession: '106' }, 2, 'Natureza'],
  [{ profession: '106', nature: '1' }, '2', 'Tipo'],
  [{ profession: '106', nature: '3' }, 3, 'Cargo'],
  [{ profession: '106', nature: '1' }, 19, undefined],
  [{ profession: '179', nature: '12' }, 2, undefined],
])('the occupation %o for product %s lacks: %s', (given, product, expected) => {
  expect(occupationError({ ...NO_OCCUPATION_YET, ...given }, product)?.split(' ')[0]).toBe(expected);
});

test('three addresses at most are offered, and none that is only for contact', async () => {
  // CONTATO has to be removed before the list is cut to three. The other way round, only Rua A and
  // Rua C would be left.
  const listaEndereco = ['Rua A', 'CONTATO', 'Rua C', 'Rua D', 'Rua E'].map((text) => ({
    textoTipoEndereco: text,
    textoLogradouro: text,
    numeroCep: 1310100,
  }));
  startSandbox({ answers: [answerAnyone(listAddressesAndOccurrences, () => ({ quantidadeEndereco: 5, listaEndereco }))] });
  const options = addressOptions(await findValidAddresses(1));
  expect(options.map(({ label }) => label)).toEqual(['Rua A', 'Rua C', 'Rua D']);
  // As a number the postcode has lost its leading zero, so 1310100 must be padded to eight digits
  // before it is formatted.
  expect(options[0].description).toBe('01.310-100');
});

test('the texts of a link name its channel and hide the number', () => {
  const phone = { ddd: '61', phoneNumber: '988887777' };
  expect(activationTexts(true, phone).screenDescription).toContain('(61) *****7777. Não repasse o WhatsApp');
  expect(activationTexts(false, phone).screenTimeoutDescription).toBe('Verifique sua caixa de SMS');
});

// The number may be text on one side: '7' equals 7. In the last row both are missing, and two
// missing numbers must not pass as the same person.
test.each([
  [{ mci: '7' }, { mci: 7 }, true],
  [{ mci: '8' }, { mci: 7 }, false],
  [undefined, { mci: 7 }, false],
  [{}, {}, false],
])('%o is the applicant %o: %s', (one, other, expected) => expect(isSamePerson(one, other)).toBe(expected));
