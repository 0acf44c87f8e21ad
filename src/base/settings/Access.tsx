/*
 * Draws the card "Entrada", where the customer sets up the login and the image shown with it. The
 * account is read from KovUser while drawing and decides whether the rows for biometry and for
 * hiding numbers appear, whereas the row for the image is there even without an account. The
 * handlers for the image and the mask hand their storing to keepChoice and return its result to
 * the switch.
 */
import { mayHaveBiometry } from '@/base/login';
import { canHideNumbers } from '@/base/login/screen/account-types';
import { BiometrySwitch, useDeviceBiometry } from '@/base/security';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { track } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import { useAnswer } from '@/core/query';
import { PreferencesPersistenceAS as preferences } from '@/core/storage';
import { KovUser } from '@/core/user';
import { CardRows } from '@/journeys/pages/CardRows';
import { keepChoice } from '@/journeys/task/keep-choice';

/** Settings for the login, and for what the phone shows before it. */
export function Access() {
  const { account } = KovUser;
  const { data: hasBiometry } = useDeviceBiometry();
  const { data: hasImage } = useAnswer(preferences.getShowLoginBackgroundImage);
  const mayHide = modeOf(account) === 'PF' && canHideNumbers();
  return (
    <CardRows title="Entrada">
      {account && hasBiometry && mayHaveBiometry(account) && <BiometrySwitch account={account} />}
      <SettingSwitch
        iconName="image-page"
        title="Imagem na entrada"
        value={hasImage}
        onValueChange={changeSwitchShowLoginBackgrounImage}
      />
      {account && mayHide && (
        <SettingSwitch
          iconName="password-closed-eye"
          title="Esconder agência e conta"
          value={account.showMask}
          onValueChange={(showMask) => changeMask(account, showMask)}
        />
      )}
    </CardRows>
  );
}

function changeSwitchShowLoginBackgrounImage(isShown: boolean) {
  // The event is sent before the choice is stored, so a choice that then fails to be stored is
  // counted too.
  if (FeatureFlag.isFeatureEnabled('ENABLE_EVENT_IMG_BG')) {
    track({ category: 'Home', action: 'CONFIGURACAO IMAGEM BACKGROUND', name: isShown ? 'Habilitou' : 'Desabilitou' });
  }
  return keepChoice(() => preferences.setShowLoginBackgroundImage(isShown));
}

function changeMask(account: AccountRecord, showMask: boolean) {
  // KovUser.account is read again at each call, because the record from the last drawing may lack
  // changes made since then. That older record serves only if KovUser has none. The second
  // callback writes the opposite value, which for a switch is the previous one.
  const store = (value: boolean) => accounts.updateAccount({ ...(KovUser.account ?? account), showMask: value });
  return keepChoice(
    () => store(showMask),
    () => store(!showMask),
  );
}
