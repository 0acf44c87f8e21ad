import { ANY, answerAnyone, openings } from '@/sandbox';
import { ParameterConstants } from './codes';
import {
  addFeature,
  cancelProtocol,
  cancelSolicitation,
  findClientName,
  finishTask,
  listAccount,
  listFields,
  listTasks,
} from './operations';

/** Of the occupation. For the other fields, the app has its own names. */
const FIELD_NAMES: Record<number, string | undefined> = { 11: 'Cargo', 12: 'Renda mensal', 13: 'Ano de início' };

export const answers = [
  answerAnyone(listTasks, (visit) => ({ listaConta: openings.tasksOf(visit.bank, openings.requestOf(visit)) }), {
    fields: { numeroProtocoloSolicitacaoConta: ANY },
  }),
  answerAnyone(
    finishTask,
    (visit) => {
      const { codigoTarefa, codigoTarefaSolicitacaoConta } = visit.body;
      const request = openings.requestOf(visit);
      const user = openings.userOf(request);
      if (user && user === visit.session.user) openings.fileOf(request).hasLoggedIn = true;
      openings.finishTask(request, codigoTarefa ?? codigoTarefaSolicitacaoConta ?? 0);
    },
    { fields: { numeroProtocoloSolicitacaoConta: ANY } },
  ),
  answerAnyone(listFields, (visit) => {
    const row = openings.requestOf(visit).product.tasks.find(({ task }) => task.code === visit.body.numeroTarefaConta);
    return { listaCampoTarefa: row?.fields?.map((codigoCampo) => ({ codigoCampo, nomeCampo: FIELD_NAMES[codigoCampo] })) };
  }),
  answerAnyone(cancelProtocol, (visit) => openings.cancel(openings.requestOf(visit)), {
    fields: { codigoTipoSolicitacao: ParameterConstants.ONBOARDING_CODE },
  }),
  answerAnyone(cancelSolicitation, (visit) => openings.cancel(openings.requestOf(visit)), {
    fields: { codigoClientePessoaJuridica: ANY },
  }),
  answerAnyone(addFeature, (visit) => void openings.requestOf(visit).features.add(visit.body.codigoCaracteristica), {
    fields: { codigoCaracteristica: ANY, numeroVersaoCaracteristica: ParameterConstants.NUMBER_FEATURE_VERSION },
  }),
  answerAnyone(findClientName, (visit) => {
    const name = visit.bank.findParty(Number(visit.body.mci))?.name ?? openings.requestOf(visit).applicant.name;
    return { listaSaida: [{ nomeClientePessoaFisicaSaida: name }] };
  }),
  answerAnyone(
    listAccount,
    (visit) => {
      const { account, applicant } = openings.requestOf(visit);
      const [codigoAgencia, numeroConta] = [account.branch, account.number].map((text) => text.split('-')[0]);
      return { codigoAgencia, numeroConta, dataNascimento: applicant.birthDate };
    },
    { fields: { codigoClienteRepresentante: ANY } },
  ),
];
