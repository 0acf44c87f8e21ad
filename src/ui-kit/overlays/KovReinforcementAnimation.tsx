import { View } from 'react-native';
import { pause } from '@/core/date';
import { Loader, type LoaderPropsType } from '@/design-system/components/feedback/Loader';
import { closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay } from '@/design-system/overlay';
import { fadeFrom } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { Common } from '@/design-system/translations/shared';
import { KovColors } from '../theme/KovColors';

const ID = 'reinforcement';
const SLOW_AFTER = 8000;
const ENDING_TIME = 400;
/** Overlays are redrawn before screens. Without this, customers would see the former screen for a moment. */
const DRAWING_TIME = 100;

/** What is shown. It changes with each `show` and `hide`. */
let shown: LoaderPropsType | undefined;

function draw(loader: LoaderPropsType, backdrop: OverlayEntry['backdrop'] = 'clear') {
  shown = loader;
  const tokens = KovColors.VIZCurrentTheme;
  const ground = { flex: 1, justifyContent: 'center', backgroundColor: tokens.ColorBackgroundDefault } as const;
  // With that of the result, the screen doesn't flash in between.
  const style = [ground, loader.result === 'success' && fadeFrom(tokens.ColorBackgroundSuccessSoft, tokens)];
  openOverlay({
    id: ID,
    position: 'full',
    backdrop,
    content: (
      // Screen readers say what is being done.
      <View aria-live="polite" style={style}>
        <Loader {...loader} />
      </View>
    ),
  });
}

/** Covers the screen while a signed operation runs. Neither taps nor the back key get through. */
export const KovReinforcementAnimation = {
  show(message = inLanguage('Confirmando sua operação', 'Confirming your operation')): void {
    draw({ message });
    const before = shown;
    setTimeout(() => {
      if (shown === before && isOverlayOpen(ID))
        draw({
          message: inLanguage(
            'A conexão está lenta. Aguarde: nada se perde.',
            'The connection is slow. Please wait: nothing is lost.',
          ),
        });
    }, SLOW_AFTER);
  },

  /**
   * Ends with a tick or a cross, and then calls `then` once. If nothing was shown, it only calls `then`. The next screen can open below it:
   * the cover stays until that is `ready` and drawn.
   */
  hide(succeeded: boolean, then?: () => void, ready?: Promise<unknown>): void {
    if (!isOverlayOpen(ID)) {
      then?.();
      return;
    }
    const result = succeeded ? 'success' : 'critical';
    // What follows says in words how it has ended. The space keeps the mark where it is. Without a backdrop, a field of the next screen can
    // take the focus.
    draw({ result, message: '\u00a0', accessibilityLabel: Common.default.loading }, succeeded ? 'none' : 'clear');
    const before = shown;
    void Promise.all([pause(ENDING_TIME), ready?.then(() => pause(DRAWING_TIME))]).then(() => {
      // After a logout or during the next operation, the cover belongs to somebody else.
      if (shown === before) closeOverlay(ID);
      then?.();
    });
  },

  /** Closes at once, for callers that show the result themselves. */
  leave: (): void => closeOverlay(ID),
};
