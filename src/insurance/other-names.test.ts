/*
 * Checks that insurance operations read the same result when the insurer's answer uses other field
 * names. One test hands a question straight to the reader. The table test logs in a sandbox
 * customer, completes the input of each row where it needs a policy id, and passes the operation
 * to readRenamed with that row's map of names.
 */
import { expect, test } from 'vitest';
import { readRenamed, sandbox } from '@/journeys/testing';
import { listGarageAndResidenceTypes, listInspectionPlaces, listModels } from './auto/operations';
import { readQuestions } from './auto/questionnaire';
import { listContractedAssistances, listContractedCoverages, listGroups } from './central/operations';
import { listClaimEvents } from './claims/operations';
import { listPeriodicities } from './endorsements/operations';
import { listProfessions, updatePlans } from './life/operations';
import { listPropertyOptions, listProtectionPlans } from './protection/operations';
import { fetchFirstAttendance } from './requests/operations';
import { prepareInsurance } from './testing';

prepareInsurance();

test('a question about a car is asked whatever the insurer calls its text and options', () => {
  // The only option has a code and no text, and the question must still come out as a choice with
  // the option 'S'. The any type lets this partial record through.
  const question: any = { codigoQuestaoQuestionario: 1, textoNomeQuestao: 'Dirige?', listaDominio: [{ codigoResposta: 'S' }] };
  expect(readQuestions([question])).toMatchObject([{ title: 'Dirige?', kind: 'choice', options: [{ id: 'S' }] }]);
});

// Each row holds an operation, its input and a map of names. A string as input is the name of the
// field that takes a policy id, because ids are only known after the login. The cast gives the
// operations one common type, as their real inputs and results differ.
test.each([
  [listGroups, {}, { grupos: 'abas', titulo: 'nomeAba', nomeProduto: 'textoProduto' }],
  [listContractedCoverages, 'id', { coberturas: 'listaCobertura', nome: 'textoCobertura', valor: 'valorSegurado' }],
  [listContractedAssistances, 'id', { assistencias: 'listaServico', nome: 'textoServico', servicoId: 'codigoServico' }],
  [
    listPeriodicities,
    'proposalId',
    { periodicidades: 'opcoes', descricao: 'texto', valor: 'valorParcela', quantidade: 'quantidadeParcela' },
  ],
  [listClaimEvents, 'propostaId', { lsEventos: 'eventos', nmEvento: 'nomeEvento' }],
  [
    fetchFirstAttendance,
    { codigoServico: '1' },
    { data: 'dataInicial', periodos: 'horarios', inicio: 'horaInicial', fim: 'horaFinal' },
  ],
  [
    updatePlans,
    {},
    { listaPlano: 'planos', textoPlano: 'nomePlano', valorPremioMensal: 'valorMensal', valorCapital: 'valorCobertura' },
  ],
  [listProfessions, {}, { listaProfissao: 'profissoes', codigoProfissao: 'codigo', textoProfissao: 'nome' }],
  [
    listProtectionPlans,
    {},
    { listaPlano: 'planos', textoPlano: 'nomePlano', valorMensal: 'valorParcela', listaServico: 'listaAssistencia' },
  ],
  [listPropertyOptions, {}, { listaTipoImovel: 'tiposImovel', listaTipoUso: 'tiposUso', texto: 'descricao' }],
  [listModels, { codigoProdutor: '1' }, { listaModelo: 'modelos', codigoMarca: 'codigoModelo', textoModelo: 'nomeModelo' }],
  [
    listGarageAndResidenceTypes,
    { numeroSequencialCotacao: 1 },
    { listaTipoGaragem: 'garagens', listaTipoResidencia: 'residencias' },
  ],
  [listInspectionPlaces, 'numeroProposta', { listaPosto: 'postos', nomePosto: 'nome', textoEndereco: 'enderecoPosto' }],
] as [typeof listGroups, object | string, Record<string, string>][])(
  'the same is read if the insurer has other names for it (%#)',
  async (operation, asked, names) => {
    // This runs for each row, even for one with a fixed input, so the operation is called with a
    // customer logged in. The customer needs at least one policy, or the destructuring fails.
    const [{ id }] = (await sandbox.logIn('bento')).policies;
    // The row with 'proposalId' asks with { proposalId: id }, while an object such as {
    // codigoServico: '1' } is used as it stands.
    const input: any = typeof asked === 'string' ? { [asked]: id } : asked;
    await readRenamed(operation, () => operation(input), names);
  },
);
