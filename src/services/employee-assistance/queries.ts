import { queryClient } from '@/core/query';
import { ownRegistration } from '../employee-access/employee';
import { findRequest, listByRegistration } from './operations';

const REQUESTS = 'assistance requests';

/** Names one request of the employee who is logged in. */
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

/** The bank has changed one of them. */
export const renewRequests = () => queryClient.invalidateQueries({ queryKey: [REQUESTS] });
