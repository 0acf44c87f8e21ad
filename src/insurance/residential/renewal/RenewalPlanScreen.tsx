import type { FlowProps } from '@/journeys/flow/flow';
import { PlansStep } from '../../quotation/plans/PlansStep';
import { homeQuotation } from '../operations';

const RenewalPlanScreen = (props: FlowProps) => (
  <PlansStep
    {...props}
    operations={homeQuotation}
    title="Com qual plano você quer continuar?"
    coversScreen="RenewalCoversScreen"
    empty={{ iconName: 'ui-home', title: 'Não há planos para renovar agora', text: 'Fale com a seguradora.' }}
  />
);

export default RenewalPlanScreen;
