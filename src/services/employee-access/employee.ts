import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { findEmployee } from './operations';

/** Asked once for each login, which alone says whose pay and requests are shown. */
const EMPLOYEE = { queryKey: ['employee'], queryFn: () => findEmployee(), staleTime: Number.POSITIVE_INFINITY, gcTime: Infinity };

export const useEmployeeQuery = () => useQuery(EMPLOYEE, queryClient);

/** The registration for an operation: the login's own, whatever a screen was opened with. */
export async function ownRegistration(): Promise<string> {
  const { employee } = await queryClient.fetchQuery(EMPLOYEE);
  if (!employee) throw new KovError('Este serviço é só para quem trabalha no banco.');
  return employee.matricula;
}
