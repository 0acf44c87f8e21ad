/*
 * Describes the calls that read and change the date of repayment and then add risk and charges,
 * all by the proposal's key.
 */
import type { ProposalKey } from '../records';
import { agro, change } from '../requests';

/** Dates are "DD.MM.YYYY". */
interface Schedule {
  dataReposicao: string;
  dataMinimoReposicao: string;
  dataMaximoReposicao: string;
  /**
   * Read with the schedule and sent back unchanged with the chosen date.
   */
  numeroSequencialOpcaoReposicao: number;
}
export const requestGetSchedules = agro.post<ProposalKey, Schedule>('v1/reposicao/consultar');

type ChosenDay = ProposalKey & Pick<Schedule, 'dataReposicao' | 'numeroSequencialOpcaoReposicao'>;
export const requestEditSchedules = change<ChosenDay>('v1/reposicao/alterar');
export const requestIncludeRiskCalculation = change<ProposalKey>('v1/risco/incluir');
export const requestIncludeCharges = change<ProposalKey>('v1/encargos/incluir');
