import { EventBus } from './bus';

// Topics that several areas use. Topics of a single area are declared there.
const topics = [
  'UPDATE_APP_DATA',
  'UPDATE_HOME_DATA',
  'UPDATE_HOME_BALANCE_WIDGET',
  'UPDATE_PROFILE_INFO',
  'UPDATE_IMAGE_PROFILE',
  'UPDATE_MESSAGES',
  'UPDATE_LOGIN_MESSAGES_BADGE',
  'UPDATE_LOGIN_PND_BADGE', // data: number of pending operations
  'UPDATE_BADGE_CHAT', // data: number of unread messages, or `NotFound`
  'UPDATE_NOTIFICATIONS_CENTRAL',
  'UPDATE_NOTIFICATIONS_CENTRAL_PHONE_NUMBER', // data: { DDD, number }
  'CLEAN_ALL_HOME_DATA_PF',
  'CLIENT_LIST_CHANGED',
  'HIDE_OR_SHOW_HOME_VALUES', // data: true while amounts are visible
  'SHOW_BALANCED_STATUS', // data: true while amounts are visible
  'LOAD_WIDGET_DATA', // the widget's identifier is appended to this name
  'SHOW_KOVSTATUS_BAR',
  'HIDE_KOVSTATUS_BAR',
  'LOADER_SCREEN_STARTED',
  'LOADER_SCREEN_FINISHED',
  'FETCHING_DATA',
  'FETCHING_DATA_COMPLETED',
  'LOADING_OVERLAY_SHOW', // data: optionally an element to draw
  'LOADING_OVERLAY_HIDE',
  'BOTTOM_SHEET_SHOW', // data: the sheet's id
  'BOTTOM_SHEET_HIDE', // data: the sheet's id
  'PARAMETERS_CHANGED', // the server has switched features on or off
  'SHOW_ALERT', // data: { message, type, title }
] as const;

type Topic = (typeof topics)[number];

export const LIRRA_CONSTANTS = Object.fromEntries(topics.map((topic) => [topic, topic])) as { [T in Topic]: T };

export const HomeUpdater = {
  updateHome() {
    EventBus.publish(LIRRA_CONSTANTS.UPDATE_HOME_DATA, {});
  },
};
