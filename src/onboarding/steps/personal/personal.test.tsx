/*
 * Tests the personal steps at two levels. The journeys go through the screens against the sandbox
 * bank and then look at what it has on file, while the smaller tests call the draft, validation
 * and conversion functions directly. The latter share ALL, a task that asks for schooling, marital
 * status and course, and vary the draft around it. Answers are replaced per test through the
 * sandbox or its gateway, to reach failures and lists that the sandbox doesn't give by itself.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, rewritten } from '@/journeys/testing';
import { answerAnyone, openings, startSandbox } from '@/sandbox';
import { ParameterConstants } from '../../core/codes';
import { listFields } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { addressesOnFile } from '../address/sandbox';
import { at, choose, dismiss, prepareSteps } from '../testing';
import { identityDraft, issueDayError } from './identity-document';
import { findAdditionalDomain, findBasicData, listSchooling, listUfs } from './operations';
import { FIELD, marriedIn, personalDataError, personalDraft, toBasicData } from './personal-data';

prepareSteps();

test('personal data, document, address and occupation are saved, even after a list failed to load', async () => {
  const sandbox = startSandbox();
  // The returned function ends the failure. It has to be called before "Tentar de novo", or the
  // second try would fail as well.
  const mend = sandbox.bank.misbehave(listSchooling, 'fail');
  const { bank, file, request } = await at(TASKS.PERSONAL_DATA, { sandbox });
  await type('Data de nascimento', '10031994');
  await see('Falha ao tentar recuperar opções');
  mend();
  await press('Tentar de novo');
  await choose('UF de nascimento', 'Bahia');
  await choose('Cidade de nascimento', 'Ilhéus');
  // Ilhéus is second in Bahia's list and Ribeirão Preto second in São Paulo's, so by position both
  // have the code 2. A city that was kept when the state changed would now show up as Ribeirão
  // Preto, which is why the test waits for that name to be absent.
  await choose('UF de nascimento', 'São Paulo');
  await waitFor(() => expect(screen.queryByText('Ribeirão Preto')).toBeNull());
  await choose('Cidade de nascimento', 'Santos');
  // Digits aren't accepted as a name, so the first "Continuar" has to stay on this step.
  await type('Nome da mãe', '12345678909');
  await press('Meu documento não tem o nome do pai');
  await choose('Sexo', 'Feminino');
  await choose('Escolaridade', 'Ensino médio');
  await choose('Estado Civil', 'Casado(a)');
  await press('Continuar');
  await see('Digite o nome.');
  await type('Nome da mãe', 'Iracema');
  await press('Continuar');
  await dismiss(/Regime não informado/);
  await choose('Regime de bens', 'Comunhão parcial');
  await press('Continuar');

  await type('Número do documento', '1234567');
  await choose('Tipo de documento', 'Passaporte');
  await type('Data de emissão', '05062015');
  await press('Continuar');
  await dismiss('Preencha o campo órgão emissor.');
  await type('Órgão emissor', 'ssp');
  await choose('Estado emissor', 'Bahia');
  await press('Continuar');

  await type('CEP', '13010001');
  await see('Insira novo CEP ou busque pelo seu endereço');
  await press('Novo CEP');
  await type('CEP', '01310100');
  await type('Número', '1200');
  await choose('Tipo de imóvel', 'Alugado');
  await press('Continuar');

  await see('O que você faz?');
  await choose('Profissão', 'Estudante');
  await press('Continuar');
  await waitFor(() => expect(file.occupation).toMatchObject({ codigoOcupacao: 179, codigoNaturezaOcupacao: 12 }));
  // Two steps have written to the same record: the document step adds the issuer without erasing
  // the birth data. The issuer typed as "ssp" is joined with the state's code to "SSP BA", and
  // Santos has the code 3 as the third city of its state.
  expect(file.basic).toMatchObject({
    dataNascimento: '10.03.1994',
    nomePai: '',
    cidadeNascimento: { siglaUf: 'SP', cdMun: 3 },
    nomeOrgaoEmitenteDocumentoIdentificacao: 'SSP BA',
  });
  expect(file.home).toMatchObject({ numeroCep: '01310100', textoComplemento: '1200', codigoTipoPropriedade: 2 });
  expect(addressesOnFile(bank, openings.openCustomer(request, bank).mainHolder.mci)).toMatchObject([
    { textoLogradouro: 'Avenida Paulista' },
  ]);

  // For another account, she doesn't have to tell it all again.
  const next = openings.begin(bank, openings.PRODUCTS.digital, request.applicant);
  // The sandbox discloses nothing from earlier requests until the applicant counts as identified,
  // so the new request is prepared before its data is read.
  next.visitor = request.visitor;
  openings.fileOf(next).isPhoneReleased = true;
  const identity = { numeroCpfSecretariaReceitaFederal: request.applicant.cpf, numeroProtocoloSolicitacaoConta: next.protocol };
  expect(await findBasicData(identity)).toMatchObject({ cidadeNascimento: { siglaUf: 'SP', cdMun: 3 } });
});

// The last two letters are the state, with or without a space before them. The number 0 means that
// there is no document, so the issuer that comes with it is ignored too.
test.each([
  [123, 'SSP SP', ['123', 'SSP', 'SP']],
  [123, 'SSPSP', ['123', 'SSP', 'SP']],
  ['12X', 'DETRAN RJ', ['12X', 'DETRAN', 'RJ']],
  [0, 'SSP SP', ['', '', '']],
])('the registered document %s from %s fills in the form', (number, issuer, expected) => {
  const draft = identityDraft({ numeroDocumentoIdentificacao: number, nomeOrgaoEmitenteDocumentoIdentificacao: issuer });
  expect([draft.nrDocumento, draft.orgaoEmissor, draft.ufEmissor]).toEqual(expected);
});

// Dates are read with dots or in ISO order with hyphens. Any other form leaves the field empty for
// the customer to fill in, rather than showing a wrong day.
test.each([
  ['05.06.2015', '05/06/2015'],
  ['2015-06-05', '05/06/2015'],
  ['20150605', ''],
])('the day of issue %s fills in the form, if it can be read', (day, expected) => {
  const draft = identityDraft({ numeroDocumentoIdentificacao: 1, dataEmissaoDocumentoIdentificacao: day });
  expect(draft.dataDocumento).toBe(expected);
});

// The first day allowed is itself valid: 2 January 1900 gives an error and 3 January doesn't.
test('a document must have been issued between 3 January 1900 and today', () => {
  expect(['02/01/1900', '03/01/1900', '01/01/2100'].map((day) => Boolean(issueDayError(day)))).toEqual([true, false, true]);
});

/**
 * Gives ['4']: the label is matched without regard to case, so the bank's capitals don't matter.
 */
