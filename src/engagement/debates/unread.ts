/*
 * Asks the bank for the number of unread messages, unless the timer says that the last request
 * with the same key was too recent. With a login, the number goes on to the conversation's unread
 * state. Without one, it is returned to the caller.
 */
import { AnalyticsCentral, track } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import { repeatUnread, tellUnread } from '../conversation/unread';
import { KovRequestTimer } from './KovRequestTimer';
import { countUnread, countUnreadNotLoggedIn } from './operations';

const servicoQtdMensagemPendentes = 'servicoQtdMensagemPendentes';
const minutesBetweenRequests = 5;

function sendAnalyticsChatEvents(action: string, name: 'SUCCESS' | 'FAIL') {
  const { ERROR, DETAILS } = AnalyticsCentral.EVENT_TYPES;
  // Failures are tracked even if the feature is off, successes only if it is on.
  if (name === 'FAIL' || FeatureFlag.isFeatureEnabledRuleException('LIGA_EVENTOS_CHAT')) {
    track({ category: 'ChatEvents', action, name, level: name === 'FAIL' ? ERROR : DETAILS });
  }
}

/** Returns undefined if the bank was asked only recently, or if it doesn't answer. */
async function consult(key: string, ask: () => Promise<number>, isForced: boolean): Promise<number | undefined> {
  const timer = new KovRequestTimer();
  if (!isForced && !(await timer.shouldExecuteRequest(key, minutesBetweenRequests))) return undefined;
  try {
    const count = await ask();
    // Set only after an answer, so a failed request doesn't hold back the next attempt.
    await timer.setRequestExecutionTimeStampForRequest(key);
    sendAnalyticsChatEvents('consultUnreadMessages', 'SUCCESS');
    return count;
  } catch {
    sendAnalyticsChatEvents('consultUnreadMessages_error', 'FAIL');
  }
}

/** Updates the number of unread messages in the debates. */
export async function consultUnreadMessages(isForced = false): Promise<void> {
  const debates = await consult(servicoQtdMensagemPendentes, countUnread, isForced);
  // Compared with undefined because 0 is a real count that has to be told.
  if (debates === undefined) await repeatUnread();
  else tellUnread({ debates });
}

/**
 * The key contains the `mci`, so asking for one customer doesn't delay the request for another.
 */
export const consultUnreadMessagesNotLoggedIn = (mci: number, isForced: boolean) =>
  consult(`${servicoQtdMensagemPendentes}:${mci}`, () => countUnreadNotLoggedIn({ mci }), isForced);
