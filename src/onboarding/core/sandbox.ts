/*
 * Plays the bank's part for the onboarding requests in the sandbox. Each answer looks up the
 * application that a visit concerns through `openings`, then reads it or changes it there, and
 * returns fields named as the app expects them. The answers keep no state of their own, so
 * whatever one of them must know about another goes through the application or the session.
 */
import { ANY, answerAnyone, openings, type Session } from '@/sandbox';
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

/** Whoever has logged in also reads their own data while they open an account for a child. */
export const isLoggedInAs = ({ user }: Session, mci?: number) => Number(user?.mci) === Number(mci);

export const answers = [
  answerAnyone(listTasks, (visit) => ({ listaConta: openings.tasksOf(visit.bank, openings.anyRequestOf(visit)) }), {
    fields: { numeroProtocoloSolicitacaoConta: ANY },
  }),
  answerAnyone(
    finishTask,
    (visit) => {
      // The types of request name the task differently: individual and youth send `codigoTarefa`,
      // company and portal send `codigoTarefaSolicitacaoConta`. Both are read here, or portal and
      // company tasks would be finished as 0.
      const { codigoTarefa, codigoTarefaSolicitacaoConta } = visit.body;
      const request = openings.anyRequestOf(visit);
      const user = openings.userOf(request);
      // Without the first check, a visit with no user would count as a login for an application
      // that has no user either, since undefined equals undefined.
      if (user && user === visit.session.user) openings.fileOf(request).hasLoggedIn = true;
      openings.finishTask(request, codigoTarefa ?? codigoTarefaSolicitacaoConta ?? 0);
    },
    { fields: { numeroProtocoloSolicitacaoConta: ANY } },
  ),
  answerAnyone(listFields, (visit) => {
    const row = openings.anyRequestOf(visit).product.tasks.find(({ task }) => task.code === visit.body.numeroTarefaConta);
    // Fields other than 11, 12 and 13 get no name. If the product lacks the task, the whole list
    // is undefined.
    return { listaCampoTarefa: row?.fields?.map((codigoCampo) => ({ codigoCampo, nomeCampo: FIELD_NAMES[codigoCampo] })) };
  }),
  answerAnyone(cancelProtocol, (visit) => openings.cancel(openings.anyRequestOf(visit)), {
    fields: { codigoTipoSolicitacao: ParameterConstants.ONBOARDING_CODE },
  }),
  answerAnyone(cancelSolicitation, (visit) => openings.cancel(openings.anyRequestOf(visit)), {
    fields: { codigoClientePessoaJuridica: ANY },
  }),
  answerAnyone(
    addFeature,
    (visit) => {
      const code = visit.body.codigoCaracteristica;
      // This one belongs to the selfie.
      const isProof = code === ParameterConstants.FEATURE_CODE_TO_CONFIRM_DATA;
      (isProof ? openings.anyRequestOf(visit) : openings.requestOf(visit)).features.add(code);
    },
    { fields: { codigoCaracteristica: ANY, numeroVersaoCaracteristica: ParameterConstants.NUMBER_FEATURE_VERSION } },
  ),
  answerAnyone(findClientName, (visit) => {
    const { session, body } = visit;
    // If neither the session nor the body has a number, both sides become NaN, which equals
    // nothing, so the name told in the application is used.
    const name = isLoggedInAs(session, body.mci) ? session.user?.name : openings.toldName(openings.anyRequestOf(visit));
    return { listaSaida: name ? [{ nomeClientePessoaFisicaSaida: name }] : [] };
  }),
  answerAnyone(
    listAccount,
    (visit) => {
      const { account, applicant } = openings.requestOf(visit);
      // Drops the check digits, so "1234-3" is sent as "1234" and the app has to calculate them.
      const [codigoAgencia, numeroConta] = [account.branch, account.number].map((text) => text.split('-')[0]);
      return { codigoAgencia, numeroConta, dataNascimento: applicant.birthDate };
    },
    { fields: { codigoClienteRepresentante: ANY } },
  ),
];
