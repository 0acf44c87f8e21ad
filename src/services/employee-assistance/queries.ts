import { useAnswer } from '@/core/query';
import { ownRegistration } from '../employee-access/employee';
import { listImpediments, listPositionImpediments } from '../employee-access/operations';
import { findRequest, listByRegistration } from './operations';
import { RequestState } from './states';

/** Identifies a request of the employee who is logged in. */
export const ofRequest = async (id: number) => ({
  codigoMatriculaFuncionarioTitular: await ownRegistration(),
  numeroSequencialAssistenciaSocial: id,
});

export const loadRequestList = async () => listByRegistration({ codigoMatriculaFuncionarioTitular: await ownRegistration() });

const ASKS_AGAIN_AFTER = 5000;

/** The employee's requests. They are asked for again while the bank examines one. */
export const useRequests = () =>
  useAnswer(loadRequestList, undefined, {
    every: (known) => known?.some(({ state }) => state === RequestState.InAnalysis) === true && ASKS_AGAIN_AFTER,
  });

export const loadRequestDetail = async (id: number) => findRequest(await ofRequest(id));

/** The reasons why the employee can't make another request. */
export const loadImpedimentList = async () => {
  const matricula = await ownRegistration();
  return (await Promise.all([listImpediments({ matricula }), listPositionImpediments({ matricula })])).flat();
};
