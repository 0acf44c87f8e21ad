/*
 * Offers the simplified home as a switch. Its state comes from the account's preferences, and a
 * tap is first reported to analytics and then handed to simplifyHome, whose result goes back to
 * the switch.
 */
import { simplifyHome } from '@/base/home/widgets/useArrangement';
import { SettingSwitch } from '@/base/shared/drawn/SettingSwitch';
import { SIMPLE_HOME } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { KovUser } from '@/core/user';
import { CardRows } from '@/journeys/pages/CardRows';

export const ProfileAnalytics = {
  sendHomeSimpleToggle(isOn: boolean) {
    const name = `PERFIL||GERAL||MENU_SIMPLIFICADO||${isOn ? 'HABILITOU' : 'DESABILITOU'}`;
    AnalyticsCentral.getInstance().sendPiwikEvent('PERFIL', 'CLICK', name, AnalyticsCentral.EVENT_TYPES.DETAILS);
  },
};

/**
 * Without an account or a stored preference the switch is off, since only a value of exactly true
 * turns it on.
 */
export function HomeChoice() {
  return (
    <CardRows>
      <SettingSwitch
        iconName="ui-home"
        title="Início simplificado"
        subtitle="Só o saldo e os cartões"
        value={KovUser.account?.preferences?.[SIMPLE_HOME] === true}
        onValueChange={(isOn) => {
          ProfileAnalytics.sendHomeSimpleToggle(isOn);
          return simplifyHome(isOn);
        }}
      />
    </CardRows>
  );
}
