import { scopedStore } from '@/core/state';
import type { TabIndex } from './indexes';

/** What the tabs count: unread messages, things to do. */
const badges = scopedStore('session', () => ({}) as Partial<Record<TabIndex, number>>);

export const useTabBadges = () => badges();

/** 0 takes the badge away. */
export const setTabBadge = (tab: TabIndex, count: number) => badges.setState({ [tab]: count });
