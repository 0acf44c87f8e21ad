import { formatCnpj, formatCpf, onlyDigits } from '@/core/text';
import type { Declaration } from './operations';

interface EmployerType {
  codigo: string;
  label: string;
  /** Whether a CNPJ or a CPF is needed. Missing for people without an employer. */
  document?: 'cnpj' | 'cpf';
}

export const EMPLOYER_TYPES: EmployerType[] = [
  { codigo: '1', label: 'Empresa privada', document: 'cnpj' },
  { codigo: '2', label: 'Órgão público', document: 'cnpj' },
  { codigo: '3', label: 'Pessoa física', document: 'cpf' },
  { codigo: '4', label: 'Minha própria empresa', document: 'cnpj' },
  { codigo: '5', label: 'Trabalho por conta própria' },
  { codigo: '6', label: 'Não trabalho ou me aposentei' },
];

type WithEmployer = Pick<Declaration, 'empregador'>;

export const employerTypeOf = ({ empregador }: WithEmployer) => EMPLOYER_TYPES.find(({ codigo }) => codigo === empregador?.tipo);

/** At the bank, it consists of digits only. */
export function writeEmployerDocument(data: WithEmployer): string {
  const digits = onlyDigits(data.empregador?.identificador);
  if (!digits) return '';
  return employerTypeOf(data)?.document === 'cpf' ? formatCpf(digits) : formatCnpj(digits);
}

/** When the type of employer changes, the old number is removed. */
export const withEmployerType = <D extends WithEmployer>(data: D, tipo: string): D =>
  tipo === data.empregador?.tipo ? data : { ...data, empregador: { ...data.empregador, tipo, identificador: '' } };

export const labelsOf = (isCompany: boolean) =>
  isCompany
    ? { occupation: 'Atividade principal', income: 'Faturamento mensal', wealth: 'Patrimônio líquido' }
    : { occupation: 'Profissão', income: 'Renda mensal', wealth: 'Patrimônio' };
