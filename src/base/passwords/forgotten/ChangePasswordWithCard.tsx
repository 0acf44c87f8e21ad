/*
 * Checks a card's last four digits and its security code with the bank, then opens the screen for
 * a new password. The form is drawn after the account challenge has loaded, since the check needs
 * its session. The same challenge is passed on, so the card's confirmation and the new password
 * belong to one session.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import type { Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { SecretField } from '@/journeys/secret/SecretField';
import { reveal } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { type PasswordParams, useAccountChallenge } from '../client';
import { LastDigitsField } from '../LastDigitsField';
import { type AccountChallenge, checkCard } from '../operations';
import { PasswordHeader } from '../PasswordHeader';

/** Confirms the customer's identity with a card. */
export default function ChangePasswordWithCard({ navigation, route: { params } }: ScreenProps<PasswordParams>) {
  const { clientParameters, query } = useAccountChallenge(params);

  // The challenge comes as an argument from `Loaded`, so it is present here, unlike `query.data`,
  // which may be undefined.
  async function check(accountChallengeInfo: AccountChallenge, { finalCartao, code }: Values) {
    const { idSessaoAvaliacao } = accountChallengeInfo;
    // `reveal` is called inside `send`, so the security code isn't turned into plain text before
    // `run` makes the request.
    const send = () => checkCard({ idSessaoAvaliacao, finalCartao, codigoSeguranca: reveal(code) });
    // If the check gives no result, the customer stays here with the form. `hasCard` tells the
    // next screen which way the identity was confirmed.
    if (await run(send)) navigation.push('NewPassword', { ...params, clientParameters, accountChallengeInfo, hasCard: true });
  }

  // The button waits for the data because before that there is no form to submit.
  return (
    <ScreenContainer
      header={<PasswordHeader navigation={navigation} title="Confirme seu cartão" />}
      footer={query.data && <Button label="CONTINUAR" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(challenge) => (
          <ScreenForm onSubmit={(values) => void check(challenge, values)}>
            <Title size="large">Qual cartão você tem em mãos?</Title>
            <LastDigitsField name="finalCartao" />
            {/* On cards of some brands it has four digits, and is on the front. */}
            <SecretField name="code" label="Código de segurança do cartão" length={4} atLeast={3} />
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
