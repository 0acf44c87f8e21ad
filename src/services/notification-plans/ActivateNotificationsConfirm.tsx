/*
 * Confirms a new plan by giving PlanConfirmation the joinPlan request. The route's object serves
 * as the plan, and the phone nested in it is passed separately.
 */
import type { ScreenProps } from '@/core/navigation';
import type { Origin } from './back';
import { joinPlan, type Phone, type Plan } from './operations';
import { PlanConfirmation } from './PlanConfirmation';

export default function ActivateNotificationsConfirm({
  navigation,
  route,
}: ScreenProps<{ params: Plan & { phone: Phone }; screen?: Origin }>) {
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
