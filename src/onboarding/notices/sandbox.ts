/*
 * Answers the survey request in the sandbox; companies get no address, so they see no survey.
 */
import { answerAnyone, openings } from '@/sandbox';
import { findSurvey } from './operations';

export const answers = [
  answerAnyone(findSurvey, (visit) => {
    const { company, protocol } = openings.requestOf(visit);
    return company ? {} : { url: `https://www.kovara.com.br/pesquisa/${protocol}` };
  }),
];
