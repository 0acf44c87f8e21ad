import type { Navigation } from '@/core/navigation';
import { SecurityFlowAlert } from '@/ui-kit/overlays/KovAlert';
import { SecurityAlertUtils } from '../SecurityAlertUtils';
import { SecurityFlowTexts } from '../texts';

// How the screens about a doubtful transaction speak and where they lead.

export const tellFailure = ({ message }: Error) =>
  SecurityFlowAlert.alert(SecurityFlowTexts.TITLE.OOOPS, SecurityAlertUtils.messageError(message));

/** The way back: to the tab from which the message was opened. */
export const leaveAlert = (navigation: Navigation) => navigation.navigate('HomeTabContainer');
