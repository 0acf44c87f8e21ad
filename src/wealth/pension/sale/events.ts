/*
 * Translates event names into the codes that sendAdjustEvent takes.
 */
import { sendAdjustEvent } from '@/insurance';
import { isEducation, type SaleDraft } from './draft';

/**
 * The keys also define which names callers may pass, so a new event needs its entry here first.
 */
const tagsPrevJrEdu = {
  KovSegPrevJrEduBTMIncluirPensao: 'pj7e1p',
  KovSegPrevJrEduBTMIncluirPeculio: 'pj7e2c',
  KovSegPrevJrEduBTMDataDebitoAvancar: 'pj7e3d',
  KovSegPrevJrEduBTMFechar: 'pj7e4f',
};

/** Events are only sent for the education journey. */
export function sendAdjustJuniorEvent(draft: Pick<SaleDraft, 'journeyId'>, name: keyof typeof tagsPrevJrEdu): void {
  if (isEducation(draft)) sendAdjustEvent(tagsPrevJrEdu[name]);
}
