/*
 * Offers the way to another account of the company: a press is tracked and opens the password
 * screen as a modal, with `goHome` handed over as the callback for a successful login. The account
 * data comes from KovUser and is read while rendering.
 */
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Icon } from '@/design-system/components/icon/Icon';
import { Caption } from '@/design-system/components/text/Caption';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';
import { goHome } from '@/journeys/flow/goHome';

/** Lets users of a company with several accounts change to another one. */
export function AccountSwitch({ navigation }: { navigation: Navigation }) {
  const { ColorTextOnHighlight } = useTokens();
  const { account, currentClient: client, currentAccountPFFromPJ: current, accountListPJ: accounts } = KovUser;
  // A single account leaves nothing to change to. The check also narrows the three constants, so
  // `change` can pass them on without handling their absence.
  if (!account || !client || !current || accounts.length < 2) return null;

  const change = () => {
    track({ category: 'HOMEPJ', action: 'CLICK', name: 'HOMEPJ||ACESSA_CONTEXT_EMPRESA' });
    navigation.push('EnterPasswordPJ', {
      account,
      accounts,
      client,
      enterpriseName: KovUser.enterpriseName,
      idh: KovUser.idhForPJAccoutPF,
      presentModal: true,
      modalPresentation: true,
      showChangeCompany: true,
      onLoginPJSucceeded: goHome,
    });
  };
  return (
    <PressArea feedback="opacity" debounceTime={500} onPress={change} style={row}>
      <Caption color={ColorTextOnHighlight}>Trocar de conta</Caption>
      <Icon name="ui-chevron-small-down" color={ColorTextOnHighlight} />
    </PressArea>
  );
}

const row = { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 20 } as const;
