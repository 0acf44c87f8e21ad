import { EventBus } from './bus';

// The topics that several areas share. One that stays inside an area is named there.
const topics = [
  'UPDATE_APP_DATA',
  'UPDATE_HOME_DATA',
  'UPDATE_HOME_BALANCE_WIDGET',
  'UPDATE_PROFILE_INFO',
  'UPDATE_IMAGE_PROFILE',
  'UPDATE_MESSAGES',
  'UPDATE_LOGIN_MESSAGES_BADGE',
  'UPDATE_LOGIN_PND_BADGE', // count of pendencies
  'UPDATE_BADGE_CHAT', // count of unread messages, or NotFound
  'UPDATE_NOTIFICATIONS_CENTRAL',
  'UPDATE_NOTIFICATIONS_CENTRAL_PHONE_NUMBER', // { DDD, number }
  'CLEAN_ALL_HOME_DATA_PF',
  'CLIENT_LIST_CHANGED',
  'HIDE_OR_SHOW_HOME_VALUES', // true while amounts are shown
  'SHOW_BALANCED_STATUS', // true while amounts are shown
  'LOAD_WIDGET_DATA', // followed by the widget's identifier
  'SHOW_KOVSTATUS_BAR',
  'HIDE_KOVSTATUS_BAR',
  'LOADER_SCREEN_STARTED',
  'LOADER_SCREEN_FINISHED',
  'FETCHING_DATA',
  'FETCHING_DATA_COMPLETED',
  'LOADING_OVERLAY_SHOW', // may carry an element to draw
  'LOADING_OVERLAY_HIDE',
  'BOTTOM_SHEET_SHOW', // id of the sheet
  'BOTTOM_SHEET_HIDE', // id of the sheet
  'SHOW_ALERT', // { message, type, title }
] as const;

type Topic = (typeof topics)[number];

export const LIRRA_CONSTANTS = Object.fromEntries(topics.map((topic) => [topic, topic])) as { [T in Topic]: T };

export const HomeUpdater = {
  updateHome() {
    EventBus.publish(LIRRA_CONSTANTS.UPDATE_HOME_DATA, {});
  },
};
