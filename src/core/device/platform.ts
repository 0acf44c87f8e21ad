/*
 * Determines the platform once, on loading, but reads the window's size on each call, because
 * rotating changes it.
 */
import { Dimensions, Platform } from 'react-native';

export const IS_ANDROID = Platform.OS === 'android';
export const IS_IOS = Platform.OS === 'ios';
export const PlatformUtil = { isIPAD: Platform.OS === 'ios' && Platform.isPad };

export function getDeviceDimensions(): { width: number; height: number } {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}
