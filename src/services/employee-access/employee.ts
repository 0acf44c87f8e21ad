import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { findEmployee } from './operations';

/** Loaded once per login. Whose pay and requests are shown must depend only on this. */
const EMPLOYEE = { queryKey: ['employee'], queryFn: () => findEmployee(), staleTime: Number.POSITIVE_INFINITY, gcTime: Infinity };

export const useEmployeeQuery = () => useQuery(EMPLOYEE, queryClient);

/** The employee number for requests. It always comes from the login, never from a screen's parameters. */
export async function ownRegistration(): Promise<string> {
  const { employee } = await queryClient.fetchQuery(EMPLOYEE);
  if (!employee) throw new KovError('Este serviço é só para quem trabalha no banco.');
  return employee.matricula;
}
