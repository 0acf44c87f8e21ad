/*
 * Asks the bank what it knows about the customer and turns the answer into the list of ways to go
 * on. Loaded passes the result of the query to the function inside it, which ends in a message if
 * there is no proof to build on. Otherwise each entry opens its screen with the parameters
 * collected so far.
 */
import type { Navigation } from '@/core/navigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { ClientCard } from '../ClientCard';
import { type PasswordParams, useAccountChallenge } from '../client';
import { NO_PROOF } from '../options';
import { recoverWithCard, recoverWithSMS } from './ways';

interface Props {
  navigation: Navigation;
  params: PasswordParams;
}

/** The ways to confirm the customer's identity. */
export function RecoveryWays({ navigation, params }: Props) {
  const { clientParameters, query } = useAccountChallenge(params);
  return (
    <Loaded query={query}>
      {(accountChallengeInfo) => {
        const { indCartaoAtivo, indBiometria } = accountChallengeInfo;
        // Both flags are optional, and a missing one counts as false.
        if (!indCartaoAtivo && !indBiometria) {
          return <Message iconName="ui-lock" title="Ainda não dá para trocar a senha aqui" text={NO_PROOF} action={talkToUs} />;
        }
        // A card adds a way but doesn't remove SMS. With biometrics alone, only SMS is left.
        const ways = indCartaoAtivo ? [recoverWithCard, recoverWithSMS] : [recoverWithSMS];
        return (
          <>
            <ClientCard client={clientParameters} challenge={accountChallengeInfo} />
            <Title>Como você quer confirmar que é você?</Title>
            <Paragraph>
              Por SMS, a nova senha só vale depois que você a confirmar em um caixa eletrônico Kov. Até lá, continua valendo a
              anterior.
            </Paragraph>
            <EntryList
              navigation={navigation}
              entries={ways.map(({ id, title, description, icon, onPress }) => ({
                id,
                label: title,
                description,
                iconName: icon,
                // The answer travels along because its idSessaoAvaliacao is needed by the next
                // requests. The spread comes first, so the client from the hook replaces the one
                // in params.
                target: () => onPress(navigation, { ...params, clientParameters, accountChallengeInfo }),
              }))}
            />
          </>
        );
      }}
    </Loaded>
  );
}
