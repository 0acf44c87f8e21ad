/*
 * Renders its children only after two checks in a row: the customer has an investor profile, and
 * then their registration is in order. A failed check shows its own message, with a way to supply
 * what is missing. The profile that passed the first check is handed to the children, so they
 * needn't load it themselves.
 */
import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { TabPage } from '@/journeys/pages/TabPage';
import { askForProfile, hasInvestorProfile, useInvestorProfile } from '../../profile/gate';
import type { InvestorProfile } from '../../profile/operations';
import { updateRegistration } from '../../registration/check';
import { validateICVMRequest } from '../../registration/operations';

interface Props {
  navigation: Navigation;
  children(profile: InvestorProfile): ReactNode;
}

/** Suggestions count as investment advice. If the bank lacks data about the customer, this asks for them instead. */
export function SuggestionGate({ navigation, children }: Props) {
  const profile = useInvestorProfile();
  // Asked for alongside the profile, although its answer is read only once the profile check has
  // passed.
  const registration = useAnswer(validateICVMRequest);

  // When updateRegistration is fulfilled, the registration is fetched again. If isInOrder is then
  // true, the children take the place of this page without another tap.
  const outOfDate = (
    <TabPage>
      <Message
        iconName="happy-sweat-face"
        title="Ops..."
        text={
          'Seu cadastro precisa ser atualizado.\nAtualize seus dados na opção Perfil >> Meus dados. Permanecendo a desatualização, contate o seu gerente via mensagem'
        }
        action={{ label: 'Atualizar meus dados', opens: 'ProfileMenu' }}
      />
      <CardRows>
        <NavigationLine
          label="Cadastro de investidor"
          prefixIconProps={{ name: 'user-information' }}
          onPress={() => updateRegistration(navigation).then(() => registration.refetch())}
        />
      </CardRows>
    </TabPage>
  );
  const withoutProfile = (
    <Message
      iconName="happy-sweat-face"
      title="Ops..."
      text="Conte-nos um pouco mais sobre seu perfil de investimento antes de continuar."
      action={{ label: 'RESPONDER QUESTIONÁRIO', onPress: () => askForProfile(navigation) }}
    />
  );
  // A function, not a ready element like the two above, because the children need the profile that
  // Loaded hands over.
  const suggestFor = (known: InvestorProfile) => (
    <Loaded query={registration}>{({ isInOrder }) => (isInOrder ? children(known) : outOfDate)}</Loaded>
  );
  return <Loaded query={profile}>{(known) => (hasInvestorProfile(known) ? suggestFor(known) : withoutProfile)}</Loaded>;
}
