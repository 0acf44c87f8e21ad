/*
 * Shows a card that invites the customer to create a budget. Its button records the click and then
 * calls `redoPlanning`, so creating a first budget and redoing one start the same way.
 */
import type { Navigation } from '@/core/navigation';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import { financeClick } from '../shared/tracking';
import { redoPlanning } from './ways';

export const PlanningInvitation = ({ navigation }: { navigation: Navigation }) => (
  <KovInfoCard
    icon="lightbulb"
    title="Vamos planejar as suas finanças?"
    description="Estabeleça uma meta de gastos por categoria e controle tudo de forma clara e rápida."
    buttonLabel="CRIAR PLANEJAMENTO FINANCEIRO"
    buttonAction={() => {
      financeClick('CRIAR_PLANEJAMENTO_INFORCARD');
      redoPlanning(navigation);
    }}
  />
);
