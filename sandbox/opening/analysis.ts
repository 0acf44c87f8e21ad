/*
 * Decides an application by the applicant's CPF. An examined one waits until a timer on the given
 * clock marks its tasks as done, and a refused one is cancelled on reaching its row.
 */
import { TASK_STATE } from '@/onboarding/core/codes';
import { TASKS } from '@/onboarding/core/tasks';
import type { OpeningRequest } from './requests';
import type { TaskRow } from './tasks';

/** Applications with these two CPFs are examined or refused. All others are approved immediately. */
export const ANALYSED_CPF = '16899535009';
export const REFUSED_CPF = '71428793860';
export const ANALYSIS_TAKES_MS = 2 * 60_000;

const isAnalysed = ({ applicant }: OpeningRequest) => applicant.cpf === ANALYSED_CPF;
const isRefused = ({ applicant }: OpeningRequest) => applicant.cpf === REFUSED_CPF;
/**
 * Nothing in the request can fulfil this. `UNDER_REVIEW` is marked as done by the timer in the row
 * before it.
 */
const onlyTheBank = () => false;

/** The bank's decision about an application. */
export const verdict: TaskRow[] = [
  {
    task: TASKS.PROPOSAL_SENT,
    applies: isAnalysed,
    onReach(request, { clock }) {
      // If the task is reached at 10:00 on this clock, both states change at 10:02.
      clock.at(new Date(clock.now().getTime() + ANALYSIS_TAKES_MS), () => {
        for (const { code } of [TASKS.PROPOSAL_SENT, TASKS.UNDER_REVIEW]) request.states.set(code, TASK_STATE.DONE);
      });
    },
  },
  { task: TASKS.UNDER_REVIEW, applies: isAnalysed, needs: onlyTheBank },
  {
    task: TASKS.PROPOSAL_REFUSED,
    applies: isRefused,
    needs: onlyTheBank,
    onReach(request) {
      request.isCancelled = true;
    },
  },
  { task: TASKS.PROPOSAL_APPROVED },
];
