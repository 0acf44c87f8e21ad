import { View } from 'react-native';
import { currentLogin } from '@/core/user';
import { Loader, type LoaderPropsType } from '@/design-system/components/feedback/Loader';
import { closeOverlay, isOverlayOpen, openOverlay } from '@/design-system/overlay';
import { inLanguage } from '@/design-system/translations/language';
import { KovColors } from '../theme/KovColors';

const ID = 'reinforcement';
const ENDING_TIME = 1100;

function draw(loader: LoaderPropsType) {
  const style = { flex: 1, justifyContent: 'center', backgroundColor: KovColors.CurrentTheme.Secondary_Background } as const;
  openOverlay({
    id: ID,
    position: 'full',
    backdrop: 'clear',
    content: (
      <View style={style}>
        <Loader {...loader} />
      </View>
    ),
  });
}

/** Covers the screen while a signed operation runs. Neither touches nor the back key get past it. */
export const KovReinforcementAnimation = {
  show(message = inLanguage('Confirmando sua operação', 'Confirming your operation')): void {
    draw({ message });
  },

  /** Shows how it went and then calls `then` once, also when nothing was shown. */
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
    setTimeout(() => {
      if (!login.isOver) closeOverlay(ID);
      then?.();
    }, ENDING_TIME);
  },

  /** Leaves at once: what comes next says how it went. */
  leave: (): void => closeOverlay(ID),
};
