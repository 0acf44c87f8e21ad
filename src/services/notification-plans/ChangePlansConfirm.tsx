/*
 * Confirms a change of plan by giving PlanConfirmation the changePlan request. The route's flat
 * object holds the fields of both plan and phone, so it is passed as both.
 */
import type { ScreenProps } from '@/core/navigation';
import type { Origin } from './back';
import { changePlan, type Phone, type Plan } from './operations';
import { PlanConfirmation } from './PlanConfirmation';

export default function ChangePlansConfirm({ navigation, route }: ScreenProps<{ params: Plan & Phone; screen?: Origin }>) {
  const { params, screen } = route.params;
  return (
    <PlanConfirmation
      navigation={navigation}
      title="Confira o novo plano"
      action="Mudar de plano"
      plan={params}
      phone={params}
      // If the customer started from a phone's plan, return there.
      origin={screen === 'PersonalizeNotifications' ? 'ChangePlans' : (screen ?? 'ChangePlans')}
      send={changePlan}
    />
  );
}
