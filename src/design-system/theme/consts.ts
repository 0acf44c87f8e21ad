import { Dimensions, Platform, StatusBar } from 'react-native';

/** 0 if the phone doesn't report it. */
export const getStatusBarHeight = () => StatusBar.currentHeight || 0;

const window = Dimensions.get('window');
const screen = Dimensions.get('screen');

/** Read once at the start, so these values don't follow the phone's rotation. */
export const CONSTS = {
  WINDOW_WIDTH: window.width,
  WINDOW_HEIGHT: window.height,
  SCREEN_WIDTH: screen.width,
  SCREEN_HEIGHT: screen.height,
  HORIZONTAL_SWIPE_THRESHOLD: window.width / 2,
  VERTICAL_SWIPE_THRESHOLD: window.height / 20,
  HORIZONTAL_SWIPE_ANIMATION_TIME: 500,
  VERTICAL_SWIPE_ANIMATION_TIME: 500,
  ACCESSIBILITY_AUTOFOCUS_DELAY: 500,
  DEV_OR_TEST: false,
  STATUS_BAR: getStatusBarHeight(),
  IS_IOS: Platform.OS === 'ios',
  SHADOWS: {
    NONE: { shadowColor: undefined, shadowOpacity: undefined, shadowRadius: undefined, shadowOffset: undefined, elevation: 0 },
  },
};

export const getWindowWidth = () => Dimensions.get('window').width;
