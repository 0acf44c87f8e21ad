import type { FlowProps } from '@/journeys/flow/flow';
import { PlansStep } from '../../property/plans/PlansStep';
import { homeOperations } from '../operations';

const RenewalPlanScreen = (props: FlowProps) => (
  <PlansStep
    {...props}
    operations={homeOperations}
    title="Com qual plano você quer continuar?"
    coversScreen="RenewalCoversScreen"
    empty={{
      iconName: 'ui-home',
      title: 'Não há planos para renovar agora',
      action: { label: 'Falar com a seguradora', opens: 'ContactUs' },
    }}
  />
);

export default RenewalPlanScreen;
