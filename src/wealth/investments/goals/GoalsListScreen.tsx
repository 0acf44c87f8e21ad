/*
 * Lists the customer's goals and opens the chosen one by its key. Whether the customer may open
 * `GoalObjectivesScreen` decides both the footer button and what an empty list offers.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useCanOpen } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { GoalCards } from './GoalCard';
import { keyOf, useGoals } from './goal';
import { NoGoals } from './NoGoals';

export default function GoalsListScreen({ navigation }: ScreenProps<{ goBack?: boolean }>) {
  const query = useGoals();
  const canCreate = useCanOpen('GoalObjectivesScreen');
  // Shown instead of `NoGoals` to customers who can't create goals, as inviting them to start one
  // would lead nowhere. They are pointed to Kov Cash.
  const kovCash = {
    iconName: 'coins',
    title: 'Você não tem objetivos',
    text: 'Na sua conta, o dinheiro rende no Kov Cash.',
    action: { label: 'Conhecer o Kov Cash', onPress: () => navigation.navigate('KovCashOnboarding') },
  };
  return (
    <ScreenContainer
      header="Meus objetivos"
      footer={canCreate && <Button label="Criar objetivo" onPress={() => navigation.push('GoalObjectivesScreen')} />}
    >
      <Loaded query={query} empty={canCreate ? <NoGoals /> : kovCash}>
        {(goals) => <GoalCards goals={goals} onOpen={(goal) => navigation.push('GoalDetailScene', keyOf(goal))} />}
      </Loaded>
    </ScreenContainer>
  );
}
