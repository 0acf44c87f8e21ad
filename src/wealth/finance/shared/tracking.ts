import { track } from '@/core/analytics';

/** The finance manager's category in the reports. */
export const PFM_NAME = 'Tesvar';

export const financeClick = (name: string) => track({ category: PFM_NAME, action: 'CLICK', name });
