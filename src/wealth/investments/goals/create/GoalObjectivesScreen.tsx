/*
 * The first choice in creating a goal is what to save for. The objectives, the investor profile
 * and the available balance come from three separate queries, but only the objectives go through
 * Loaded. The note about profile questions and the balance line read data that may still be
 * undefined, so neither holds up the rows. Pressing a row hands over to ObjectiveRows, which
 * decides whether the customer may go on.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { useAvailableBalance } from '../../order/amount';
import { hasInvestorProfile, useInvestorProfile } from '../../profile/gate';
import { ObjectiveRows } from './ObjectiveRows';
import { ownLast, useObjectives } from './objectives';

export default function GoalObjectivesScreen({ navigation }: ScreenProps) {
  const write = useReais();
  const objectives = useObjectives();
  const { data: profile } = useInvestorProfile();
  // While the balance is undefined, `balance && write(...)` passes undefined on to fact and never
  // reads `available`.
  const { data: balance } = useAvailableBalance();

  return (
    <ScreenContainer header="Novo objetivo">
      {profile && !hasInvestorProfile(profile) && (
        <Note>Para sugerir os investimentos, vamos fazer algumas perguntas sobre o seu perfil de investidor.</Note>
      )}
      <Loaded query={objectives} empty={{ title: 'Nenhum objetivo para escolher agora' }}>
        {(found) => <ObjectiveRows title="Para que você quer guardar?" objectives={ownLast(found)} navigation={navigation} />}
      </Loaded>
      <Details details={fact('Disponível para investir', balance && write(balance.available))} />
    </ScreenContainer>
  );
}
