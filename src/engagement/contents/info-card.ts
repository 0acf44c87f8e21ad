import type { NavigationRecord } from '@/core/records';

/** The topic on which the engine hands a card to the home. */
export const SHOW_INFO_CARD = 'SHOW_INFO_CARD';
/** The topic on which the home tells what became of it. */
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
