import { gateway, listIn } from '@/core/request';

/** A bank employee, found by the login. */
export interface Employee {
  matricula: string;
  nomeCivil: string;
  nomeSocial?: string;
  cpf: string;
  rg: string;
}

/** The reason why an employee can't get a new advance. */
interface Impediment {
  codigo: number;
  mensagem: string;
}

const staff = gateway('rnd');
const isEmployee = (found: any): found is Employee => Boolean(found?.matricula);

/** `employee` is missing for customers who don't work for the bank. The bank may also send the employee's data directly. */
export const findEmployee = staff.post<void, { employee?: Employee }, Record<string, Employee | undefined> | Employee>(
  'v1/rendimentos/consultarFuncionario',
  {
    otherwise: 'Erro ao verificar público-alvo.',
    read: (answer) => ({ employee: [answer, ...Object.values(answer)].find(isEmployee) }),
  },
);
export const listImpediments = staff.post<{ matricula: string }, Impediment[]>('v1/funcionario/impedimentos', {
  otherwise: 'Erro ao verificar impedimentos.',
  read: listIn,
});
export const listPositionImpediments = staff.post<{ matricula: string }, Impediment[]>('v1/funcionario/cargo/impedimentos', {
  otherwise: 'Erro ao verificar impedimentos do cargo.',
  read: listIn,
});
