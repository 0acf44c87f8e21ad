import { gateway, listIn, recordIn, withMembers } from '@/core/request';

/** A bank employee, found by the login. */
export interface Employee {
  /** Not every employee has a number. */
  matricula?: string;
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
/** The bank may call the employee's data something else. */
const employeeIn: (record: object) => Employee = withMembers({
  matricula: /matricula/i,
  nomeCivil: /^nome(?!.*social)/i,
  nomeSocial: /social/i,
  cpf: /cpf/i,
  rg: /rg$/i,
});
const isEmployee = (record: object) => {
  const { matricula, nomeCivil } = employeeIn(record);
  return matricula || nomeCivil;
};

/** `employee` is missing for customers who don't work for the bank. The bank may also send the employee's data directly. */
export const findEmployee = staff.post<void, { employee?: Employee }, object>('v1/rendimentos/consultarFuncionario', {
  otherwise: 'Erro ao verificar público-alvo.',
  read(answer) {
    const found = recordIn(answer, isEmployee);
    return { employee: found && employeeIn(found) };
  },
});
export const listImpediments = staff.post<{ matricula: string }, Impediment[]>('v1/funcionario/impedimentos', {
  otherwise: 'Erro ao verificar impedimentos.',
  read: listIn,
});
export const listPositionImpediments = staff.post<{ matricula: string }, Impediment[]>('v1/funcionario/cargo/impedimentos', {
  otherwise: 'Erro ao verificar impedimentos do cargo.',
  read: listIn,
});
