import { gateway } from '@/core/request';

/** Somebody who works for the bank, as the bank knows the login. */
export interface Employee {
  matricula: string;
  nomeCivil: string;
  nomeSocial?: string;
  cpf: string;
  rg: string;
}

/** What keeps an employee from new advances. */
interface Impediment {
  codigo: number;
  mensagem: string;
}

interface ImpedimentAnswer {
  listaImpedimento?: Impediment[];
}

const staff = gateway('rnd');
const read = ({ listaImpedimento = [] }: ImpedimentAnswer) => listaImpedimento;

/** Customers who don't work for the bank have no `funcionario`. */
export const findEmployee = staff.post<void, { employee?: Employee }, { funcionario?: Employee }>(
  'v1/rendimentos/consultarFuncionario',
  { otherwise: 'Erro ao verificar público-alvo.', read: ({ funcionario }) => ({ employee: funcionario }) },
);
export const listImpediments = staff.post<{ matricula: string }, Impediment[], ImpedimentAnswer>('v1/funcionario/impedimentos', {
  otherwise: 'Erro ao verificar impedimentos.',
  read,
});
export const listPositionImpediments = staff.post<{ matricula: string }, Impediment[], ImpedimentAnswer>(
  'v1/funcionario/cargo/impedimentos',
  { otherwise: 'Erro ao verificar impedimentos do cargo.', read },
);
