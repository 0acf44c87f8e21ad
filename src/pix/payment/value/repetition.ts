import { inPilot } from '@/core/features';
import { screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { canOpen } from '@/journeys/entries';
import { pixProfile } from '../../shared/profile';
import { AccountOrigin, SCREEN_NAMES } from '../../shared/tables';
import { isPaidBy, type PixDraft } from '../draft';

/** Only for persons, and for payments from their account to a recipient without a code. */
export const offersRepetition = (draft: PixDraft): boolean =>
  pixProfile().repeats &&
  inPilot('PIX_AGENDAMENTO_PERIODICO') &&
  !KovUser.isPJ() &&
  !draft.code &&
  isPaidBy(draft, AccountOrigin.AVAILABLE) &&
  canOpen(screenRecord(SCREEN_NAMES.PIX_RECURRENT));
