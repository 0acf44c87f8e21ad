import type { NavigationRecord } from '@/core/records';

/** The event with which the engine offers a card to the home. */
export const SHOW_INFO_CARD = 'SHOW_INFO_CARD';
/** The event with which the home reports what happened to the card. */
export const INFO_CARD_STATUS = 'INFO_CARD_STATUS';

export interface InfoCardRecord {
  mirvoID: string | number;
  icon?: string;
  title?: string;
  content?: string;
  buttonLabelYes?: string;
  action?: NavigationRecord;
}

export interface InfoCardStatus {
  mirvoID: string | number;
  status: 'displayed' | 'clicked' | 'closed';
}
