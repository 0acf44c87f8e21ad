import { gateway } from '@/core/request';

/** A bank employee, found by the login. */
export interface Employee {
  /** Not every employee has a number. */
  matricula?: string;
  nomeCivil: string;
  nomeSocial: string;
  cpf: string;
  rg: string;
}

/** The reason why an employee can't get a new advance. */
interface Impediment {
  codigo: number;
  mensagem: string;
}

const staff = gateway('rnd');
/** `empregado` is missing for customers who don't work for the bank. */
const findingEmployee = (otherwise: string) =>
  staff.post<void, { empregado?: Employee }>('v1/rendimentos/consultarFuncionario', { otherwise });
export const findEmployee = findingEmployee('Erro ao verificar público-alvo.');
export const findEmployeeForPayslip = findingEmployee('Erro ao obter público-alvo.');
type Impediments = { impedimentos?: Impediment[] };
const read = ({ impedimentos = [] }: Impediments) => impedimentos;
export const listImpediments = staff.post<{ matricula: string }, Impediment[], Impediments>('v1/funcionario/impedimentos', {
  otherwise: 'Erro ao verificar impedimentos.',
  read,
});
export const listPositionImpediments = staff.post<{ matricula: string }, Impediment[], Impediments>(
  'v1/funcionario/cargo/impedimentos',
  {
    otherwise: 'Erro ao verificar impedimentos do cargo.',
    read,
  },
);
