import { queryClient } from '@/core/query';
import { ownRegistration } from '../employee-access/employee';
import { listImpediments, listPositionImpediments } from '../employee-access/operations';
import { findRequest, listByRegistration } from './operations';

const REQUESTS = 'assistance requests';

/** Identifies a request of the employee who is logged in. */
export const ofRequest = async (id: number) => ({
  codigoMatriculaFuncionarioTitular: await ownRegistration(),
  numeroSequencialAssistenciaSocial: id,
});

export const requestList = {
  queryKey: [REQUESTS],
  queryFn: async () => listByRegistration({ codigoMatriculaFuncionarioTitular: await ownRegistration() }),
};
export const requestDetail = (id: number) => ({
  queryKey: [REQUESTS, id],
  queryFn: async () => findRequest(await ofRequest(id)),
});

/** The reasons why the employee can't make another request. */
export const impedimentList = {
  queryKey: [REQUESTS, 'impediments'],
  async queryFn() {
    const matricula = await ownRegistration();
    return (await Promise.all([listImpediments({ matricula }), listPositionImpediments({ matricula })])).flat();
  },
};

export const renewRequests = () => void queryClient.invalidateQueries({ queryKey: [REQUESTS] });
