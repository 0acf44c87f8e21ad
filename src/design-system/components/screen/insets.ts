import { useContext } from 'react';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { CONSTS, useTokens } from '../../theme';

const none = { top: 0, bottom: 0, left: 0, right: 0 };

/** What the phone's own bars and corners take from each side of the screen. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? none;

export const useSafeFrame = () =>
  useContext(SafeAreaFrameContext) ?? { x: 0, y: 0, width: CONSTS.WINDOW_WIDTH, height: CONSTS.WINDOW_HEIGHT };

/** Keeps content clear of the status bar and of the home indicator. */
export function useScreenPaddings() {
  const { SizeSpaceRegular } = useTokens();
  const { top, bottom } = useInsets();
  return CONSTS.IS_IOS ? { top, bottom: SizeSpaceRegular + bottom } : { top: CONSTS.STATUS_BAR, bottom: SizeSpaceRegular };
}
