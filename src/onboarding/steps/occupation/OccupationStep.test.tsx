/*
 * Follows the applicant through the occupation form and its summary. The first test replaces the
 * bank's lists, so that field names and labels decide which questions appear, and runs with both
 * an empty and a refused list of positions. The second makes the registered occupation fail and
 * then change, to show that the summary asks for it again.
 */
import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renewAnswers } from '@/core/query';
import { press, see, type } from '@/journeys/flow/testing';
import { answering } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { listFields } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { at, CARD_HOLDER, choose, dismiss, prepareSteps } from '../testing';
import { listNatures, listPositions, requestIncome } from './operations';

prepareSteps();

test.each([
  ['lists none', answering(200, { listaCargo: [] }), undefined],
  ['refuses to list them', answering(422, { error: 'Nenhum cargo encontrado' }), 'Nenhum cargo encontrado'],
])("the bank's names decide what is asked, and without positions it %s", async (_, noPositions, refusal) => {
  // Starts one step earlier, so the bank's answers are replaced before the occupation step asks
  // for them.
  const { file, gateway } = await at(TASKS.ADDRESS);
  // "Cargo" gets the code 70 and "Renda mensal" 71. Neither name matches the starting year, so the
  // form doesn't ask for it.
  const listaCampoTarefa = ['Cargo', 'Renda mensal'].map((nomeCampo, place) => ({ codigoCampo: 70 + place, nomeCampo }));
  const listaNatureza = ['Aposentado', 'Voluntário'].map((texto, place) => ({ codigo: 30 + place, texto }));
  gateway.at(listFields, answering(200, { listaCampoTarefa }));
  gateway.at(listNatures, answering(200, { listaNatureza }));
  gateway.at(listPositions, noPositions);
  await type('CEP', '01310100');
  await type('Número', '1200');
  await choose('Tipo de imóvel', 'Alugado');
  await press('Continuar');

  await see('O que você faz?');
  await choose('Profissão', 'Professor');
  await choose('Natureza da ocupação', 'Voluntário');
  // Only the refusal raises a message. In both cases the list still offers "Sem cargo".
  if (refusal) await dismiss(refusal);
  await choose('Tipo de empregador', 'Empresa (CNPJ)');
  await choose('Cargo', 'Sem cargo');
  // Code 30 is recognised as retired by its label alone, so the questions about employer and
  // position disappear and their answers are cleared.
  await choose('Natureza da ocupação', 'Aposentado');
  await type(/^Renda mensal/, '300000');
  await press('Continuar');
  // The typed digits count as cents, so 300000 becomes 3000 reais.
  await waitFor(() => expect(file.occupation).toMatchObject({ codigoNaturezaOcupacao: 30, valorRenda: 3000 }));
  expect(file.occupation?.codigoTipoEmpregador).toBeUndefined();
});

test('the registered occupation can be loaded again after a failure, and after a correction', async () => {
  const sandbox = startSandbox();
  const mend = sandbox.bank.misbehave(requestIncome, 'fail');
  const { gateway } = await at(TASKS.OCCUPATION_SUMMARY, { sandbox, cpf: CARD_HOLDER });
  await see('Tentar de novo');
  mend();
  await press('Tentar de novo');
  await see('R$ 4.100,00');

  // The applicant comes back from a correction that has reached the bank, although the step couldn't be completed.
  gateway.at(requestIncome, answering(200, { profissao: 'Motorista' }));
  // Makes the summary that is still open ask the bank again.
  await act(() => renewAnswers());
  await see('Motorista');
});