const married = marriedIn([
  { id: '1', label: 'SOLTEIRO(A)' },
  { id: '4', label: 'CASADO(A)' },
]);
/**
 * Origin and gender are off because `personalDataError` doesn't look at them.
 */
const ALL = { origin: false, gender: false, schooling: true, maritalStatus: true, course: true, married };

// Up to the fourth row, each draft answers what the row before was stopped for, which fixes the
// order of the messages. The fifth changes the status from married (4) to single (1): the regime
// is no longer needed, and the end of the course comes next. Only then is the union asked for.
test.each([
  [{}, /^Escolaridade/],
  [{ escolaridade: '1' }, /^Estado civil/],
  [{ escolaridade: '1', estadoCivil: '4' }, /^Curso/],
  [{ escolaridade: '1', estadoCivil: '4', curso: '1' }, /^Regime/],
  [{ escolaridade: '1', estadoCivil: '1', curso: '1' }, /^Data de previsão/],
  [{ escolaridade: '1', estadoCivil: '1', curso: '1', fimCurso: '01/12/2030' }, /^União Estável/],
])('for the personal data %o the first missing field is named', (given, expected) => {
  // A stored schooling of 0 and a stored "N" must both count as unanswered. Otherwise the first
  // row would get past the schooling, and the last one wouldn't stop at the union.
  const stored = personalDraft({ codigoEscolaridade: 0, indicadorUniaoEstavel: 'N' });
  expect(personalDataError({ ...stored, ...given }, ALL)).toMatch(expected);
});

// The form holds the code as the text "1", and the bank must get the number 1 back.
test('the gender is filled in and sent back as the bank knows it', () => {
  const codigoSexo = 1;
  expect(toBasicData(personalDraft({ codigoSexo }), { ...ALL, gender: true })).toMatchObject({ codigoSexo });
});

test("an answer to a question that is no longer shown isn't sent", () => {
  // Holds an answer to both questions, of which a marital status shows only one. Married (4) sends
  // regime 3 and turns the union into "N"; single (1) sends regime 0 and keeps the "S".
  const draft = { ...personalDraft({}), regime: '3', uniaoEstavel: 'S' };
  expect(toBasicData({ ...draft, estadoCivil: '4' }, ALL)).toMatchObject({ codigoRegimeBem: 3, indicadorUniaoEstavel: 'N' });
  expect(toBasicData({ ...draft, estadoCivil: '1' }, ALL)).toMatchObject({ codigoRegimeBem: 0, indicadorUniaoEstavel: 'S' });
});

test('married applicants are asked for their property regime, unless the bank has none for the task', async () => {
  const { gateway } = await at(TASKS.PERSONAL_DATA);
  // With this call failing, the regime question must still appear: a failure doesn't mean that the
  // task has no regimes.
  gateway.at(findAdditionalDomain, answering(422, { error: 'Consulta indisponível' }));
  await choose('Estado Civil', 'Casado(a)');
  await see('Regime de bens');
  // Empties only the list of regimes and leaves the rest of the answer as it is. After the retry
  // the question has to disappear.
  gateway.at(
    findAdditionalDomain,
    rewritten((name, value) => (name === 'listaRegimeBem' ? [] : value)),
  );
  await press('Tentar de novo');
  await waitFor(() => expect(screen.queryByText('Regime de bens')).toBeNull());
});

test("a state without a code or a name isn't offered", async () => {
  const items = [{ siglaUf: 'BA', nomeUf: 'Bahia' }, { siglaUf: 'EX' }, { nomeUf: 'Exterior' }];
  startSandbox({ answers: [answerAnyone(listUfs, () => ({ items }))] });
  expect(await listUfs()).toEqual([{ id: 'BA', label: 'Bahia' }]);
});

test("applicants who may not study don't have to name a course", () => {
  // The regime is filled in so that the course is the only thing left to complain about.
  // `mayNotStudy` lifts the demand for both the course and its end date, so the same draft then
  // passes.
  const draft = { ...personalDraft({}), escolaridade: '1', estadoCivil: '4', regime: '1' };
  expect(personalDataError(draft, ALL)).toMatch(/^Curso/);
  expect(personalDataError(draft, { ...ALL, mayNotStudy: true })).toBeUndefined();
});

test('students who return to their application are still asked for their course', async () => {
  // The bank's list names only the schooling, and FIELD has no code for a course, so the question
  // can't come from this list.
  const fields = answerAnyone(listFields, () => ({ listaCampoTarefa: [{ codigoCampo: FIELD.SCHOOLING }] }));
  const sandbox = startSandbox({ answers: [fields] });
  await at(TASKS.PERSONAL_DATA, { product: openings.productOf(ParameterConstants.CLIENT_CDC_4_PRODUCT_CODE), sandbox });
  await see('Curso');
});
