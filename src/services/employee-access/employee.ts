import { KovError } from '@/core/errors';
import { fetchAnswer } from '@/core/query';
import { type Employee, findEmployee } from './operations';

/** Most employees have no social name. The bank then sends an empty text. */
export const nameOf = ({ nomeSocial, nomeCivil }: Employee) => nomeSocial || nomeCivil;

export const NO_REGISTRATION = 'Matrícula não encontrada';

/** The employee number for requests. It always comes from the login, never from a screen's parameters. */
export async function ownRegistration(): Promise<string> {
  const { empregado: employee } = await fetchAnswer(findEmployee);
  if (!employee) throw new KovError('Este serviço é só para quem trabalha no banco.', { nothingDone: true });
  if (!employee.matricula) throw new KovError(NO_REGISTRATION, { nothingDone: true });
  return employee.matricula;
}
