import { View } from 'react-native';
import { pause } from '@/core/date';
import { currentLogin } from '@/core/user';
import { Loader, type LoaderPropsType } from '@/design-system/components/feedback/Loader';
import { closeOverlay, isOverlayOpen, type OverlayEntry, openOverlay } from '@/design-system/overlay';
import { inLanguage } from '@/design-system/translations/language';
import { Common } from '@/design-system/translations/shared';
import { KovColors } from '../theme/KovColors';

const ID = 'reinforcement';
const ENDING_TIME = 1100;
/** Overlays are redrawn before screens. Without this, customers would see the former screen for a moment. */
const DRAWING_TIME = 100;

/** What is shown. It changes with each `show` and `hide`. */
let shown: LoaderPropsType | undefined;

function draw(loader: LoaderPropsType, backdrop: OverlayEntry['backdrop'] = 'clear') {
  shown = loader;
  const style = { flex: 1, justifyContent: 'center', backgroundColor: KovColors.CurrentTheme.Secondary_Background } as const;
  openOverlay({
    id: ID,
    position: 'full',
    backdrop,
    content: (
      <View style={style}>
        <Loader {...loader} />
      </View>
    ),
  });
}

/** Covers the screen while a signed operation runs. Neither taps nor the back key get through. */
export const KovReinforcementAnimation = {
  show(message = inLanguage('Confirmando sua operação', 'Confirming your operation')): void {
    draw({ message });
  },

  /** Shows success or failure, and then calls `then` once. If nothing was shown, it only calls `then`. */
  hide(succeeded: boolean, then?: () => void): void {
    if (!isOverlayOpen(ID)) {
      then?.();
      return;
    }
    draw(
      succeeded
        ? { result: 'success', message: inLanguage('Tudo certo', 'All set') }
        : { result: 'critical', message: inLanguage('Não foi possível concluir', 'This could not be completed') },
    );
    const login = currentLogin();
    void pause(ENDING_TIME).then(() => {
      if (!login.isOver) closeOverlay(ID);
      then?.();
    });
  },

  /** For callers that show the result themselves. Closes at once, or when the next screen is `ready` and drawn. */
  leave(ready?: Promise<unknown>): void {
    if (!ready) {
      closeOverlay(ID);
      return;
    }
    // A toast may tell the result meanwhile, so nothing is being confirmed any more. The space keeps the mark where it is. Without a
    // backdrop, a field of the next screen can take the focus.
    draw({ message: '\u00a0', accessibilityLabel: Common.default.loading }, 'none');
    const before = shown;
    void ready.then(() => pause(DRAWING_TIME)).then(() => shown === before && closeOverlay(ID));
  },
};
