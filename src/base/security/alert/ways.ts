import type { Navigation } from '@/core/navigation';

/** Returns to the tab from which the message was opened. */
export const leaveAlert = (navigation: Navigation) => navigation.navigate('HomeTabContainer');
