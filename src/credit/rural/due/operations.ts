import type { ProposalKey } from '../records';
import { change, query } from '../requests';

/** Dates are "DD.MM.YYYY". */
interface Schedule {
  dataReposicao: string;
  dataMinimoReposicao: string;
  dataMaximoReposicao: string;
  numeroSequencialOpcaoReposicao: number;
}
export const requestGetSchedules = query<ProposalKey, Schedule>('reposicao/consultar');

type ChosenDay = ProposalKey & Pick<Schedule, 'dataReposicao' | 'numeroSequencialOpcaoReposicao'>;
export const requestEditSchedules = change<ChosenDay>('reposicao/alterar');
export const requestIncludeRiskCalculation = change<ProposalKey>('risco/incluir');
export const requestIncludeCharges = change<ProposalKey>('encargos/incluir');
