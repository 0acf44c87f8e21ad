import type { Navigation } from '@/core/navigation';
import type { Origin } from './back';
import { joinPlan, type Phone, type Plan } from './operations';
import { PlanConfirmation } from './PlanConfirmation';

interface Props {
  navigation: Navigation;
  route: { params: { params: Plan & { phone: Phone }; screen?: Origin } };
}

export default function ActivateNotificationsConfirm({ navigation, route }: Props) {
  const { params: plan, screen = 'HomeTabContainer' } = route.params;
  return (
    <PlanConfirmation
      navigation={navigation}
      title="Confira o plano"
      action="Ativar plano"
      plan={plan}
      phone={plan.phone}
      origin={screen}
      send={joinPlan}
    />
  );
}
