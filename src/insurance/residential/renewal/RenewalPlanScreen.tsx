/*
 * Offers the plans for a renewal by giving the shared plans step the home operations, its own
 * title, its own covers screen and a message with a contact action for an empty list.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { talkToInsurer } from '../../kit/talkToInsurer';
import { PlansStep } from '../../property/plans/PlansStep';
import { homeOperations } from '../operations';

const RenewalPlanScreen = (props: FlowProps) => (
  <PlansStep
    {...props}
    operations={homeOperations}
    title="Com qual plano você quer continuar?"
    coversScreen="RenewalCoversScreen"
    empty={{ iconName: 'ui-home', title: 'Não há planos para renovar agora', action: talkToInsurer }}
  />
);

export default RenewalPlanScreen;
