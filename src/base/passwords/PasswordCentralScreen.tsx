/*
 * Lists the kinds of passwords of one customer and leads a chosen action to its screen. The
 * entries appear once the account challenge has loaded, because later steps need its data. A tap
 * goes to `openItem`, which asks what to do with that password, and then to `openOption`, which
 * shows an alert, starts a company's recovery, logs in first or pushes the screen. The client, the
 * challenge and the password's type travel in the parameters, so a pushed screen can reuse the
 * session instead of starting one.
 */
import { CHANGE_ACCESS_PASSWORD, CHANGE_TRANSACTIONAL_PASSWORD } from '@/base/login';
import { BASE_BUNDLE } from '@/core/bundles';
import { type Navigation, type ScreenFor, type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { choose } from '@/journeys/asking/choose';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ClientCard } from './ClientCard';
import { accountOf, type PasswordParams, useAccountChallenge } from './client';
import type { RecoverParams } from './company/prepareRegistration';
import { PasswordType } from './kinds';
import { items, NO_PROOF, type Option, optionsFor } from './options';
import { PasswordHeader } from './PasswordHeader';

/** For a company's user who is logged in: either the key's password or that of the current account. */
function recoveryInUse(passwordType?: PasswordType): RecoverParams {
  const { account, currentAccountPFFromPJ: used } = KovUser;
  const user = { nickname: account?.nickname, enterpriseKey: account?.accountPJ.enterpriseKey };
  // A missing type counts as the key's password too. The result then has no account numbers, and
  // `prepareRegistration` leaves the account out.
  if (passwordType !== PasswordType.SixDigits) return { ...user, type: CHANGE_ACCESS_PASSWORD };
  // Number and check digit are joined without a separator: branch 1234 with digit 5 becomes
  // "12345". `prepareRegistration` splits them again.
  return {
    ...user,
    type: CHANGE_TRANSACTIONAL_PASSWORD,
    dependenciaOrigem: `${used?.branch}${used?.branch_digit}`,
    numeroContratoOrigem: `${used?.number}${used?.number_digit}`,
  };
}

/** The list of a customer's passwords, with everything that can be done with them. */
export default function PasswordCentralScreen({ navigation, route: { params } }: ScreenProps<PasswordParams>) {
  const { clientParameters, query } = useAccountChallenge(params);
  const { easyPasswordRecovery } = params;

  async function openItem(passwordType: PasswordType, title: string) {
    const isCompany = clientParameters.mode === 'PJ';
    // The login state is read at the tap and not at rendering, so the options fit the user's state
    // at that moment.
    const options = optionsFor(passwordType, { isLoggedIn: KovUser.isUserLoggedIn(), isCompany, easyPasswordRecovery });
    const option = await choose({ title, options: options.map((value) => ({ label: value.label, value })) });
    // Without a choice nothing opens. The client and challenge come after `params` in the spread,
    // so the loaded values replace those that the screen was opened with.
    if (option) openOption(option, { ...params, clientParameters, accountChallengeInfo: query.data, passwordType }, navigation);
  }

  return (
    <ScreenContainer header={<PasswordHeader navigation={navigation} title="Central de Senhas" />}>
      <Loaded query={query}>
        {(challenge) => (
          <>
            <ClientCard client={clientParameters} challenge={challenge} />
            <EntryList
              navigation={navigation}
              entries={items.map((item) => ({ ...item, target: () => void openItem(item.id, item.label) }))}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

function openOption({ screen, needsProof, needsLogin }: Option, params: PasswordParams, navigation: Navigation) {
  // A missing challenge counts as having neither an active card nor biometrics.
  const { indCartaoAtivo, indBiometria } = params.accountChallengeInfo ?? {};
  // The order decides: an option that needs proof ends in the alert before the login is
  // considered, so nobody logs in just to be turned away. One of the two proofs is enough.
  if (needsProof && !indCartaoAtivo && !indBiometria) KovAlert.alert(NO_PROOF);
  // `PasswordRecover` starts a new session for passwords at the bank, which ends the one of this screen.
  else if (screen === 'PasswordRecover') navigation.replace(screen, recoveryInUse(params.passwordType));
  else if (needsLogin && !KovUser.isUserLoggedIn()) openAfterLogin(screen, params);
  else navigation.push(screen, { ...params, openedByPasswordCentral: true });
}

/** After the login, the bank is asked again whose passwords these are. */
function openAfterLogin(target: ScreenFor<PasswordParams>, { clientParameters, passwordType }: PasswordParams) {
  // The challenge isn't passed on, so the target screen starts its own session for the customer
  // who is then logged in. `targetAccount` ties the login to the customer shown here; without a
  // client it stays undefined.
  void open({
    ...screenRecord(target, { passwordType }),
    loginRequired: true,
    checkAuthorization: true,
    targetBundle: BASE_BUNDLE,
    targetAccount: clientParameters && accountOf(clientParameters),
  });
}
