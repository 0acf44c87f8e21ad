/*
 * Serves several routes with one component: the route's name selects a form, and `PasswordFields`
 * draws it once the account challenge is there. What the customer types goes to `sendPassword`
 * together with the form, the client and the challenge. The submit button sits in the footer,
 * outside the form, and appears when there is data and thus a form to submit.
 */
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { ClientCard } from './ClientCard';
import { useAccountChallenge } from './client';
import { forms, type NewPasswordParams, newPasswordForm } from './forms';
import { PasswordFields } from './PasswordFields';
import { PasswordHeader } from './PasswordHeader';
import { sendPassword } from './sendPassword';

/** Creates, changes, locks or unlocks a password. The route's name decides which. */
export default function PasswordFormScreen({ navigation, route: { name, params } }: ScreenProps<NewPasswordParams>) {
  // A route without an entry in `forms` gets a form worked out from its parameters.
  const form = forms[name] ?? newPasswordForm(params);
  const { clientParameters, query } = useAccountChallenge(params);
  // Customers who are logged in came from the list of passwords and return there.
  const closes = form.digits === 8 || form.signedWith === 'new' || !KovUser.isUserLoggedIn();
  // For example, a logged-in customer who changes a 6-digit password signed with the current one
  // sees just the arrow; with 8 digits the cross stays.
  return (
    <ScreenContainer
      header={<PasswordHeader navigation={navigation} title={form.header} closes={closes} />}
      footer={query.data && <Button label={form.confirm ?? 'CONFIRMAR'} debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(accountChallengeInfo) => (
          <>
            <ClientCard client={clientParameters} challenge={accountChallengeInfo} />
            <PasswordFields
              form={form}
              onSubmit={(typed) =>
                sendPassword({ form, typed, navigation, params: { ...params, clientParameters, accountChallengeInfo } })
              }
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
