import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { useOwnForm } from '@/design-system/form';
import { Loaded } from '@/journeys/Loaded';
import { run } from '@/journeys/run';
import { SecretField } from '@/journeys/SecretField';
import { reveal } from '@/journeys/secret';
import { type PasswordParams, useAccountChallenge } from '../client';
import { LastDigitsField } from '../LastDigitsField';
import { checkCard } from '../operations';
import { PasswordHeader } from '../PasswordHeader';

interface Props {
  navigation: Navigation;
  route: { params?: PasswordParams };
}

/** Who holds the card is the customer. */
export default function ChangePasswordWithCard({ navigation, route: { params = {} } }: Props) {
  const { clientParameters, query } = useAccountChallenge(params);
  return (
    <ScreenContainer
      header={<PasswordHeader navigation={navigation} title="Confirme seu cartão" />}
      footer={query.data && <Button label="CONTINUAR" width="auto" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(accountChallengeInfo) => (
          <CardFields
            idSessaoAvaliacao={accountChallengeInfo.idSessaoAvaliacao}
            onCard={() => navigation.push('NewPassword', { ...params, clientParameters, accountChallengeInfo, hasCard: true })}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}

function CardFields({ idSessaoAvaliacao, onCard }: { idSessaoAvaliacao: string; onCard(): void }) {
  useOwnForm({
    oneErrorAtATime: true,
    async onSubmit({ finalCartao, code }) {
      const check = () => checkCard({ idSessaoAvaliacao, finalCartao, codigoSeguranca: reveal(code) });
      if (await run(() => check().then(() => true))) onCard();
    },
  });
  return (
    <>
      <Title size="large">Qual cartão você tem em mãos?</Title>
      <LastDigitsField name="finalCartao" />
      <SecretField name="code" label="Código de segurança, no verso" length={3} />
    </>
  );
}
