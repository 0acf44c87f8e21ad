import { gateway } from '@/core/request';
import type { Employee } from '../employee-access/operations';
import type { PayslipItem } from './payslip/sections';

/** Without a number, the bank finds the employee by the login. */
type OfEmployee = Pick<Employee, 'matricula'>;

interface OfMonth extends OfEmployee {
  mes: number;
  ano: number;
}

/** Amounts are in reais. */
export interface Payslip {
  /** "2026-05-20" */
  dataPagamento: string;
  valorBruto: number;
  valorLiquido: number;
  valorConsignacoes: number;
  listaVerba?: PayslipItem[];
  fontePagadora: PayingSource;
}

interface PayingSource {
  nome: string;
  cnpj: string;
}

interface IncomeFile {
  conteudo: string;
}

/** The result of loading the available years. */
export enum EarningGetRegistrationsCode {
  Success = 0,
  OnlyFunctionKey = 2,
  Empty = 12,
  NotFound = 88,
}

export interface BaseYears {
  codigoRetorno: EarningGetRegistrationsCode;
  /** Keyed by year, for example "2025". */
  anosBase: Record<string, unknown>;
}

export interface OfYear extends OfEmployee {
  anoBase: number;
}

/** `value` is in reais. */
export interface StatementItem {
  name: string;
  value: number;
  /** Distinguishes entries with the same name. */
  code?: string;
}

export interface IncomeStatement {
  /** "YYYY-MM-DD". The first day of the year 1 means that there is no date. */
  dataEmissao: string;
  fontePagadora: PayingSource;
  beneficiario: { nome: string; cpf: string };
  rendimentosTributaveis?: StatementItem[];
  rendimentosIsentos?: StatementItem[];
  rendimentosTributacaoExclusiva?: StatementItem[];
  rendimentosAcumulados?: StatementItem[];
  planoSaude?: StatementItem[];
}

const income = gateway('rnd');
const failsToShow = { otherwise: 'Erro ao obter comprovante.' };
/** A PDF in Base64. */
const pdf = { ...failsToShow, read: ({ conteudo }: IncomeFile) => conteudo };

export const findPayslip = income.post<OfMonth, Payslip>('v1/rendimentos/consultar');
export const findPayslipFile = income.post<OfMonth, string, IncomeFile>('v1/rendimentos/relatorioEspelho', pdf);
export const findBaseYears = income.post<OfEmployee, BaseYears>('rendimentos/consultarAnosBaseComprovanteRendimentoIRPF');
export const findIncomeStatement = income.post<OfYear, IncomeStatement>(
  'rendimentos/comprovanteRendimentoIRFuncionario',
  failsToShow,
);
export const findIncomeStatementFile = income.post<OfYear, string, IncomeFile>('rendimentos/comprovanteRendimento', pdf);
