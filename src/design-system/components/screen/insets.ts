import { useContext } from 'react';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { CONSTS, useTokens } from '../../theme';

const none = { top: 0, bottom: 0, left: 0, right: 0 };

/** How much of each side is covered by the phone's own bars and rounded corners. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? none;

export const useSafeFrame = () =>
  useContext(SafeAreaFrameContext) ?? { x: 0, y: 0, width: CONSTS.WINDOW_WIDTH, height: CONSTS.WINDOW_HEIGHT };

/** Padding that keeps content away from the status bar and the home indicator. */
export function useScreenPaddings() {
  const { SizeSpaceRegular } = useTokens();
  const { top, bottom } = useInsets();
  return CONSTS.IS_IOS ? { top, bottom: SizeSpaceRegular + bottom } : { top: CONSTS.STATUS_BAR, bottom: SizeSpaceRegular };
}
