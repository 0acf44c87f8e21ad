import { ownRegistration } from '../employee-access/employee';
import { listImpediments, listPositionImpediments } from '../employee-access/operations';
import { findRequest, listByRegistration } from './operations';

/** Identifies a request of the employee who is logged in. */
export const ofRequest = async (id: number) => ({
  codigoMatriculaFuncionarioTitular: await ownRegistration(),
  numeroSequencialAssistenciaSocial: id,
});

export const loadRequestList = async () => listByRegistration({ codigoMatriculaFuncionarioTitular: await ownRegistration() });
export const loadRequestDetail = async (id: number) => findRequest(await ofRequest(id));

/** The reasons why the employee can't make another request. */
export const loadImpedimentList = async () => {
  const matricula = await ownRegistration();
  return (await Promise.all([listImpediments({ matricula }), listPositionImpediments({ matricula })])).flat();
};
