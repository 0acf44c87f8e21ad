import { DateUtil } from '@/core/date';
import { ANY, answerAnyone, type OpeningRequest, openings } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { listed } from '../form/sandbox';
import { NO_OCCUPATION, STUDENT_PROFESSIONS } from './occupation';
import {
  listEmployerTypes,
  listIncomeProofs,
  listNatures,
  listPositions,
  listProfessions,
  type Occupation,
  requestIncome,
  saveIncome,
  saveOccupation,
} from './operations';

const PROFESSIONS: [number, string][] = [
  [101, 'Administrador'],
  [102, 'Advogado'],
  [200, 'Bolsista ou estagiário'],
  [103, 'Comerciante'],
  [104, 'Enfermeiro'],
  [179, 'Estudante'],
  [105, 'Motorista'],
  [106, 'Professor'],
  [107, 'Vendedor'],
  [999, 'Não informada'],
];
const NATURE = { EMPLOYEE: 1, SELF_EMPLOYED: 3, OWNER: 4 };
const WORKING = listed('codigo', 'texto', ['Empregado', 'Servidor público', 'Autônomo', 'Dono de empresa', 'Aposentado']);
const NOT_WORKING = { codigo: NO_OCCUPATION, texto: 'Sem vínculo de trabalho' };
const PROOFS = ['Contracheque', 'Declaração do imposto de renda', 'Extrato bancário', 'Extrato do benefício'];

export const professionOf = (occupation?: Pick<Occupation, 'codigoOcupacao'>) =>
  PROFESSIONS.find(([code]) => code === occupation?.codigoOcupacao)?.[1];

function amend(request: OpeningRequest, more: Partial<Occupation>) {
  const file = openings.fileOf(request);
  file.occupation = { ...(file.occupation ?? { codigoOcupacao: 999, codigoNaturezaOcupacao: NO_OCCUPATION }), ...more };
}

export const answers = [
  answerAnyone(listProfessions, () => ({
    listaOcupacao: PROFESSIONS.map(([codigoOcupacao, name]) => ({ codigoOcupacao, textoDescricaoOcupacaoMasculino: name })),
  })),
  answerAnyone(listNatures, ({ body }) => ({
    listaNatureza: STUDENT_PROFESSIONS.includes(body.codigoOcupacao) ? [NOT_WORKING] : [...WORKING, NOT_WORKING],
  })),
  answerAnyone(listEmployerTypes, () => ({ listaEmpregador: listed('codigo', 'texto', ['Empresa (CNPJ)', 'Pessoa (CPF)']) })),
  answerAnyone(listPositions, ({ body }) => {
    const isOwnBoss = [NATURE.SELF_EMPLOYED, NATURE.OWNER].includes(body.codigoNaturezaOcupacao);
    const names = isOwnBoss ? ['Titular', 'Sócio'] : ['Assistente', 'Analista', 'Gerente', 'Diretor'];
    return { listaCargo: listed('codigoNivelCargoResposta', 'textoDescricaoNivelCargoResposta', names) };
  }),
  answerAnyone(listIncomeProofs, () => ({
    listaComprovante: listed('codigoTipoComprovanteRenda', 'textoDescricaoComprovanteRenda', PROOFS),
  })),
  answerAnyone(
    saveOccupation,
    (visit) => {
      const file = openings.fileOf(openings.requestOf(visit));
      file.occupation = visit.body;
      file.profession = professionOf(visit.body);
    },
    { fields: { codigoOcupacao: ANY, codigoNaturezaOcupacao: ANY } },
  ),
  answerAnyone(requestIncome, (visit) => {
    const request = openings.requestOf(visit);
    const { profession, occupation } = openings.fileOf(request);
    // Customers don't have to repeat what the bank knows.
    const { registration } = request.known ?? {};
    return {
      profissao: profession ?? registration?.profession,
      renda: occupation?.valorRenda ?? registration?.income,
      referencia: DateUtil.format(visit.bank.clock.now(), 'MM/YYYY'),
    };
  }),
  answerAnyone(
    saveIncome,
    (visit) => {
      const request = openings.requestOf(visit);
      amend(request, visit.body);
      if (visit.body.numeroTarefaConta !== TASKS.INCOME.code) openings.finishTask(request, visit.body.numeroTarefaConta);
    },
    { fields: { valorRenda: ANY } },
  ),
];
