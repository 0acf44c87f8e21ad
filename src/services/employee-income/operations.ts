import { gateway } from '@/core/request';
import type { PayslipItem } from './payslip/sections';

interface OfMonth {
  matricula: string;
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
  listaVerba: PayslipItem[];
  fontePagadora: PayingSource;
}

interface PayingSource {
  nome: string;
  cnpj: string;
}

/** A PDF in Base64. */
export interface IncomeFile {
  conteudo: string;
}

/** How the question for the base years ended. */
export enum EarningGetRegistrationsCode {
  Success = 0,
  OnlyFunctionKey = 2,
  Empty = 12,
  NotFound = 88,
}

export interface BaseYears {
  codigoRetorno: EarningGetRegistrationsCode;
  /** By year: "2025". */
  anosBase?: Record<string, unknown>;
}

export interface OfYear {
  matricula: string;
  anoBase: number;
}

/** `value` is in reais. */
export interface StatementItem {
  name: string;
  value: number;
  /** Tells apart what may have the same name. */
  code?: string;
}

export interface IncomeStatement {
  /** "YYYY-MM-DD", or the first day of the year 1 for none. */
  dataEmissao?: string;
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

export const findPayslip = income.post<OfMonth, Payslip>('v1/rendimentos/consultar');
export const findPayslipFile = income.post<OfMonth, IncomeFile>('v1/rendimentos/relatorioEspelho', failsToShow);
export const findBaseYears = income.post<{ matricula: string }, BaseYears>(
  'rendimentos/consultarAnosBaseComprovanteRendimentoIRPF',
);
export const findIncomeStatement = income.post<OfYear, IncomeStatement>(
  'rendimentos/comprovanteRendimentoIRFuncionario',
  failsToShow,
);
export const findIncomeStatementFile = income.post<OfYear, IncomeFile>('rendimentos/comprovanteRendimento', failsToShow);
