import type { Navigation } from '@/core/navigation';
import { SecurityFlowAlert } from '@/ui-kit/overlays/KovAlert';
import { SecurityAlertUtils } from '../SecurityAlertUtils';
import { SecurityFlowTexts } from '../texts';

// Functions for all screens about suspicious transactions.

export const tellFailure = ({ message }: Error) =>
  SecurityFlowAlert.alert(SecurityFlowTexts.TITLE.OOOPS, SecurityAlertUtils.messageError(message));

/** Returns to the tab from which the message was opened. */
export const leaveAlert = (navigation: Navigation) => navigation.navigate('HomeTabContainer');
