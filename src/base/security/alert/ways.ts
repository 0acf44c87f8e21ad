import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { SecurityFlowAlert } from '@/ui-kit/overlays/KovAlert';
import { SecurityAlertUtils } from '../SecurityAlertUtils';
import { SecurityFlowTexts } from '../texts';

// Functions for all screens about suspicious transactions.

export const tellFailure = (failure: Error) =>
  failure instanceof Unconfirmed
    ? alertError(failure)
    : SecurityFlowAlert.alert(SecurityFlowTexts.TITLE.OOOPS, SecurityAlertUtils.messageError(customerText(failure)));

/** Returns to the tab from which the message was opened. */
export const leaveAlert = (navigation: Navigation) => navigation.navigate('HomeTabContainer');
